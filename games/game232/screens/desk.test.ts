// @vitest-environment happy-dom
import { describe, expect, test } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { publishGame } from '../page-names.ts';
import type { AI } from '../rules/ai.ts';
import type { Checkers } from '../rules/checkers.ts';
import { type PlayedGame, playedGame } from './played-game.fixture.ts';

const EMPTY = Array<string>(6).fill('........');
const START = ['.P.P.P.P', 'P.P.P.P.', '.P.P.P.P', '........', '........', 'p.p.p.p.', '.p.p.p.p', 'p.p.p.p.'];

/** Starts a game from the home screen, through the setup screen. `choices` are the buttons to tap there. */
async function begin(players: 'one' | 'two', choices: string[] = [], options = {}): Promise<PlayedGame> {
  const game = playedGame(options);
  game.tapImage(players === 'one' ? 'one_plaier' : '2_plaiers');
  await game.run(0.5);
  for (const choice of choices) game.tapImage(choice);
  game.tapImage('play');
  await game.run(0.5);
  return game;
}

describe('a move', () => {
  test('a press marks where a piece can go, or plays its only move at once', async () => {
    const { desk, tap, tapCell, marks, rows, run } = await begin('two');
    expect(rows()).toEqual(START);
    tapCell(42);
    expect([desk.selectedChess?.pos, marks()]).toEqual([42, [33, 35]]);
    tapCell(43);
    expect([desk.selectedChess, marks()]).toEqual([null, []]);
    // A tap just beyond the edge of a cell counts for the piece in this cell.
    const { x, y } = desk.view.getPosition(43);
    tap(desk.view.x + x + 10, desk.view.y + y + 40);
    expect(desk.selectedChess?.pos).toBe(42);
    tapCell(33);
    await run(0.65);
    expect(rows().slice(4, 6)).toEqual(['.p......', 'p...p.p.']);
    // The man at the right edge has only one move.
    tapCell(23);
    await run(0.65);
    expect([rows()[3], desk.history.length, desk.isBusy]).toEqual(['......P.', 3, false]);
    // A piece that can't move stays where it is, and the pieces that can move hop.
    tapCell(62);
    expect([desk.selectedChess, marks()]).toEqual([null, []]);
    await run(0.1);
    const height = (cell: number) => desk.view.chessAt(cell)!.y - desk.view.getPosition(cell).y;
    expect([height(44) < -4, height(62)]).toEqual([true, 0]);
    await run(0.3);
    expect(height(44)).toBe(0);
  });

  test('a tap on the last cell of a chain plays all its jumps, and the taken pieces disappear at its end', async () => {
    const { desk, place, tapCell, marks, rows, run, sounds } = await begin('two');
    await place(2, '........', '..P.P...', '........', '..P.....', '.p......', '........', '........', 'P.......');
    tapCell(33);
    // The chain forks after the first jump. The cell in between is marked, but no move ends there.
    expect(marks()).toEqual([1, 5, 19]);
    const [end, , between] = marks().map((cell) => desk.view.legalMovesHighlights[cell]!.alpha);
    expect([end, between! < 0.6]).toEqual([1, true]);
    tapCell(19);
    expect([desk.selectedChess, desk.history.length]).toEqual([null, 1]);
    tapCell(33);
    tapCell(5);
    await run(0.55);
    expect(rows().slice(1, 5)).toEqual(['..P.P...', '...p....', '..P.....', '........']);
    await run(0.75);
    expect(rows().slice(0, 4)).toEqual(['.....q..', '..P.....', '........', '........']);
    expect(sounds.filter((name) => name === 'move')).toHaveLength(2);
    expect(desk.history[1]!.move).toEqual({ i1: 38, i2: 2, isKill: true });
  });
});

