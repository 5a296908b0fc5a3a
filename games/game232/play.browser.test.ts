import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import type { Checkers } from './rules/checkers.ts';
import type { Desk } from './screens/desk.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === 'game232');
});
afterAll(() => games?.close());

/** Runs in the page: a human who looks a few moves ahead plays by presses, until the game is over. */
async function playOn(): Promise<number> {
  const desk = (window as unknown as { Desk: { current: Desk } }).Desk.current;
  const { main, view } = desk;
  const tap = (index: number) => {
    const { x, y } = view.getPosition(index ^ 7);
    main.press(view.x + x + 40, view.y + y + 40);
    main.update(0.02);
    main.release(view.x + x + 40, view.y + y + 40);
    main.update(0.02);
  };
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
  // Thousands of frames at once are more than a graphics card in software can draw.
  main.canvas.parent!.parent!.renderable = false;
  const end = performance.now() + 20_000;
  while (!main.paused && performance.now() < end) {
    main.update(0.1);
    if (desk.playersType[desk.mover] === 'human' && !desk.isBusy) {
      const moves = desk.game.getMovements();
      const worths = moves.map((_, i) => -worth(after(desk.game, i), 2));
      const move = moves[worths.indexOf(Math.max(...worths))]!;
      const before = desk.history.length;
      tap(move.getSourceIndex());
      // A piece with one way has gone already.
      if (desk.history.length === before) tap(move.getFullDestIndex());
    }
    // The computer answers between frames.
    if (view.aiThinkingMC.visible) await new Promise((done) => setTimeout(done));
  }
  main.canvas.parent!.parent!.renderable = true;
  return desk.history.length;
}

test('a game from the page to its result, with all that the host hears', async () => {
  const game = await games.open('game232', { width: 844, height: 390, query: 'adSeconds=0.2' });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await game.page.evaluate(playOn)).toBeGreaterThan(20);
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
