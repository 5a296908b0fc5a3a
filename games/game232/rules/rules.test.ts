import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { AI } from './ai.ts';
import { Checkers } from './checkers.ts';
import { PLAYER1, PLAYER2, QUEEN } from './game.ts';
import type { Move } from './move.ts';
import { positions } from './positions.fixture.ts';

/** Creates a position from its rows. Player 1 is at the top. */
function board(turn: 1 | 2, ...rows: string[]): Checkers {
  const game = new Checkers();
  const cells = rows.map((row, y) => [...row].filter((_, x) => (x + y) % 2 === 0).join('')).join('');
  game.initFromStateStr(`Draughts:${turn}${cells.replaceAll('.', ' ')}`);
  return game;
}

const written = (move: Move | null): string =>
  move ? `${move.x1}${move.y1}-${written(move.nextMove) || `${move.x2}${move.y2}`}` : '';
const moves = (game: Checkers) => game.getMovements().map(written);

test('the start has twelve pieces a side, and legal moves lead to the known numbers of positions', () => {
  const game = new Checkers();
  game.newGame();
  expect([game.toString(), game.pieceCount]).toEqual([
    `Draughts:2${'P'.repeat(12)}        ${'p'.repeat(12)}`,
    [12, 12],
  ]);
  expect(moves(game)[0]).toBe('15-04');
  expect([1, 2, 3, 4, 5, 6].map((plies) => positions(game, plies))).toEqual([7, 49, 302, 1469, 7361, 36768]);
});

test('captures are forced, and men jump forward only, until no jump is left', () => {
  const game = board(2, '........', '........', '..P.P...', '........', '..P.....', '.p.....p', '........', '........');
  expect(moves(game)).toEqual(['15-33-11', '15-33-51']);
  const [move] = game.getMovements();
  expect([move!.killedPawns, move!.getPriority(), move!.getFullDestIndex()]).toEqual([2, 200, 8 + 1]);
  game.makeMove(move!);
  expect([game.pieceCount, game.turn]).toEqual([[1, 2], PLAYER1]);
});

test('a man becomes a king on the last row, and its move ends there', () => {
  const game = board(2, '........', '...P.P..', '..p.....', '........', '........', '........', '........', '........');
  expect(moves(game)).toEqual(['22-40']);
  const [move] = game.getMovements();
  game.makeMove(move!);
  expect([move!.wasPromotionToQween, game.getPiece(4, 0)]).toEqual([true, -QUEEN]);
});

test('a king can turn back after its first jump, but not after its second', () => {
  const game = board(1, 'Q.......', '.p.p....', '........', '...p.p..', '........', '.....p..', '........', '........');
  expect(moves(game)).toEqual(['00-22-40', '00-22-44-66']);
});

test('a side without a legal move has lost', () => {
  const blocked = board(
    1,
    '........',
    '........',
    '........',
    '........',
    '........',
    '.......P',
    '......p.',
    '.....p..',
  );
  expect([blocked.isOver(), blocked.getWinner()]).toEqual([true, PLAYER2]);
  const odd = new Checkers();
  odd.initFromStateStr('1Px');
  expect([odd.turn, odd.pieceCount, odd.getWinner()]).toEqual([PLAYER1, [1, 0], 0]);
});

test('the computer plays the first legal move at level 0, and finds winning moves at higher levels', () => {
  const ai = new AI(seeded('draughts'));
  const start = new Checkers();
  start.newGame();
  expect([written(ai.getBestMove(start.clone(), 0)), written(ai.getBestMove(start.clone(), 0))]).toEqual([
    '15-04',
    '15-04',
  ]);
  const won = board(2, '........', '........', '........', '.....P..', '....p...', '.p......', '........', '........');
  expect(written(ai.getBestMove(won, 10))).toBe('44-62');
  const choice = board(
    2,
    '........',
    '...P....',
    '..p.p...',
    '........',
    '........',
    '........',
    '........',
    '........',
  );
  expect(choice.getMovements().length).toBe(2);
  const best = ai.getBestMove(choice.clone(), 3)!;
  choice.makeMove(best);
  expect(choice.getWinner()).toBe(PLAYER2);
});

test('level 2 beats level 0, and level 4 beats level 2', () => {
  const ai = new AI(seeded('levels'));
  for (const level of [2, 4]) {
    let points = 0;
    for (let match = 0; match < 10; match++) {
      const game = new Checkers();
      game.newGame();
      const strong = match % 2 ? PLAYER1 : PLAYER2;
      for (let ply = 0; ply < 160 && !game.isOver(); ply++) {
        // The first four moves differ in each game. Otherwise the weakest level would repeat the same game.
        const list = game.getMovements();
        const depth = game.turn === strong ? level : level - 2;
        const move = ply < 4 ? list[(match * 7 + ply * 3) % list.length]! : ai.getBestMove(game.clone(), depth)!;
        game.makeMove(move);
      }
      points += game.getWinner() === strong ? 1 : game.isOver() ? 0 : 0.5;
    }
    expect(points).toBeGreaterThan(6);
  }
});
