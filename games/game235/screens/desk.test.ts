// @vitest-environment happy-dom
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { p4_state2fen } from '../rules/engine/fen.ts';
import { type PlayedGame, playedGame } from './played-game.fixture.ts';

// The engine writes messages to the console.
beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => undefined));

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

const placement = ({ desk }: PlayedGame) => p4_state2fen(desk.state).split(' ')[0];
const results = ({ calls }: PlayedGame) => calls.filter(([, name]) => name === 'SCREEN_LEVELRESULT').length;

describe('the board', () => {
  test('castling moves the rook, en passant takes the pawn, and a pawn on the last rank becomes a queen', async () => {
    const game = await begin('two');
    const { desk, place, play, marks, tapSquare } = game;
    const codeOn = (cell: number) => desk.view.chessAt(cell)?.type;
    await place('4k3/P7/8/8/5p2/8/4P3/4K2R w K - 0 30');
    tapSquare('e1');
    expect(marks()).toEqual(['d2', 'f2', 'd1', 'f1', 'g1']);
    tapSquare('e1');
    expect([marks(), desk.selectedChess]).toEqual([[], null]);
    await play('e2e4 f4e3 e1g1');
    expect([codeOn(36), codeOn(44), codeOn(62), codeOn(61)]).toEqual([undefined, 3, 10, 4]);
    await play('e8e7 a7a8');
    expect([codeOn(0), desk.takenBy(0), desk.takenBy(1)]).toEqual([12, [], [2]]);
  });

  test("a king in check hops when a piece that can't move is tapped, and returns to its place", async () => {
    const { desk, place, tapSquare, run } = await begin('two');
    await place('4k3/8/8/8/8/8/PPP5/r3K3 w - - 0 30');
    const { y } = desk.view.chessAt(60)!;
    for (const pawn of ['a2', 'b2', 'c2']) {
      tapSquare(pawn);
      await run(0.08);
      expect(desk.view.chessAt(60)!.y).toBeLessThan(y);
    }
    await run(0.5);
    expect(desk.view.chessAt(60)!.y).toBe(y);
  });

  test("the second human's pieces can be shown upside down, but never the computer's", async () => {
    const { desk } = await begin('two');
    const turned = () => desk.view.chesses.filter(({ scaleY }) => scaleY < 0).map(({ type }) => type % 2);
    expect(turned()).toEqual(Array(16).fill(1));
    desk.twoPlayersViewOption = 0;
    desk.updateTheme();
    expect(turned()).toEqual([]);
    const { desk: other } = await begin('one');
    expect(other.view.chesses.some(({ scaleY }) => scaleY < 0)).toBe(false);
  });
});

describe('against the computer', () => {
  test("white begins even if the computer plays white, and undo returns to the human's turn", async () => {
    const game = await begin('one', ['a3']);
    const { desk, play, tapImage, run, calls, tapSquare } = game;
    expect([desk.pictureOf(2), desk.pictureOf(13), desk.isMirrored]).toEqual([2, 11, true]);
    await run(0.7);
    expect([desk.state.history.length, desk.mover]).toEqual([1, 0]);
    await play('e2e4');
    await run(0.7);
    expect([desk.state.history.length, desk.mover]).toEqual([3, 0]);
    tapImage('undo_1');
    expect([desk.state.history.length, desk.isBusy]).toEqual([1, false]);
    expect(calls.at(-1)).toEqual(['trackEvent', 'EVENT_CUSTOM', { event: 'EVENT_UNDO' }]);
    // While the human's own move is still shown, undo takes back only this move.
    tapSquare('e2');
    tapSquare('e4');
    tapImage('undo_1');
    expect([desk.state.history.length, desk.mover]).toEqual([1, 0]);
    // Undo takes back the computer's first move, and the computer moves again.
    tapImage('undo_1');
    await run(0.1);
    expect([desk.state.history.length, desk.mover]).toEqual([1, 0]);
  });

  test('without hints there is no undo button', async () => {
    const { image, play, run } = await begin('one', ['hints_off']);
    await play('e2e4');
    await run(1);
    expect(() => image('undo_1')).toThrow();
  });
});

