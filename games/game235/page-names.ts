import { PauseMenu } from '../../kits/first-studio/board-games/pause-menu.ts';
import { publishSquareGame } from '../../kits/first-studio/square-board/start.ts';
import { publish, publishCalls } from '../../platform/page-names.ts';
import { Engine } from './rules/engine/engine.ts';
import { Desk } from './screens/desk.ts';
import { offerDraw } from './screens/pause.ts';
import { chessNamesMap, chessNamesMapInversed } from './screens/piece-pictures.ts';
import { stateIndexes, stateIndexesInv } from './screens/squares.ts';

/**
 * Publishes the game for scripts of the page, such as tests and a developer's console. They find all members on
 * `Desk.current`.
 */
export function publishGame(desk: Desk): void {
  publishSquareGame(Desk, desk);
  publish({ Engine }, ['Engine']);
  publish(desk.draws, ['minDrawAiAskWait', 'maxDrawAiAskWait', 'curDrawAiAskWait'], desk);
  publish(desk.draws, ['aiDrawResponce', 'onAiAskDrawResp'], desk);
  // Does nothing. If the rules allow a draw, the game continues until the players agree on one.
  const adviceDraw = () => {};
  Object.assign(desk, { stateIndexes, stateIndexesInv, adviceDraw });
  Object.assign(Desk, { chessNamesMap, chessNamesMapInversed });
  publishCalls(PauseMenu.prototype, {
    mode1Click: ({ choice }) => choice?.choose(1),
    mode2Click: ({ choice }) => choice?.choose(0),
    drawClick: (menu) => offerDraw(desk, menu),
  });
}
