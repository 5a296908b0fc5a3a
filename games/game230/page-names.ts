import { publishMain } from '../../kits/first-studio/app/page-names.ts';
import { InformWindow } from '../../kits/first-studio/board-games/inform-window.ts';
import { publish } from '../../platform/page-names.ts';
import { Desk } from './screens/desk.ts';

/** Lets the page call what a part of the board controller does. */
function lend(desk: Desk, part: object, names: readonly string[]): void {
  const acts = part as Record<string, (...values: unknown[]) => unknown>;
  for (const name of names) Object.assign(desk, { [name]: (...values: unknown[]) => acts[name]!(...values) });
}

/**
 * Lets the page look at the game, as tests and a developer's console do: all of it on `Desk.current`, whichever part of
 * the board controller keeps it.
 */
export function publishGame(desk: Desk): void {
  const { main, view, turn, human, play, saves, doubling } = desk;
  publishMain(main);
  publish({ Desk, InformWindow }, ['Desk', 'InformWindow']);
  publish(turn, ['numMovesRemain', 'turnNumMoves', 'diesRolled'], desk);
  publish(view, ['x', 'y', 'chips', 'deskImg', 'rollBtn', 'x2Btn', 'x2Die', 'aiThinkingMC'], desk);
  publish(view.dice.dice, { die1Display: 0, die2Display: 1, die3Display: 2, die4Display: 3 }, desk);
  publish(human, ['selectedChip'], desk);
  publish(play, ['movesStack'], desk);
  publish(desk, { gameEngine: 'game' }, desk);
  lend(desk, play, ['playMovesFrom', 'playMove', 'changeTurn', 'noMoves', 'showNoMovesWindow', 'noMovesInformEnd']);
  lend(desk, doubling, ['askPlayerx2', 'onDoubleResponce', 'showDoubleAcceptWindow', 'showDoubleRejectWindow']);
  lend(desk, view, ['getChipByStone', 'getPosition', 'getLineIndexUnderMouse']);
  lend(desk, view, ['showHiglightsForChip', 'resetLegalHighlights']);
  publish(saves, ['curUndoSaves'], desk);
  publish(desk, ['highscore'], Desk);
  const set_highscore = (score: number) => {
    desk.highscore = score;
    return desk.highscore;
  };
  Object.assign(Desk, { set_highscore });
}
