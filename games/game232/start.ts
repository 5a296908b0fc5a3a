import type { BoardMain } from '../../kits/first-studio/board-games/board-main.ts';
import { MainMenu } from '../../kits/first-studio/board-games/main-menu.ts';
import { PauseMenu } from '../../kits/first-studio/board-games/pause-menu.ts';
import { PlayMenu } from '../../kits/first-studio/board-games/play-menu.ts';
import { SaveLoadWindow } from '../../kits/first-studio/board-games/save-load-window.ts';
import { Surroundings } from '../../kits/first-studio/board-games/surroundings.ts';
import { IdleSquareBoard } from '../../kits/first-studio/square-board/idle-square-board.ts';
import { IngameMenu } from '../../kits/first-studio/square-board/ingame-menu.ts';
import { Thinker } from '../../platform/thinker.ts';
import { type Question, think } from './rules/computer.ts';
import { Desk } from './screens/desk.ts';
import { IDLE_GAMES } from './screens/idle-games.ts';

const PANELS = { menu: 'menu_1a', undo: 'undo_1a', taken: { left: 100, perRow: 6 } };
const COLOURS = { a1: 'random', a3: 'white', a2: 'black' } as const;
/** The second idle board moves in turns with the first. */
const OFFBEAT = 1.2;

/** Puts up the board, the panels around it and the home screen. */
export function openDraughts(
  main: BoardMain,
  thinker: Pick<Thinker<Question, number>, 'ask' | 'drop'> = new Thinker('js/search.js', think),
  now?: () => Date,
): Desk {
  const desk = new Desk(main, thinker, now);
  main.desk = desk;
  main.ingameMenu = main.addChild(new IngameMenu(desk as never, PANELS));
  main.makeScenery = () => {
    const [first, second] = IDLE_GAMES;
    const boards = [new IdleSquareBoard(main.batch, first), new IdleSquareBoard(main.batch, second, OFFBEAT)] as const;
    return new Surroundings(boards, desk.curTheme, desk.curThemeChess);
  };
  main.openPause = (isFromMainMenu) => void main.addChild(new PauseMenu(isFromMainMenu, { hasSaves: true }));
  main.openHome = () => {
    const setup = (isOnePlayer: boolean) =>
      void main.addChild(new PlayMenu(desk, isOnePlayer, { levels: desk.levels, computer: 0, colours: COLOURS }));
    main.addChild(new MainMenu({ setup, load: () => void main.addChild(new SaveLoadWindow(true)) }));
  };
  main.openHome();
  return desk;
}
