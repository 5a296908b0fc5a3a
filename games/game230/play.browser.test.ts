import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { Desk } from './screens/desk.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === 'game230');
});
afterAll(() => games?.close());

/** Runs in the page: advances the game by this many seconds, however busy the machine is. */
function runOn(seconds: number): void {
  const { main } = (window as unknown as { Desk: { current: Desk } }).Desk.current;
  for (let time = 0; time < seconds; time += 0.05) main.update(0.05);
}

/**
 * Runs in the page: switches drawing on or off. Drawing thousands of frames takes too long without a real graphics
 * card.
 */
function setDrawing(isOn: boolean): void {
  const { main } = (window as unknown as { Desk: { current: Desk } }).Desk.current;
  main.canvas.parent!.parent!.renderable = isOn;
}

/** Runs in the page: plays for the human by presses, faster than real time. Returns whether the game is over. */
function playOn(): boolean {
  const desk = (window as unknown as { Desk: { current: Desk } }).Desk.current;
  const { main, view, game } = desk;
  const tap = (x: number, y: number) => {
    main.press(view.x + x, view.y + y);
    main.update(0.02);
    main.release(view.x + x, view.y + y);
    main.update(0.02);
  };
  for (let i = 0; i < 2000 && !desk.gameFinished; i++) {
    main.update(0.05);
    const isHuman = desk.isDeal || game.currentPlayer.index === 1;
    if (desk.isBusy || !isHuman) continue;
    if (view.rollBtn.visible) tap(view.rollBtn.x, view.rollBtn.y);
    else {
      const move = game.getPossibleMoves(game.board, game.currentPlayer, [])[0];
      if (!move) continue;
      const chip = view.getChipByStone(move.stone)!;
      tap(chip.x + 26, chip.y + 26);
      const end = move.isBearOff ? view.trayImage(1) : view.pointEnd(move.destIndex);
      tap(end.x + (move.isBearOff ? 20 : 0), end.y + (move.isBearOff || end.y < 300 ? 20 : -20));
    }
  }
  return desk.gameFinished;
}

test('a match can be played from start to result, and the host receives the expected calls', async () => {
  const game = await games.open('game230', { width: 844, height: 390, query: 'adSeconds=0.2' });
  await game.until(way.ready);
  const run = (seconds: number) => game.page.evaluate(runOn, seconds);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game230')).toEqual([]);
  await game.page.evaluate(setDrawing, false);
  for (let i = 0; i < 60 && !(await game.page.evaluate(playOn)); i++);
  await run(2.5);
  await game.page.evaluate(setDrawing, true);
  await game.until("hostRecord.calls.some((c) => c.call === 'qorvela_onResumeRequested')");
  // Wait until the button that leaves the result screen has appeared.
  await run(0.5);
  const hasWon = await game.read<boolean>('Desk.current.numPoints[0] > 0');
  // If the player has won, a cup above the window moves the button down.
  await game.tap(422, hasWon ? 328 : 285);
  await game.until("hostRecord.calls.at(-1).values[0] === 'SCREEN_HOME'");

  const levelName = 'LEVEL_2';
  const calls = (await game.calls()).filter(({ call }) => call !== 'loader' && call !== 'setItem');
  expect(calls.map(({ call, values }) => [call, ...values])).toEqual([
    ['trackScreen', 'SCREEN_SPLASH'],
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_LEVELSELECT', 'SCREEN_LEVELSELECT_ONEPLAYER'],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName }],
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    hasWon
      ? ['trackEvent', 'EVENT_LEVELSUCCESS', { levelName }]
      : ['trackEvent', 'EVENT_LEVELFAIL', { levelName, reason: 'dead' }],
    ['showAd', false],
    ['qorvela_onPauseRequested'],
    ['qorvela_onResumeRequested'],
    ['trackScreen', 'SCREEN_HOME'],
  ]);
  // Scripts of the page find the game's state under the published names.
  const names = ['isDeal', 'diesRolled', 'numMovesRemain', 'gameFinished'].map((name) => `Desk.current.${name}`);
  const [isDeal, diesRolled, steps, isOver, best] = await game.read<unknown[]>(`[${names}, Desk.highscore]`);
  expect([isDeal, typeof diesRolled, typeof steps, isOver]).toEqual([false, 'boolean', 'number', true]);
  expect(best).toBe(await game.read("LocalSaves.getVar('highscore')"));
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the game opens without a host and without storage', async () => {
  const game = await games.open('game230', {
    width: 390,
    height: 844,
    touch: true,
    query: 'sdk=absent',
    before: () =>
      Object.defineProperty(window, 'localStorage', {
        get() {
          throw new Error('refused');
        },
      }),
  });
  await game.until(way.ready);
  expect(game.faults.filter((fault) => !fault.includes('404'))).toEqual([]);
  await game.close();
});

test('the game works even if another server refuses to send the picture for more games', async () => {
  const elsewhere = `${games.host.address.replace('localhost', '127.0.0.1')}game230/icon.png`;
  const game = await games.open('game230', { card: true, query: `moreGames=${elsewhere}` });
  await game.until(way.ready);
  await game.tap(422, 197);
  await game.until("hostRecord.calls.at(-1).values[0] === 'SCREEN_LEVELSELECT'");
  await game.close();
});