test('scripts of the page can use the rules and the computer opponent', async () => {
  const { desk } = await begin('two');
  publishGame(desk);
  const page = window as unknown as { Checkers: typeof Checkers; AI: AI };
  const start = new page.Checkers();
  start.newGame();
  expect(page.AI.getBestMove(start, 0)).toBe(start.getMovements()[0]);
  const worth = page.AI.alphaBeta(start, 1, -30_000, 30_000);
  expect([Math.abs(worth) <= 4, start.getMovements().includes(start.bestMove!)]).toEqual([true, true]);
  // The same position can be searched again.
  const again = start.clone();
  page.AI.alphaBeta(again, 1, -30_000, 30_000);
  expect([again.bestMove, page.AI.getBestMove(start.clone(), 1)]).not.toContain(null);
});

test("without hints, the selected piece is lifted, and a piece that can't move shakes", async () => {
  const { desk, tapCell, run } = await begin('two', ['hints_off']);
  const offset = (cell: number) => {
    const chess = desk.view.chessAt(cell)!;
    const { x, y } = desk.view.getPosition(cell);
    return [Math.sign(Math.round(chess.x - x)), Math.sign(chess.y + chess.addonY - y)];
  };
  tapCell(42);
  await run(0.1);
  expect([offset(42), offset(44)]).toEqual([
    [0, -1],
    [0, 0],
  ]);
  tapCell(62);
  await run(0.05);
  expect([offset(42), offset(62), offset(44)]).toEqual([
    [0, 0],
    [1, 0],
    [0, 0],
  ]);
  await run(0.3);
  expect(offset(62)).toEqual([0, 0]);
});

describe('against the computer', () => {
  test("the computer answers, and undo returns to the human's turn", async () => {
    const { desk, tapCell, tapImage, image, rows, run, calls } = await begin('one', ['arrowUp1_copy']);
    expect(desk.levelName).toBe('LEVEL_2');
    expect(() => image('undo_1a')).toThrow();
    tapCell(46);
    tapCell(39);
    await run(2);
    expect([desk.history.length, desk.mover]).toEqual([3, 1]);
    tapImage('undo_1a');
    expect([desk.history.length, desk.isBusy, rows()]).toEqual([1, false, START]);
    expect(calls.at(-1)).toEqual(['trackEvent', 'EVENT_CUSTOM', { event: 'EVENT_UNDO' }]);
    // Undo also works while a move is still shown. The board then accepts presses at once.
    tapCell(46);
    tapCell(39);
    await run(0.55);
    tapImage('undo_1a');
    expect([desk.history.length, desk.isBusy, rows()]).toEqual([1, false, START]);
  });

  test('undo also works if a script of the page lets the computer play the side at the bottom', async () => {
    const { desk, tapCell, tapImage, run } = await begin('two');
    desk.playersType = ['human', 'computer'];
    await run(1);
    tapCell(23);
    await run(2);
    expect([desk.history.length, desk.mover]).toEqual([4, 0]);
    tapImage('undo_1a');
    await run(1);
    expect([desk.history.length, desk.mover]).toEqual([2, 0]);
  });

  test('white begins even if the computer plays white, and without hints there is no undo button', async () => {
    const { desk, image, run } = await begin('one', ['a2', 'hints_off']);
    expect([desk.pictureOf(1), desk.pictureOf(-2)]).toEqual([2, 11]);
    await run(0.7);
    expect([desk.history.length, desk.mover]).toEqual([2, 1]);
    expect(() => image('undo_1a')).toThrow();
  });
});

