import { Press } from '../../../kits/event-sheet/behaviours/press.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { World } from '../world.ts';
import { HoppingBall } from './lit-ball.ts';

/** Where the last line of the menu ends: the grass below it is the ball's. */
const FREE = 1062;
const LARGEST = 230;
/** Seconds from one show to the next. */
const PAUSE = 3;

/** The chosen ball hops on the grass in front of the menu, larger where a long window leaves it more room. */
export function greeter(world: World, screen: GameScreen, layer: Layer, pin: (thing: Thing) => Thing): void {
  const shadow = pin(layer.picture('ballshadow', 360, FREE, 0, 0));
  const hopping = new HoppingBall(layer, shadow, 0, PAUSE);
  const { ball } = hopping;
  shadow.does({
    follow() {
      const room = screen.seen.y + screen.seen.h - FREE;
      hopping.size = Math.min(LARGEST, room * 0.62);
      shadow.y = FREE + room * 0.86;
      ball.frame = world.globals.ball;
    },
  });
  ball.does(new Press(screen, ball));
  screen.touches.onStart(ball, () => world.sound.play('ballhit'));
}
