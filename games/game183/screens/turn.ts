import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../world.ts';

const TEXT = 'Please set your device to landscape orientation to play this game properly!';

/** Asks the player to turn the phone. Everything is drawn large, because an upright phone shows it small. */
export function turnScreen(): GameScreen {
  const screen = new GameScreen('Orientation', WIDTH, HEIGHT);
  const layer = screen.layer('Orientation', { fill: 0x0d2440 });
  layer.picture('rotate', WIDTH / 2, 100, 900, 900);
  layer.add(new FontText('top_score_font', WIDTH / 2, 950, { text: TEXT, scale: 1.4, width: 1700 }));
  return screen;
}
