import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { tapAt } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game249');
});
afterAll(() => games?.close());

test('a player starts a league match on the page, plays it to the end and returns to the table', async () => {
  const game = await games.open('game249', { frame: 0.05, query: 'ads=none' });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game249')).toEqual([]);
  await game.read('Main.instance.gameTime = 12');
  // The letter on a key counts, not its place on the keyboard.
  const letterM = (type: string) =>
    game.read(`dispatchEvent(new KeyboardEvent('${type}', { code: 'Semicolon', keyCode: 77 }))`);
  await letterM('keydown');
  expect(await game.read('Main.instance.key_spacebar')).toBe(true);
  await letterM('keyup');
  // Runs after the ball and kicks until time is up. This may take long, because the clock stops after each goal.
  await game.page.keyboard.down('KeyM');
  for (let i = 0; i < 1000 && !(await game.read('Main.instance.myTileWorld.GAME_OVER')); i++) {
    const isLeft = await game.read(
      'Main.instance.myTileWorld.B2Ball.getPosition().x < Main.instance.myTileWorld.pList[1].getPosition().x - 20',
    );
    await game.page.keyboard.down(isLeft ? 'ArrowLeft' : 'ArrowRight');
    await game.wait(0.2);
    await game.page.keyboard.up(isLeft ? 'ArrowLeft' : 'ArrowRight');
  }
  await game.wait(2.5);
  await tapAt(game, 400, 260);
  await game.until('!Main.instance.myTileWorld');
  expect(await game.read('Main.instance.myLeague.teamList[0].slice(3, 4)')).toEqual([1]);
  expect(await game.read('Main.instance.level')).toBe(1);
  const events = (await game.calls()).filter(({ call }) => call === 'trackEvent');
  expect(events).toHaveLength(3);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('fingers steer the player on a phone, and the host can pause the match', async () => {
  const game = await games.open('game249', { touch: true, frame: 0.05, query: 'ads=none' });
  await game.until(way.ready);
  await way.toPlay(game);
  await game.until('Main.instance.myTileWorld.introTimer < 0');
  const x = () => game.read<number>('Main.instance.myTileWorld.pList[1].getPosition().x');
  const before = await x();
  await game.read('qorvela_onPauseRequested()');
  await game.wait(1);
  expect([await x(), await game.read('qorvela_paused')]).toEqual([before, true]);
  expect(await game.read('Main.instance.myTileWorld.GAME_PAUSED')).toBe(true);
  await game.read('qorvela_onResumeRequested()');
  const screen = await game.page.context().newCDPSession(game.page);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ id: 1, x: 180, y: 343 }] });
  await game.wait(0.5);
  expect(await x()).toBeLessThan(before - 20);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchCancel', touchPoints: [] });
  await game.wait(0.5);
  const after = await x();
  await game.wait(0.3);
  expect(await x()).toBeCloseTo(after, 0);
  expect(game.faults).toEqual([]);
  await game.close();
});
