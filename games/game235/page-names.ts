import { Main } from '../../kits/first-studio/app/main.ts';
import { cellSize, ox, oy } from '../../kits/first-studio/square-board/cells.ts';
import { publish } from '../../platform/page-names.ts';
import { Desk } from './screens/desk.ts';
import { chessNamesMap, chessNamesMapInversed } from './screens/piece-pictures.ts';
import { stateIndexes, stateIndexesInv } from './screens/squares.ts';

/** Lets the page look at the game, as tests and a developer's console do: all of it on `Desk.current`. */
export function publishGame(desk: Desk): void {
  publish({ Desk, Main, LocalSaves: desk.main.saves }, ['Desk', 'Main', 'LocalSaves']);
  publish(desk.view, ['x', 'y', 'chesses', 'movingChess', 'deskImg', 'legalMovesHighlights', 'aiThinkingMC'], desk);
  publish(desk.view, ['selectedChessHighlight', 'lastMoveHighlight1', 'lastMoveHighlight2'], desk);
  Object.assign(desk, { cellSize, ox, oy, stateIndexes, stateIndexesInv });
  Object.assign(Desk, { chessNamesMap, chessNamesMapInversed });
}
