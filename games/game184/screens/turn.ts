import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../measures.ts';
import { piece } from './pieces.ts';

/** Asks the player to turn an upright phone, on which the pitch would be tiny. */
export function turnScreen(): GameScreen {
  const screen = new GameScreen('turn', WIDTH, HEIGHT);
  piece(screen.layer('turn', { fill: 0x14142c }), 'turn', WIDTH / 2, HEIGHT / 2);
  return screen;
}