describe('the end', () => {
  const LADDER = '7k/R7/8/8/8/8/8/1R4K1 w - - 0 40';
  const LADDER_DOWN = '1r4k1/8/8/8/8/8/r7/7K b - - 0 40';
  test.each([
    ['a human who plays white beats the computer', 'one', [], LADDER, 'EVENT_LEVELSUCCESS', undefined, 'set1_9'],
    ['a human who plays black beats the computer', 'one', ['a3'], LADDER, 'EVENT_LEVELSUCCESS', undefined, 'set1_10'],
    [
      'the computer beats the human',
      'one',
      ['arrowUp1_copy', 'arrowUp1_copy'],
      LADDER_DOWN,
      'EVENT_LEVELFAIL',
      'dead',
      'set1_10',
    ],
    ['black wins a game of two humans', 'two', [], LADDER_DOWN, 'EVENT_LEVELFAIL', 'dead', 'set1_10'],
    ['a stalemate is a draw', 'two', [], 'k7/2K5/8/8/8/8/8/1Q6 w - - 0 40', 'EVENT_LEVELFAIL', 'draw', 'set1_10'],
  ] as const)('%s', async (_, players, choices, fen, event, reason, right) => {
    const game = await begin(players, [...choices]);
    const { desk, place, play, run, calls, image, tapImage } = game;
    await place(fen);
    if (reason === 'draw') await play('b1b6');
    else if (desk.mover === 0) await play('b1b8');
    else if (players === 'two') await play('b8b1');
    await run(0.8);
    expect([calls.at(-1), results(game)]).toEqual([['trackScreen', 'SCREEN_LEVELRESULT'], 1]);
    const left = right === 'set1_9' ? 'set1_10' : 'set1_9';
    expect(image(right).x).toBeGreaterThan(image(left).x);
    await run(2.1);
    const { levelName } = desk;
    expect(calls.at(-1)).toEqual(['trackEvent', event, reason ? { levelName, reason } : { levelName }]);
    tapImage('home_copy');
    await run(0.5);
    expect(calls.at(-1)).toEqual(['trackScreen', 'SCREEN_HOME']);
  });

  test('after a mate is taken back, no result appears and the game continues', async () => {
    const game = await begin('two');
    const { desk, place, play, run, tapImage } = game;
    await place(LADDER);
    const fallen = () => desk.view.chesses.filter(({ rotation }) => rotation > 0).map(({ type }) => type);
    await play('b1b8');
    expect([desk.isBusy, fallen()]).toEqual([true, [11]]);
    // After a pause, the fallen king is still in the same place.
    const king = desk.view.chesses.find(({ rotation }) => rotation > 0)!;
    const { x, y } = king.getBounds().clone();
    desk.updateTheme();
    expect(king.getBounds()).toMatchObject({ x, y });
    tapImage('undo_1');
    await run(1.5);
    expect([results(game), desk.isBusy, desk.state.history.length, fallen()]).toEqual([0, false, 0, []]);
    await play('b1b7');
    expect(desk.state.history.length).toBe(1);
  });
});

