import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { quad } from '../../../platform/ease.ts';
import type { World } from '../world.ts';

export const WIDTH = 800;
export const HEIGHT = 450;
const GRASS = 0x2f8f4e;
const LIES = 340;

/** A ball to kick, the number of kicks, and a button that resets it. */
export function meadow(world: World): GameScreen {
  const { globals, sound } = world;
  const screen = new GameScreen('Meadow', WIDTH, HEIGHT);
  const layer = screen.layer('Meadow', { fill: GRASS });
  const count = layer.add(new PlainText('count', 400, 20, { size: 90, bold: true, originY: 0 }));
  const ball = layer.picture('ball', 400, LIES, 150, 150, { outline: { radius: 0.5 } });
  const kick = () => {
    world.count(globals.kicks + 1);
    sound.play('kick');
    screen.time.to(ball, { y: LIES - 130 }, 0.3, { ease: quad.out, repeat: 1, reflect: true });
  };
  asButton(screen, ball, kick, { atOnce: true });
  const again = layer.picture('again', 720, 380, 90, 90);
  asButton(screen, again, () => world.count(0), { click: () => sound.play('click') });
  screen.rule(() => {
    count.text = String(globals.kicks);
  });
  return screen;
}
