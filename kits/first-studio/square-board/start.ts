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
  /** The games that play by themselves on the decorative boards around full screens. */
  idleGames: readonly [IdleGame, IdleGame];
  /** Additions to the pause screen, which always has the sound switch, the designs and saved games. */
  pause?: PausePlan;
}

type Desk = PanelDesk &
  BoardController & { readonly view: SquareBoard; readonly levels: readonly number[]; updateChesses(): void };

/** Seconds by which the second decorative board lags behind the first, so that they move in turns. */
const OFFBEAT = 1.2;

/** Creates the panels around a game's board, defines how its screens are opened, and opens the home screen. */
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

/**
 * Publishes the game as global variables for scripts of the page. `Desk.current` also has the properties of its board.
 */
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
    /** When the piece has arrived, all pieces are placed as the rules say. */
    setPos(this: Chess, cell: number, animate = false) {
      if (animate) this.glideTo(cell, () => desk.updateChesses());
      else this.init(this.type, cell);
    },
  });
}
