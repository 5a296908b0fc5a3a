import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { Checkers } from './rules/checkers.ts';
import type { Desk } from './screens/desk.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === 'game232');
});
afterAll(() => games?.close());

/**
 * Runs in the page: finds a good move by a short search. Returns where to tap: first the piece, then its destination.
 */
function nextTaps(): [x: number, y: number][] {
  const { game, main, view } = (window as unknown as { Desk: { current: Desk } }).Desk.current;
  const after = (game: Checkers, i: number) => {
    const next = game.clone();
    next.makeMove(game.getMovements()[i]!);
    return next;
  };
  const worth = (game: Checkers, depth: number): number => {
    const moves = game.getMovements();
    if (depth === 0 || moves.length === 0) return game.evaluateState(depth, () => 0.5);
    return Math.max(...moves.map((_, i) => -worth(after(game, i), depth - 1)));
  };
  const moves = game.getMovements();
  const worths = moves.map((_, i) => -worth(after(game, i), 3));
  const move = moves[worths.indexOf(Math.max(...worths))]!;
  const scale = innerWidth / main.sWidth;
  return [move.getSourceIndex(), move.getFullDestIndex()].map((index) => {
    const { x, y } = view.getPosition(index ^ 7);
    return [(view.x + x + 40) * scale, (view.y + y + 40) * scale];
  });
}

test('a game can be played from start to result, and the host receives the expected calls', async () => {
  const game = await games.open('game232', { width: 844, height: 390, query: 'adSeconds=0.2', frame: 0.1 });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game232')).toEqual([]);
  const read = () => game.read<[boolean, number]>('[Main.current.paused, Desk.current.history.length]');
  for (let [isOver, moves] = await read(); !isOver; [isOver, moves] = await read()) {
    for (const [x, y] of await game.page.evaluate(nextTaps)) {
      // The first tap already plays the move if the piece has only one.
      if ((await read())[1] === moves) await game.tap(x, y);
      await game.wait(0.1);
    }
    await game.until('Main.current.paused || (Desk.current.mover === 1 && !Desk.current.isBusy)');
  }
  await game.until("hostRecord.calls.some((c) => c.call === 'qorvela_onResumeRequested')");
  await game.tap(422, 343);
  await game.until("hostRecord.calls.at(-1).values[0] === 'SCREEN_HOME'");

  const levelName = 'LEVEL_1';
  const winner = await game.read<number>('Desk.current.game.getWinner()');
  const result = [
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName, reason: 'draw' }],
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName, reason: 'dead' }],
    ['trackEvent', 'EVENT_LEVELSUCCESS', { levelName }],
  ][winner];
  const calls = (await game.calls()).filter(({ call }) => call !== 'loader' && call !== 'setItem');
  expect(calls.map(({ call, values }) => [call, ...values])).toEqual([
    ['trackScreen', 'SCREEN_SPLASH'],
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_LEVELSELECT', 'SCREEN_LEVELSELECT_ONEPLAYER'],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName }],
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    result,
    ['showAd', false],
    ['qorvela_onPauseRequested'],
    ['qorvela_onResumeRequested'],
    ['trackScreen', 'SCREEN_HOME'],
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});
