import type { BoardMain } from '../../kits/first-studio/board-games/board-main.ts';
import { openSquareGame } from '../../kits/first-studio/square-board/start.ts';
import { Thinker } from '../../platform/thinker.ts';
import { type Question, think } from './rules/computer.ts';
import { Desk } from './screens/desk.ts';
import { IDLE_GAMES } from './screens/idle-games.ts';

/** Creates the board, the panels beside it and the home screen. */
export function openDraughts(
  main: BoardMain,
  thinker: Pick<Thinker<Question, number>, 'ask' | 'drop'> = new Thinker('js/search.js', think),
  now?: () => Date,
): Desk {
  const desk = new Desk(main, thinker, now);
  openSquareGame(desk, {
    panels: { menu: 'menu_1a', undo: 'undo_1a', taken: { left: 100, perRow: 6 } },
    setup: { computer: 0, colours: { a1: 'random', a3: 'white', a2: 'black' } },
    idleGames: IDLE_GAMES,
  });
  return desk;
}
