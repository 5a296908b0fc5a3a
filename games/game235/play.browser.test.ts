import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { Desk } from './screens/desk.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === 'game235');
});
afterAll(() => games?.close());

/** Runs in the page: plays for the human by presses until the game is over. The moves come from a short search. */
async function playOn(): Promise<number> {
  const desk = (window as unknown as { Desk: { current: Desk } }).Desk.current;
  const { main, view } = desk;
  const tap = (square: number) => {
    const { x, y } = view.getPosition((9 - Math.floor(square / 10)) * 8 + (square % 10) - 1);
    main.press(view.x + x + 40, view.y + y + 40);
    main.update(0.02);
    main.release(view.x + x + 40, view.y + y + 40);
    main.update(0.02);
  };
  // With these random numbers, the game is the same each time.
  desk.state.rng = [1, 2, 3, 4];
  // Drawing thousands of frames takes too long without a real graphics card.
  main.canvas.parent!.parent!.renderable = false;
  const end = performance.now() + 20_000;
  while (!main.paused && performance.now() < end) {
    main.update(0.1);
    if (desk.playersType[desk.mover] === 'human' && !desk.isBusy) {
      const [from, to] = desk.chessEngine.p4_findmove(desk.state, 3);
      tap(from);
      tap(to);
    }
    // The computer's answer arrives between two frames.
    await new Promise((done) => setTimeout(done));
  }
  main.canvas.parent!.parent!.renderable = true;
  return desk.state.history.length;
}

test('a game can be played from start to result, and the host receives the expected calls', async () => {
  const game = await games.open('game235', { width: 844, height: 390, query: 'adSeconds=0.2', frame: 0.1 });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game235')).toEqual([]);
  expect(await game.page.evaluate(playOn)).toBeGreaterThan(6);
  await game.until("hostRecord.calls.some((c) => c.call === 'qorvela_onResumeRequested')");
  await game.tap(422, 343);
  await game.until("hostRecord.calls.at(-1).values[0] === 'SCREEN_HOME'");

  const levelName = 'LEVEL_1';
  const calls = (await game.calls()).filter(({ call }) => call !== 'loader' && call !== 'setItem');
  expect(calls.map(({ call, values }) => [call, ...values])).toEqual([
    ['trackScreen', 'SCREEN_SPLASH'],
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_LEVELSELECT', 'SCREEN_LEVELSELECT_ONEPLAYER'],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName }],
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    ['trackEvent', 'EVENT_LEVELSUCCESS', { levelName }],
    ['showAd', false],
    ['qorvela_onPauseRequested'],
    ['qorvela_onResumeRequested'],
    ['trackScreen', 'SCREEN_HOME'],
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the picture for more games comes from the SDK, even if the page names another one', async () => {
  const game = await games.open('game235', {
    frame: 0.1,
    query: 'moreGames=icon.png',
    before: () => Object.defineProperty(window, 'qorvela_mgb_url', { get: () => 'nowhere.png', set() {} }),
  });
  await game.until(way.ready);
  expect([await game.read('Main.current.moreGames !== null'), game.faults]).toEqual([true, []]);
  await game.close();
});
