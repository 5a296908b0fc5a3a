import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { tapAt } from './way.ts';

const KEY = 'pallivant2018';
const record = (data: object) => JSON.stringify({ c2dictionary: true, data });

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game273');
});
afterAll(() => games?.close());

test('a try is played, counted and stored, and the player can choose an unlocked ball', async () => {
  const game = await games.open('game273', {
    width: 390,
    height: 844,
    frame: 0.1,
    stored: { [KEY]: record({ highscore: 0, balls: 0, times: 6 }) },
  });
  await game.until(way.ready);
  // The sound button in the corner of the window.
  await game.tap(364, 28);
  await game.until('sound === 0');
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game273')).toEqual([]);
  await tapAt(game, 418, 1080);
  await game.until('score === 1');
  await game.until('score === 0');
  expect(await game.read(`localStorage.${KEY}`)).toBe(record({ highscore: 1, balls: 0, times: 7 }));
  expect(await game.read('[highscore, times]')).toEqual([1, 7]);

  await game.read('highscore = 12');
  await game.key('Escape');
  await game.wait(0.5);
  await game.read('highscore = 12');
  await tapAt(game, 360, 867);
  await game.wait(3);
  // The fourth ball is still locked, but the third one isn't.
  await tapAt(game, 408, 670);
  await game.wait(0.2);
  expect(await game.read('ball')).toBe(0);
  await tapAt(game, 298, 670);
  await game.until('ball === 2');
  expect(await game.read(`localStorage.${KEY}`)).toBe(record({ highscore: 1, balls: 2, times: 7 }));
  expect(game.faults).toEqual([]);
  await game.close();
});

test('a phone that is held sideways pauses the game until it is upright again', async () => {
  const game = await games.open('game273', { width: 390, height: 844, touch: true });
  await game.until(way.ready);
  await way.toPlay(game);
  await tapAt(game, 418, 1080);
  await game.until('score === 1');
  await game.page.setViewportSize({ width: 844, height: 390 });
  await game.wait(3);
  // Taps do nothing, neither where a button is nor where the ball may be.
  await tapAt(game, 50, 50);
  for (let y = 200; y < 1200; y += 200) await tapAt(game, 418, y);
  expect(await game.read('score')).toBe(1);
  await game.page.setViewportSize({ width: 390, height: 844 });
  await game.until('score === 0');
  await game.close();
});

test('a game that the host pauses from the start still shows its menu and the stadium', async () => {
  const before = () => Object.assign(window, { hostPaused: true });
  const game = await games.open('game273', { width: 390, height: 844, before });
  const sky = async (width: number) => {
    const part = { left: Math.round(width * 0.3), top: 0, width: 20, height: 20 };
    return sharp(await game.page.screenshot())
      .extract(part)
      .resize(1, 1)
      .raw()
      .toBuffer();
  };
  await game.until(way.ready);
  for (const [width, height] of [
    [390, 844],
    [844, 390],
  ] as const) {
    await game.page.setViewportSize({ width, height });
    await game.wait(1);
    // The sky is blue by day and by night.
    const [red, green, blue] = await sky(width);
    expect(blue).toBeGreaterThan(Math.max(red!, green!) + 15);
  }
  await game.close();
});
