import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { choose, placeOf, strikeAt } from './way.ts';

let collection: Collection;
beforeAll(async () => {
  collection = await openCollection((game) => game.folder === 'game226');
});
afterAll(() => collection?.close());

const told = async (game: Awaited<ReturnType<Collection['open']>>, call: string) =>
  (await game.calls()).filter((made) => made.call === call).map(({ values }) => values);

test('a player can win against the computer with bonuses, and the records are kept after a reload', async () => {
  const game = await collection.open('game226', { frame: 1 / 30, query: 'ads=none', stored: { aiRating: '4' } });
  await game.until(way.ready);
  await choose(game, 1);
  expect(await missingHostNames(game, 'game226')).toEqual([]);
  const isReady = 'gameInfo && gameInfo.initVars && gameInfo.shotReset && gameInfo.gameRunning';
  // After a foul on the break, the opponent breaks a new rack.
  while (true) {
    await game.until(`${isReady} && (gameInfo.shotNum > 0 || gameInfo.turn === "p1")`);
    if (await game.read('gameInfo.shotNum > 0')) break;
    await strikeAt(game, { x: 34500, y: 0 }, 1);
    await game.wait(0.5);
  }
  expect(await game.read('gameInfo.ballArray.every(({ velocity }) => !velocity.x && !velocity.y)')).toBe(true);

  // Leave only the 8-ball on the table, in front of a pocket.
  await game.read(`(() => {
    for (const ball of gameInfo.ballArray) ball.active = ball.id === 0 || ball.id === 8;
    Object.assign(gameInfo, { turn: 'p1', p1TargetType: '8 BALL', cueBallInHand: false, numBalls: 2, time: 5400, timerStarted: true });
    gameInfo.ballArray[0].position = { x: 20000, y: 0 };
    gameInfo.ballArray[8].position = { x: 60000, y: 27000 };
    gameInfo.initVars = false;
  })()`);
  await game.wait(0.2);
  await strikeAt(game, { x: 56000, y: 24300 }, 0.4);
  await game.until('gameInfo.gameOver');
  expect(await game.read('gameInfo.winner')).toBe('p1');
  // The best score is stored at once, before the result has finished counting the bonuses.
  await game.until('projectInfo.bestScore > 400');
  expect(await game.read('[projectInfo.numGames, localStorage.bestScore > 400]')).toEqual([0, true]);
  await game.until('projectInfo.numGames === 1');
  const { bestScore, bestTime, levelName } = await game.read<Record<string, number | string>>('projectInfo');
  expect(bestScore).toBeGreaterThan(400);
  expect(bestTime).toBeGreaterThan(5400);
  expect((await told(game, 'trackEvent')).slice(-2)).toEqual([
    ['EVENT_LEVELSUCCESS', { levelName }],
    ['EVENT_LEVELSCORE', { levelName: '1player_4', levelScore: bestScore }],
  ]);

  await game.page.reload();
  await game.until(way.ready);
  expect(await game.read('[projectInfo.bestScore, projectInfo.numGames]')).toEqual([bestScore, 1]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('on an upright phone, a player who misses gives the opponent the cue ball in hand', async () => {
  const game = await collection.open('game226', {
    width: 390,
    height: 844,
    frame: 1 / 30,
    query: 'ads=none',
    touch: true,
  });
  await game.until(way.ready);
  await choose(game, 2);
  const first = await game.read('gameInfo.turn');
  await game.read(`(() => {
    gameInfo.shotNum = 5;
    gameInfo.aimDirectionVector = { x: -1, y: 0 };
    Object.assign(gameInfo, { power: 400, settingPower: true });
  })()`);
  // A thumb that rests on the screen closes no notice and doesn't block other fingers.
  await game.until('gameInfo.shotRunning');
  const thumb = '{ pointerId: 9, clientX: 20, clientY: 600 }';
  await game.read(`void document.querySelector('canvas').dispatchEvent(new PointerEvent('pointerdown', ${thumb}))`);
  await game.until('!gameInfo.foulDisplayComplete');
  expect(await game.read('[gameInfo.foulDisplay1, gameInfo.foulDisplay2]')).toEqual(['MISS', 'ANY']);
  await game.wait(1);
  await game.tap(...(await placeOf(game, 540, 960)));
  await game.until('gameInfo.gameRunning && gameInfo.shotReset');
  expect(await game.read('gameInfo.turn')).not.toBe(first);
  expect(await game.read('gameInfo.cueBallInHand')).toBe(true);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('nothing is redrawn while the player thinks about a shot', async () => {
  // A player who has finished a game before gets no animated hint.
  const game = await collection.open('game226', { frame: 1 / 30, query: 'ads=none', stored: { numGames: '1' } });
  await game.until(way.ready);
  await choose(game, 2);
  await game.page.mouse.move(500, 110);
  await game.wait(1);
  await game.read(`(() => {
    const { drawImage } = CanvasRenderingContext2D.prototype;
    window.drawn = 0;
    CanvasRenderingContext2D.prototype.drawImage = function (...what) {
      window.drawn++;
      return drawImage.apply(this, what);
    };
  })()`);
  await game.wait(1);
  expect(await game.read('drawn')).toBe(0);
  await game.page.mouse.move(480, 150);
  await game.wait(0.1);
  expect(await game.read('drawn')).toBeGreaterThan(0);
  await game.close();
});
