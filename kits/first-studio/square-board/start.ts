import { publish } from '../../../platform/page-names.ts';
import { publishMain } from '../app/page-names.ts';
import type { BoardController } from '../board-games/board-controller.ts';
import { MainMenu } from '../board-games/main-menu.ts';
import { publishScreens } from '../board-games/page-screens.ts';
import { PauseMenu, type PausePlan } from '../board-games/pause-menu.ts';
import { PlayMenu, type SetupPlan } from '../board-games/play-menu.ts';
import { Surroundings } from '../board-games/surroundings.ts';
import { cellSize, cornerOf, ox, oy } from './cells.ts';
import { Chess } from './chess.ts';
import { type IdleGame, IdleSquareBoard } from './idle-square-board.ts';
import { IngameMenu, type PanelDesk, type PanelPlan } from './ingame-menu.ts';
import { PausingWindow } from './pausing-window.ts';
import type { SquareBoard } from './square-board.ts';

interface SquareGame {
  panels: PanelPlan;
  setup: Omit<SetupPlan, 'levels'>;
  /** What goes on around full screens. */
  idleGames: readonly [IdleGame, IdleGame];
  /** Beyond sound, looks and saved games. */
  pause?: PausePlan;
}

type Desk = PanelDesk &
  BoardController & { readonly view: SquareBoard; readonly levels: readonly number[]; updateChesses(): void };

/** The second idle board moves in turns with the first. */
const OFFBEAT = 1.2;

/** Puts up the panels around a game's board and all screens that lead to it, the home screen first. */
export function openSquareGame(desk: Desk, { panels, setup, idleGames, pause }: SquareGame): void {
  const { main } = desk;
  main.desk = desk;
  main.ingameMenu = main.addChild(new IngameMenu(desk, panels));
  main.makeScenery = () => {
    const [first, second] = idleGames;
    const boards = [new IdleSquareBoard(main.batch, first), new IdleSquareBoard(main.batch, second, OFFBEAT)] as const;
    return new Surroundings(boards, desk.curTheme, desk.curThemeChess);
  };
  main.openPause = (isFromMainMenu) => void main.addChild(new PauseMenu(isFromMainMenu, { hasSaves: true, ...pause }));
  main.openSetup = (onePlayer) => void main.addChild(new PlayMenu(desk, onePlayer, { levels: desk.levels, ...setup }));
  main.openHome = () => void main.addChild(new MainMenu({ setup: main.openSetup, hasSaves: true }));
  main.openHome();
}

/** Lets the page look at the game: all that belongs to its board stands on `Desk.current` too. */
export function publishSquareGame(Desk: object, desk: Desk): void {
  publishMain(desk.main);
  publishScreens(desk.main, PausingWindow);
  Object.assign(window, { Desk });
  const { view } = desk;
  publish(
    view,
    ['x', 'y', 'chesses', 'movingChess', 'deskImg', 'bgsArr', 'legalMovesHighlights', 'aiThinkingMC'],
    desk,
  );
  publish(view, ['selectedChessHighlight', 'lastMoveHighlight1', 'lastMoveHighlight2'], desk);
  const resetLegalHighlights = () => view.resetLegalHighlights();
  Object.assign(desk, { cellSize, ox, oy, getPosition: cornerOf, resetLegalHighlights });
  Object.assign(Chess.prototype, {
    /** Once it is there, the pieces stand as the rules have them. */
    setPos(this: Chess, cell: number, animate = false) {
      if (animate) this.glideTo(cell, () => desk.updateChesses());
      else this.init(this.type, cell);
    },
  });
}
