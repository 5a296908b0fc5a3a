import { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../world.ts';

const TEXT = 'Please set your device to landscape orientation to play this game properly!';

/** Asks for a phone to be turned. */
export function turnScreen(): GameScreen {
  const screen = new GameScreen('Orientation', WIDTH, HEIGHT);
  const layer = screen.layer('Orientation', { fill: 0 });
  layer.add(
    new PlainText('orientation_font', WIDTH / 2, HEIGHT / 2, {
      text: TEXT,
      size: 130,
      bold: true,
      align: 'center',
      width: 1500,
      originX: 0.5,
      originY: 0.5,
    }),
  );
  return screen;
}