describe('a draw by agreement', () => {
  const LONG = '1r5k/1p6/8/8/8/8/P7/R6K w - - 45 60';

  test('the computer offers a draw in a long quiet game, and waits for a while if the human declines', async () => {
    const game = await begin('one');
    const { desk, place, play, run, tapImage, image } = game;
    await place(LONG);
    await play('h1g1');
    await run(0.4);
    expect([image('flag_2').visible, desk.state.history.length]).toEqual([true, 1]);
    const wait = desk.draws.curDrawAiAskWait;
    expect(wait >= 10 && wait < 30).toBe(true);
    tapImage('no');
    await run(0.5);
    expect(image('flag_1').visible).toBe(true);
    tapImage('yes');
    await run(1.5);
    expect([desk.state.history.length, desk.mover]).toEqual([2, 0]);
    await play('g1h1');
    expect(desk.draws.curDrawAiAskWait).toBe(wait - 1);
    expect(() => image('flag_2')).toThrow();
  });

  test.each([
    ['the computer accepts an offer in a long quiet game', 'one', LONG, null, 1],
    ['the computer declines an offer at the start', 'one', '', null, 0],
    ['the other human accepts an offer', 'two', '', 'yes', 1],
    ['the other human declines an offer', 'two', '', 'no', 0],
  ] as const)('%s', async (_, players, fen, answer, count) => {
    const game = await begin(players);
    const { place, run, tapImage, image, main } = game;
    if (fen) await place(fen);
    tapImage('menu_1');
    await run(0.5);
    tapImage('flag');
    await run(0.5);
    if (answer) {
      expect(image('dig_1').visible).toBe(true);
      tapImage(answer);
      await run(0.5);
    }
    expect([results(game), main.paused]).toEqual([count, true]);
    if (count > 0) return;
    // A window reports the refusal. After it is closed, the game continues.
    tapImage('yes');
    await run(0.5);
    expect(main.paused).toBe(false);
    await game.play('a2a4');
    expect(game.desk.state.history.length).toBeGreaterThan(0);
  });
});

describe('stored games', () => {
  test('a saved game can be loaded with its duration', async () => {
    const store = memoryStore();
    const game = await begin('one', ['a3'], { store });
    await game.run(0.7);
    await game.play('e2e4');
    await game.run(0.7);
    game.wait(65);
    expect(game.desk.saveGame(2)).toBe('2026.03.05');
    const text = String(game.main.saves.getVar('2026.03.05'));
    expect(Object.keys(JSON.parse(text))).toEqual(
      'beginning history moveno playersType inversedColors twoPlayersViewOption hideHints computerLevel duration'.split(
        ' ',
      ),
    );
    const later = playedGame({ store });
    expect(later.desk.loadSave(2)).toBe(true);
    await later.run(0.1);
    expect([placement(later), later.desk.duration, later.desk.inversedColors]).toEqual([placement(game), 65, true]);
    expect(later.desk.loadSave(0)).toBe(false);
  });

  test.each([
    [
      'an illegal move',
      {
        history: [
          [35, 55, 12],
          [95, 55, 12],
        ],
      },
      1,
    ],
    [
      'moves without a promotion',
      {
        history: [
          [35, 55],
          [85, 65],
        ],
      },
      2,
    ],
    ['a history that ends too soon', { history: [[35, 55, 12]], moveno: 9 }, 1],
    ['no number of plies', { moveno: undefined }, 2],
    ['an invalid move', { history: [[35, 55, 12], null] }, 1],
    ['no kings', { beginning: '8/8/8/8/8/8/8/8 w - - 0 1' }, null],
    ['no history', { history: undefined }, null],
  ])('a record with %s is loaded as far as possible, or refused', async (_, damage, plies) => {
    const { desk, main, play, run } = await begin('two');
    await play('e2e4 e7e5');
    const name = desk.saveGame(0);
    const record = JSON.parse(String(main.saves.getVar(name)));
    main.saves.setVar(name, JSON.stringify({ ...record, ...damage }));
    expect(desk.canLoad(String(main.saves.getVar(name)))).toBe(plies !== null);
    expect(desk.loadSave(0)).toBe(plies !== null);
    await run(0.5);
    expect(desk.state.history.length).toBe(plies ?? 2);
  });

  test('a game that was saved after its last move shows its result when it is loaded', async () => {
    const game = await begin('two');
    await game.place('R5k1/5ppp/8/8/8/8/8/6K1 b - - 0 30');
    await game.run(3);
    expect(game.calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: 'LEVEL_2PLAYERS' }]);
  });
});
