import { afterAll, beforeAll, expect, test } from 'vitest';
import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way from './way.ts';
import { HEIGHT, WIDTH } from './world.ts';

const { seenAt, tapAt } = fingersOn(WIDTH, HEIGHT);
const RETURN = [1295, 760] as const;
const PAUSE = [960, 60] as const;

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game183');
});
afterAll(() => games?.close());

test('a player can shoot with touches and pause the clock, and the score of a cleared table is stored', async () => {
  const stored = { CorvastoneTop_Score: '1200', CorvastoneSound_Status: '0' };
  const game = await games.open('game183', { width: 844, height: 390, frame: 0.1, stored });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game183')).toEqual([]);
  expect(await game.read('[Game_Type, Game_Status, Total_Balls, Top_Score, Sound]')).toEqual([
    'Single_Player',
    'Play',
    0,
    1200,
    -100,
  ]);
  await way.play(game);
  await tapAt(game, ...PAUSE);
  await game.wait(0.6);
  const clock = 'Minutes * 60 + Seconds';
  const held = await game.read(clock);
  expect(held).toBeLessThan(476);
  await game.wait(5);
  expect(await game.read(`[Game_Status, ${clock}]`)).toEqual(['Show_Pause', held]);
  await tapAt(game, ...RETURN);
  await game.wait(1);
  expect(await game.read('Game_Status')).toBe('Play');

  await game.read('Score = 1500, Total_Balls = 15, Minutes = 3, Seconds = 20');
  await game.until('LayoutName === "Game_Complete"');
  expect(await game.read('[Score, Top_Score, localStorage.CorvastoneTop_Score]')).toEqual([1565, 1565, '1565']);
  await game.read('LayoutName = "Menu"');
  await game.until('LayoutName === "Menu"');
  expect(game.faults).toEqual([]);
  await game.close();
});

test('with two players, a shot that pots nothing gives the turn to the other side', async () => {
  const game = await games.open('game183', { width: 1280, height: 720, frame: 0.1 });
  await game.until(way.ready);
  while ((await game.read('LayoutName')) === 'Loading') {
    await tapAt(game, 960, 932);
    await game.wait(0.5);
  }
  await game.wait(0.5);
  await tapAt(game, 960, 885);
  await game.until('LayoutName === "Game"');
  await game.wait(0.8);
  // A soft shot, away from all other balls.
  await game.drag(seenAt(game, 700, 500), seenAt(game, 640, 400));
  await game.drag(seenAt(game, 120, 1010), seenAt(game, 120, 960));
  await game.until('Current_Player === "Player_2"');
  expect(game.faults).toEqual([]);
  await game.close();
});
