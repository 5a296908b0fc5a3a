import { describe, expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { Agent } from './backgammon/ai/agent.ts';
import type { BgMove } from './backgammon/ai/bg/bg-move.ts';
import { BgMoveGenerator } from './backgammon/ai/bg/bg-move-generator.ts';
import { BgMoveList } from './backgammon/ai/bg/bg-move-list.ts';
import { LinearAgentLogic, sigmoid } from './backgammon/ai/linear-agent-logic.ts';
import { BoardRep } from './backgammon/ai/rep/board/board-rep.ts';
import { Difficulty } from './backgammon/model/enum1/difficulty.ts';
import type { Game } from './backgammon/model/game.ts';
import { gameAt } from './positions.fixture.ts';

const words = (chain: BgMove) =>
  chain
    .modelMoves()
    .map((m) => `${m.sourcePlace?.index ?? 'bar'}-${m.destIndex}`)
    .join(' ');

function chainsOf(game: Game): string[] {
  const list = new BgMoveList();
  const before = JSON.stringify([game.board, game.player1, game.player2, game.undoStack.count]);
  new BgMoveGenerator(game).generate(list);
  expect(JSON.stringify([game.board, game.player1, game.player2, game.undoStack.count])).toBe(before);
  return [...list].map(words);
}

describe('chains of a whole turn', () => {
  test.each([
    ['the opening roll 1 and 3 has 31 chains', [1, 3], 31, '5-4 4-1|5-4 5-2|5-4 7-4|5-4 12-9|5-4 23-20', '23-20 23-22'],
    ['the opening roll 6 and 6 has 71 chains', [6, 6], 71, '7-1 7-1 7-1 12-6', '23-17 23-17 12-6 12-6'],
    ['the opening roll 1 and 1 has 245 chains', [1, 1], 245, '5-4 4-3 3-2 2-1', ''],
  ] as const)('%s', (_, dice, count, first, last) => {
    const chains = chainsOf(gameAt(null, 2, [...dice]));
    expect(chains).toHaveLength(count);
    expect(chains.join('|').startsWith(first)).toBe(true);
    expect(chains.at(-1)!.endsWith(last)).toBe(true);
  });

  test('two stones on the bar can enter in four ways', () => {
    const opening = { 0: 2, 5: -5, 7: -3, 11: 5, 12: -5, 16: 3, 18: 5, bar2: 2 };
    expect(chainsOf(gameAt(opening, 2, [3, 1]))).toEqual([
      'bar-21 bar-23',
      'bar-23 bar-21',
      'bar-21 bar-23',
      'bar-23 bar-21',
    ]);
  });

  test('a chain that can use only one die is listed, too', () => {
    const position = { 0: -6, 2: -8, 8: -1, 1: 3, 7: 2, 10: 1, 12: 1, 13: 1, 17: 1, 21: 2, 23: 4 };
    expect(chainsOf(gameAt(position, 2, [5, 2]))).toEqual(['2-0 8-3', '8-3 2-0', '8-6']);
  });

  test('the chains of one stone move only this stone, also in the middle of a double', () => {
    const game = gameAt({ 20: 2, 3: -2 }, 1, [4, 1]);
    const stone = game.board.places[20]!.stones.last!;
    expect([...game.getMoveChains(game, stone, 0)!].map(words)).toEqual(['20-24', '20-21']);
    const double = gameAt({ 0: 1, 23: -2 }, 1, [2, 2]);
    const runner = double.board.places[0]!.stones.last!;
    expect([0, 1, 2, 3].map((played) => words(double.getMoveChains(double, runner, played)!.getAt(0)))).toEqual([
      '0-2 2-4 4-6 6-8',
      '0-2 2-4 4-6',
      '0-2 2-4',
      '0-2 2-4',
    ]);
    expect(double.getMoveChains(double, double.board.places[23]!.stones.last!, 0)).toBeNull();
  });
});

describe('computer', () => {
  const play = (dice: [number, number], level: Difficulty, game = gameAt(null, 2, dice)) => {
    const agent = new Agent(game, new LinearAgentLogic(), () => 0);
    agent.viewBoard();
    const chain = agent.getMoveChain(level);
    const text = words(chain);
    for (const move of chain.modelMoves()) game.play(move);
    const score = new LinearAgentLogic().quickGrade(BoardRep.boardToNumberPattern(game));
    agent.cleanUp();
    return [text, score] as const;
  };

  test.each([
    [[1, 3], Difficulty.Expert, '5-4 7-4', 10.34311],
    [[1, 3], Difficulty.Hard, '', 7.22287],
    [[1, 3], Difficulty.Medium, '', 5.81926],
    [[1, 3], Difficulty.Easy, '', 3.78692],
    [[5, 6], Difficulty.Expert, '', 8.01652],
    [[5, 6], Difficulty.Hard, '', 6.64949],
    [[5, 6], Difficulty.Medium, '12-6 6-1', 5.54314],
    [[5, 6], Difficulty.Easy, '', 2.49766],
    [[2, 4], Difficulty.Expert, '', 9.50657],
  ] as const)('plays the expected opening for %j at level %o', (dice, level, chain, score) => {
    const [text, value] = play([...dice], level);
    expect(value).toBeCloseTo(score, 4);
    if (chain) expect(text).toBe(chain);
  });

  test('wins the game if the dice allow it', () => {
    expect(play([6, 1], Difficulty.Expert, gameAt({ 0: -1, 3: -1, 20: 3 }, 2, [6, 1]))[1]).toBe(99999999);
  });

  test('rates the opening position for each side', () => {
    const logic = new LinearAgentLogic();
    const grade = (turn: 1 | 2) => logic.quickGrade(BoardRep.boardToNumberPattern(gameAt(null, turn)));
    expect(grade(1)).toBeCloseTo(0.23631, 5);
    expect(sigmoid(grade(1))).toBeCloseTo(0.5588, 4);
    expect(grade(2)).toBeCloseTo(6.84055, 5);
  });

  test('accepts a double if it is ahead or close behind, and refuses it in a lost race', () => {
    const logic = new LinearAgentLogic();
    const answers = (position: Parameters<typeof gameAt>[0]) =>
      new Agent(gameAt(position, 1), logic, () => 0).shouldAcceptDouble();
    expect(answers({ 18: 5, 19: 5, 20: 5, 0: -2 })).toBe(true);
    expect(answers({ 20: 5, 21: 5, 0: -10, 1: -5 })).toBe(true);
    expect(answers({ 23: 3, 4: -5, 5: -5 })).toBe(false);
    // The sides can still hit each other. The computer has 154 or 168 pips to go, and the human 140.
    logic.shouldAcceptDouble = () => false;
    expect([11, 12].map((stones) => answers({ 10: 10, 13: -stones }))).toEqual([true, false]);
  });

  test('offers a double only if it is ahead, and less often at lower levels', () => {
    const ahead = { 18: 5, 17: 5, 16: 5, 0: -2 };
    const offers = (position: Parameters<typeof gameAt>[0], level: Difficulty, draw: number) => {
      const game = gameAt(position, 2);
      const logic = new LinearAgentLogic();
      logic.shouldProposeDouble = () => true;
      const answer = new Agent(game, logic, () => draw).shouldProposeDouble(level);
      expect(game.turn).toBe(2);
      return answer;
    };
    expect(offers(ahead, Difficulty.Expert, 0)).toBe(true);
    expect(offers({ 23: 1, 5: -9 }, Difficulty.Expert, 0)).toBe(false);
    expect(offers(ahead, Difficulty.Easy, 0.9)).toBe(false);
    expect([0.3, 0.6].map((draw) => offers(ahead, Difficulty.Medium, draw))).toEqual([false, true]);
    expect([0.2, 0.3].map((draw) => offers(ahead, Difficulty.Hard, draw))).toEqual([false, true]);
  });

  test('a better level wins more games', () => {
    const winsOf = (level: Difficulty) => {
      const chance = seeded('levels');
      let wins = 0;
      for (let i = 0; i < 8; i++) {
        const game = gameAt(null, 1);
        const agent = new Agent(game, new LinearAgentLogic(), chance);
        while (!game.gameOver) {
          const { die1, die2 } = game.currentPlayer;
          for (const die of [die1, die2]) {
            die.roll(chance);
            die.isUsed = false;
          }
          if (game.getPossibleMoves(game.board, game.currentPlayer, []).length > 0) {
            agent.viewBoard();
            // The opponent always plays at the medium level.
            const moves = agent.getMoveChain(game.turn === 2 ? level : Difficulty.Medium).modelMoves();
            for (const move of moves) game.play(move);
            agent.cleanUp();
          }
          game.gameOverCheck();
          game.turn = game.turn === 1 ? 2 : 1;
        }
        if (game.winner === 2) wins++;
      }
      return wins;
    };
    const [easy, expert] = [Difficulty.Easy, Difficulty.Expert].map(winsOf);
    expect(expert).toBeGreaterThan(easy! + 2);
  });
});
