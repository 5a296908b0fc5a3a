import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../measures.ts';
import { piece } from './pieces.ts';

/** Asks for an upright phone to be turned: a lying pitch would be as small as a stamp. */
export function turnScreen(): GameScreen {
  const screen = new GameScreen('turn', WIDTH, HEIGHT);
  piece(screen.layer('turn', { fill: 0x14142c }), 'turn', WIDTH / 2, HEIGHT / 2);
  return screen;
}
