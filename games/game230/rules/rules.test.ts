import { describe, expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { Color } from './backgammon/model/enum1/color.ts';
import type { Game } from './backgammon/model/game.ts';
import { Move } from './backgammon/model/logic/move.ts';
import { Match } from './backgammon/model/match.ts';
import { cubeIsFree, pointsWon, takeDouble } from './backgammon/scoring.ts';
import { gameAt } from './positions.fixture.ts';

const steps = (game: Game) =>
  game
    .getPossibleMoves(game.board, game.currentPlayer, [])
    .map((m) => `${m.sourcePlace?.index ?? 'bar'}-${m.destIndex}${m.isBearOff ? ' off' : ''}`);
const top = (game: Game, place: number) => game.board.places[place]!.stones.last?.index;

describe('board', () => {
  test('starts with 30 stones, the highest-numbered one on top of each pile, and 167 pips for each player', () => {
    const game = gameAt(null);
    expect([0, 18, 23].map((i) => top(game, i))).toEqual([1, 27, 29]);
    expect(game.board.stones.map((s) => s.index)).toEqual(Array.from({ length: 30 }, (_, i) => i));
    expect([game.player1, game.player2].map((p) => game.calculatePip(game.board, p))).toEqual([167, 167]);
  });

  test('is stored with the expected fields, and each pile is reversed when it is loaded', () => {
    const game = gameAt({ 3: 2, 5: -1, bar2: 1 });
    const text = JSON.stringify(game.board);
    expect(text.slice(0, 30)).toBe('{"places":[{"stones":{"h":[],"');
    expect(JSON.stringify(game.board.places[5])).toBe(
      '{"stones":{"h":[{"color":{"name":"White","_ordinal":1,"_frame":2},"index":3}],"length":1},"index":5}'.replace(
        '"index":3',
        `"index":${top(game, 5)}`,
      ),
    );
    expect(Object.keys(JSON.parse(text))).toEqual(['places', 'stones', 'bar', 'endZone1', 'endZone2']);
    expect(Object.keys(JSON.parse(JSON.stringify(game.player1)))).toEqual([
      'name',
      'points',
      'color',
      'index',
      'die1',
      'die2',
    ]);
    expect(JSON.stringify(game.player1.die1)).toBe(
      '{"isUsed":false,"value":1,"color":{"name":"Red","_ordinal":0,"_frame":1}}',
    );

    const { game: other } = Match.createDefaultSinglePlayer();
    other.board.loadFrom(JSON.parse(text));
    expect(top(other, 3)).toBe(0);
    expect(other.board.bar.stones.h.map((s) => [s.index, s.color])).toEqual([[3, Color.White]]);
    expect(other.board.endZone1.stones.length).toBe(13);
  });
});

describe('legal steps', () => {
  test.each([
    ['player 1 opens with 6 and 5', null, 1, [6, 5], ['0-6', '11-17', '11-16', '16-22', '16-21']],
    ['player 2 opens with 6 and 5', null, 2, [6, 5], ['7-1', '7-2', '12-6', '12-7', '23-17']],
    ['a double gives each possible step only once', null, 1, [3, 3], ['0-3', '11-14', '16-19', '18-21']],
    ['a high die bears off only the farthest stone', { 20: 1, 22: 1 }, 1, [6, 4], ['20-24 off', '20-26 off']],
    ["a stone on the bar that can't enter blocks all other stones", { bar1: 1, 2: -2, 4: -2, 10: 3 }, 1, [3, 5], []],
    ['no stone is borne off while another is outside the home board', { 17: 1, 20: 1 }, 1, [4, 6], ['17-21', '17-23']],
    ['player 2 bears off to places below 0', { 1: -1, 3: -1 }, 2, [4, 2], ['3--1 off', '3-1', '1--1 off']],
  ] as const)('%s', (_, position, turn, dice, expected) => {
    const found = steps(gameAt(position, turn, [...dice]));
    expect(found.sort()).toEqual([...expected].sort());
  });

  test('are listed by rising place, and for each place the step of die 1 comes first', () => {
    expect(steps(gameAt(null, 1, [6, 5]))).toEqual(['0-6', '11-17', '11-16', '16-22', '16-21']);
  });

  test('a hit stone goes to the bar and adds 25 pips, and undo puts it back', () => {
    const game = gameAt({ 10: 2, 13: -1 }, 1, [3, 1]);
    const [hit] = game.getPossibleMoves(game.board, game.player1, []);
    game.play(hit!);
    expect(game.board.bar.stones.length).toBe(1);
    expect(game.calculatePip(game.board, game.player2)).toBe(25);
    expect(game.player1.die1.isUsed).toBe(true);
    game.undo();
    expect([game.board.bar.stones.length, game.board.places[13]!.stones.length, game.player1.die1.isUsed]).toEqual([
      0,
      1,
      false,
    ]);
    game.undo();
  });

  test('bearing off the last stone ends the game, and undo continues it', () => {
    const game = gameAt({ 23: 1, 3: -2 }, 1, [2, 1]);
    game.play(game.getPossibleMoves(game.board, game.player1, [])[0]!);
    game.gameOverCheck();
    expect([game.gameOver, game.winner]).toEqual([true, 1]);
    game.undo();
    expect([game.gameOver, game.winner]).toEqual([false, 0]);
  });

  test('a disposed step is used again for the next one', () => {
    const { player1, player2, board } = gameAt(null, 1, [4, 4]);
    const [place] = board.places;
    const make = (die = player1.die1) => Move.getInstance(player1, place!, null, place!.stones.last!, die);
    const step = make();
    expect(step.equals(make(player1.die2))).toBe(true);
    expect(step.equals(Move.getInstance(player2, place!, null, place!.stones.last!, player1.die1))).toBe(false);
    Move.disposeInstance(step);
    expect(make()).toBe(step);
  });
});

describe('scoring', () => {
  test.each([
    ['a single game counts 1 point', { 3: -2 }, 0, 1, false, 1],
    ['a gammon with the cube at 4 counts 8 points', { 10: -15 }, 4, 1, false, 8],
    ['a backgammon with the cube at 4 counts 12 points', { 10: -14, 23: -1 }, 4, 1, false, 12],
    ['a backgammon with a stone on the bar counts 3 points', { 10: 14, bar1: 1 }, 0, 2, false, 3],
    ['a refused double with the cube at 2 counts 2 points', { 10: -15 }, 2, 1, true, 2],
    ['a refused first double counts 1 point', { 10: -15 }, 0, 1, true, 1],
  ] as const)('%s', (_, position, cube, winner, refused, points) => {
    const game = gameAt(position);
    game.doublingValue = cube;
    expect(pointsWon(game, winner, refused)).toBe(points);
  });

  test('the cube goes to the player who accepts it, and nobody can double at 64', () => {
    const game = gameAt(null, 1);
    const seen: unknown[] = [];
    for (let i = 0; i < 6; i++) {
      expect(cubeIsFree(game)).toBe(true);
      takeDouble(game);
      seen.push([game.doublingValue, game.doublingControl]);
      expect(cubeIsFree(game)).toBe(false);
      game.turn = game.turn === 1 ? 2 : 1;
    }
    expect(seen).toEqual([
      [2, 2],
      [4, 1],
      [8, 2],
      [16, 1],
      [32, 2],
      [64, 3],
    ]);
    expect(cubeIsFree(game)).toBe(false);
  });
});

test('dice show all six faces equally often', () => {
  const { die1 } = gameAt(null).player1;
  const chance = seeded('dice');
  const counts = [0, 0, 0, 0, 0, 0];
  for (let i = 0; i < 6000; i++) {
    die1.roll(chance);
    counts[die1.value - 1]!++;
  }
  for (const n of counts) expect(n).toBeGreaterThan(850);
});
