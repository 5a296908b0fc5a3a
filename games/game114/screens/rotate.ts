import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { SCREEN } from '../pitch.ts';

/** Asks the player to turn a phone that is held upright. */
export function rotate(): GameScreen {
  const screen = new GameScreen('rotate', SCREEN.w, SCREEN.h);
  screen.layer('rotate', { fill: 0x1a1d42 }).picture('rotate', SCREEN.w / 2, SCREEN.h / 2, 420, 420);
  return screen;
}
