import type { BoardMain } from '../../kits/first-studio/board-games/board-main.ts';
import { openSquareGame } from '../../kits/first-studio/square-board/start.ts';
import { Thinker } from '../../platform/thinker.ts';
import { type Question, think } from './rules/computer.ts';
import type { Found } from './rules/engine/search.ts';
import { Desk } from './screens/desk.ts';
import { IDLE_GAMES } from './screens/idle-games.ts';
import { pauseOf } from './screens/pause.ts';

/** Creates the board, the panels beside it and the home screen. */
export function openChess(
  main: BoardMain,
  thinker: Pick<Thinker<Question, Found>, 'ask' | 'drop'> = new Thinker('js/search.js', think),
  now?: () => Date,
): Desk {
  const desk = new Desk(main, thinker, now);
  main.beforeLoad = () => main.sdk.showAd();
  openSquareGame(desk, {
    panels: { menu: 'menu_1', undo: 'undo_1', taken: { left: 170, perRow: 8 } },
    setup: { computer: 1, colours: { a1: 'random', a2: 'white', a3: 'black' } },
    idleGames: IDLE_GAMES,
    pause: pauseOf(desk),
  });
  return desk;
}
