import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { seenAt, tapAt } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game83');
});
afterAll(() => games?.close());

test('a match runs until its last goal, and a tap begins another match', async () => {
  const game = await games.open('game83', { width: 390, height: 844, frame: 0.1 });
  await game.until(way.ready);
  // Scripts of the page can call the game's functions.
  await game.read('[checkSetting(), eFade(), sFade()]');
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game83')).toEqual([]);
  await game.read('goal2()');
  // The next goal ends the match. The puck doesn't move until a paddle hits it.
  await game.read('MaxGoal = 1');
  await game.wait(1);
  const { mouse } = game.page;
  await mouse.move(...seenAt(game, 360, 1000));
  await mouse.down();
  for (let i = 0; i < 600 && (await game.read('GoalCPU + GoalPlayer')) === 0; i++) {
    await mouse.move(...seenAt(game, 360 + 240 * Math.sin(i / 3), i % 8 < 4 ? 660 : 900));
    await game.wait(0.1);
  }
  await mouse.up();
  expect(await game.read('GoalCPU + GoalPlayer')).toBe(1);
  // The first tap after the result has appeared begins another match.
  for (let i = 0; i < 60 && (await game.read('GoalCPU + GoalPlayer')) !== 0; i++) {
    await tapAt(game, 360, 400);
    await game.wait(0.5);
  }
  expect(await game.read('GoalCPU + GoalPlayer')).toBe(0);
  expect(await game.read('LayoutName')).toBe('Game');
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);

/** Runs in the page before the game: counts the frames since the last drawing. */
function countStillFrames(): void {
  const page = window as unknown as { stillFrames: number };
  page.stillFrames = 0;
  // Each drawing begins with `clear` on a graphics card, and with `clearRect` without one.
  const { clear } = WebGL2RenderingContext.prototype;
  WebGL2RenderingContext.prototype.clear = function (mask) {
    page.stillFrames = 0;
    clear.call(this, mask);
  };
  const { clearRect } = CanvasRenderingContext2D.prototype;
  CanvasRenderingContext2D.prototype.clearRect = function (...area) {
    page.stillFrames = 0;
    clearRect.apply(this, area);
  };
  const count = () => {
    page.stillFrames++;
    requestAnimationFrame(count);
  };
  count();
}

test('a menu reacts as soon as it appears, and isn’t drawn again while nothing moves', async () => {
  const game = await games.open('game83', { width: 390, height: 844, card: true, before: countStillFrames });
  await game.until(way.ready);
  await tapAt(game, 360, 684);
  await game.until('LayoutName === "1Player"');
  await game.until('stillFrames > 20');
  await tapAt(game, 360, 721);
  await game.until('LayoutName === "Game" && stillFrames < 5');
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the host pauses the whole game; the back button pauses a match, and in the menu it ends the game', async () => {
  const game = await games.open('game83', { width: 390, height: 844, touch: true });
  await game.until(way.ready);
  await way.toPlay(game);
  await game.read('qorvela_onPauseRequested()');
  await game.key('Escape');
  await tapAt(game, 352, 892);
  await game.wait(0.8);
  await game.read('qorvela_onResumeRequested()');
  await game.wait(0.5);
  expect(await game.read('LayoutName')).toBe('Game');
  await game.page.goBack();
  await game.wait(0.3);
  await tapAt(game, 352, 892);
  await game.until('LayoutName === "Menu"');
  // In a new window there is no earlier page to go back to, so the game closes the window.
  await game.read(`void Object.defineProperty(history, 'length', { value: 2 })`);
  await game.read('void (close = () => { isClosed = true })');
  await game.key('Escape');
  await game.until('window.isClosed');
  expect(game.faults).toEqual([]);
  await game.close();
});

test('two players steer at the same time, each with a finger on their own half', async () => {
  const game = await games.open('game83', { width: 390, height: 844, touch: true });
  await game.until(way.ready);
  await tapAt(game, 360, 860);
  await game.until('LayoutName === "2Player"');
  await tapAt(game, 360, 721);
  await game.until('LayoutName === "Game"');
  const screen = await game.page.context().newCDPSession(game.page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: [number, number][]) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: at.map(([x, y], id) => {
        const [px, py] = seenAt(game, x, y);
        return { id, x: px, y: py };
      }),
    });
  await touch('touchStart', [360, 1000], [360, 300]);
  await game.until('PlayerXID >= 0 && Player2xID >= 0 && PlayerXID !== Player2xID');
  await touch('touchMove', [200, 900], [500, 400]);
  const near = (name: string, value: number) => `Math.abs(${name} - ${value}) < 2`;
  await game.until(
    [
      near('PlayerXPosEnd', 200),
      near('PlayerYPosEnd', 900),
      near('Player2XPosEnd', 500),
      near('Player2YPosEnd', 400),
    ].join(' && '),
  );
  await touch('touchEnd');
  await game.until('PlayerXID === -1 && Player2xID === -1');
  expect(game.faults).toEqual([]);
  await game.close();
});
