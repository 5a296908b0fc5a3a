import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from './stage.ts';

/** Asks the player to turn an upright phone, on which the table would be tiny. */
export function turnScreen(): GameScreen {
  const screen = new GameScreen('Turn', WIDTH, HEIGHT);
  const layer = screen.layer('turn', { fill: 0x1b1d55 });
  layer.picture('rotate', WIDTH / 2, 200, 760, 760);
  layer.picture('turn', WIDTH / 2, 680, 1150, 166);
  return screen;
}