describe('the end', () => {
  const NEAR = ['........', '........', '........', '....P...', '...p....', '........', '........', '........'];

  test.each([
    ['a human who plays white beats the computer', 'one', [], 2, 'EVENT_LEVELSUCCESS', undefined, 'set1_2'],
    ['a human who plays black beats the computer', 'one', ['a2'], 2, 'EVENT_LEVELSUCCESS', undefined, 'set1_1'],
    ['the computer beats the human', 'one', [], 1, 'EVENT_LEVELFAIL', 'dead', 'set1_1'],
    ['black wins a game of two humans', 'two', [], 1, 'EVENT_LEVELFAIL', 'dead', 'set1_1'],
  ] as const)('%s', async (_, players, choices, winner, event, reason, high) => {
    const { desk, place, tapCell, image, run, calls, tapImage } = await begin(players, [...choices]);
    await place(winner, ...NEAR);
    if (desk.playersType[desk.mover] === 'human') tapCell(winner === 2 ? 35 : 28);
    await run(0.7);
    expect(calls.at(-1)).toEqual(['trackScreen', 'SCREEN_LEVELRESULT']);
    const low = high === 'set1_1' ? 'set1_2' : 'set1_1';
    expect(image(high).x).toBeGreaterThan(image(low).x);
    await run(2.1);
    const { levelName } = desk;
    expect(calls.at(-1)).toEqual(['trackEvent', event, reason ? { levelName, reason } : { levelName }]);
    tapImage('home_copy');
    await run(0.5);
    expect(calls.at(-1)).toEqual(['trackScreen', 'SCREEN_HOME']);
  });

  test.each([
    ['the game is a draw', ['.Q......', ...EMPTY, 'q.......'], 'EVENT_LEVELFAIL', 'draw'],
    ['a blocked side has lost', [...EMPTY, '.......P', 'q.....p.'], 'EVENT_LEVELSUCCESS', undefined],
  ] as const)('after forty moves without a capture: %s', async (_, position, event, reason) => {
    const { desk, place, tapCell, run, calls } = await begin('two');
    const results = () => calls.filter(([, name]) => name === 'SCREEN_LEVELRESULT').length;
    await place(2, ...position);
    const quiet = { game: desk.game.toString(), move: { i1: 0, i2: 9, isKill: false } };
    desk.history.push(...Array.from({ length: 39 }, () => quiet));
    expect(results()).toBe(0);
    tapCell(56);
    await run(3);
    const { levelName } = desk;
    expect(calls.at(-1)).toEqual(['trackEvent', event, reason ? { levelName, reason } : { levelName }]);
    expect(results()).toBe(1);
  });
});

describe('stored games', () => {
  test('a saved game can be loaded with its duration, and a damaged record counts as an empty slot', async () => {
    const store = memoryStore();
    const { desk, tapCell, run, wait, rows } = await begin('one', ['a2'], { store });
    await run(1);
    tapCell(42);
    tapCell(33);
    await run(2);
    wait(65);
    expect(desk.saveGame(2)).toBe('2026.03.05');
    const text = String(desk.main.saves.getVar('2026.03.05'));
    expect(Object.keys(JSON.parse(text))).toEqual(
      'game history playersType inversedColors twoPlayersViewOption hideHints computerLevel duration'.split(' '),
    );
    const later = playedGame({ store });
    expect(later.desk.loadSave(2)).toBe(true);
    await later.run(0.1);
    expect([later.rows(), later.desk.duration, later.desk.history.length]).toEqual([rows(), 65, desk.history.length]);
    expect([later.desk.inversedColors, later.desk.loadSave(0)]).toEqual([true, false]);

    const record = JSON.parse(text);
    // The first position has no move. The record can say so or leave it out.
    expect(desk.canLoad(JSON.stringify({ ...record, history: [{ game: record.game }] }))).toBe(true);
    for (const game of [5, 'Draughts:1']) expect(desk.canLoad(JSON.stringify({ ...record, game }))).toBe(false);
    // A damaged history is replaced by the current position, and the game can still be loaded.
    for (const history of [undefined, [], [{ game: record.game, move: {} }]]) {
      desk.main.saves.setVar('2026.03.05', JSON.stringify({ ...record, history }));
      expect([desk.loadSave(2), desk.history.length, desk.game.toString()]).toEqual([true, 1, record.game]);
    }
  });

  test('calls by scripts of the page before the first game change nothing', async () => {
    const { desk, run } = playedGame();
    desk.updateChesses();
    desk.undoMoves(2);
    desk.onNewGameReady();
    await run(0.1);
    expect([desk.history, desk.main.openMenus.length]).toEqual([[], 2]);
  });

  test('a game that was saved during its last move shows its result after loading', async () => {
    const { desk, place, run, calls } = await begin('two');
    await place(1, '........', '........', '........', '........', '...p....', '........', '........', '........');
    expect(calls.at(-1)).toEqual(['trackScreen', 'SCREEN_LEVELRESULT']);
    await run(2.1);
    expect(calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: desk.levelName }]);
  });
});
