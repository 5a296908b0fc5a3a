import { publishMain } from '../../kits/first-studio/app/page-names.ts';
import { publishScreens } from '../../kits/first-studio/board-games/page-screens.ts';
import { publish, publishCalls, publishParts } from '../../platform/page-names.ts';
import { Agent } from './rules/backgammon/ai/agent.ts';
import { AgentLogic } from './rules/backgammon/ai/agent-logic.ts';
import { BgMoveGenerator } from './rules/backgammon/ai/bg/bg-move-generator.ts';
import { BgMoveList } from './rules/backgammon/ai/bg/bg-move-list.ts';
import { LinearAgentLogic } from './rules/backgammon/ai/linear-agent-logic.ts';
import { Board } from './rules/backgammon/model/board.ts';
import { Color } from './rules/backgammon/model/enum1/color.ts';
import { Difficulty } from './rules/backgammon/model/enum1/difficulty.ts';
import { Game } from './rules/backgammon/model/game.ts';
import { Move } from './rules/backgammon/model/logic/move.ts';
import { Match } from './rules/backgammon/model/match.ts';
import { Player } from './rules/backgammon/model/player.ts';
import { Desk } from './screens/desk.ts';
import { MatchSetup } from './screens/match-setup.ts';

/** Members that scripts of the page use on `Desk.current`, by the part of the desk that contains them. */
const PARTS = {
  turn: ['numMovesRemain', 'turnNumMoves', 'diesRolled'],
  view: [
    ...['x', 'y', 'isHor', 'chips', 'cellsCoords', 'deskImg', 'rollBtn', 'x2Btn', 'x2Die', 'aiThinkingMC', 'bgsArr'],
    ...['getChipByStone', 'getPosition', 'getLineIndexUnderMouse', 'showHiglightsForChip', 'resetLegalHighlights'],
    'updateBearStone',
  ],
  human: ['selectedChip'],
  play: [
    ...['movesStack', 'playMovesFrom', 'playMove', 'changeTurn'],
    ...['noMoves', 'showNoMovesWindow', 'noMovesInformEnd'],
  ],
  doubling: ['askPlayerx2', 'onDoubleResponce', 'showDoubleAcceptWindow', 'showDoubleRejectWindow'],
  saves: ['curUndoSaves'],
  computer: ['agent'],
};

/** The rules and the computer opponent, for scripts of the page that set up positions. */
const backgammon = {
  model: { Board, Game, Match, Player, enum1: { Color, Difficulty }, logic: { Move } },
  ai: { Agent, AgentLogic, LinearAgentLogic, bg: { BgMoveGenerator, BgMoveList } },
};

/**
 * Publishes the game for scripts of the page, such as tests and a developer's console. They find all members on
 * `Desk.current`, whichever part of the desk contains them.
 */
export function publishGame(desk: Desk): void {
  publishMain(desk.main);
  publishScreens(desk.main);
  // Opened from the home screen, the pause menu is the game's settings, so its class is also called `Options`.
  publish(window as unknown as { PauseMenu: unknown }, { Options: 'PauseMenu' });
  // These two names are swapped: `plusPlayTo` selects the previous length, and `minPlayTo` the next one.
  publishCalls(MatchSetup.prototype, {
    plusPlayTo: ({ matchLength }) => matchLength.step(-1),
    minPlayTo: ({ matchLength }) => matchLength.step(1),
  });
  publish({ Desk, backgammon }, ['Desk', 'backgammon']);
  publishParts(desk, PARTS);
  publish(desk.view.dice.dice, { die1Display: 0, die2Display: 1, die3Display: 2, die4Display: 3 }, desk);
  publish(desk, { gameEngine: 'game' }, desk);
  const told = {
    get difficulty() {
      return Difficulty.ofLevel(desk.computerLevel);
    },
  };
  publish(told, ['difficulty'], desk);
  publish(desk, ['highscore'], Desk);
  const set_highscore = (score: number) => {
    desk.highscore = score;
    return desk.highscore;
  };
  Object.assign(Desk, { set_highscore });
}
