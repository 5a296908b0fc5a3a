import { afterAll, beforeAll, expect, test } from 'vitest';
import { openLine } from '../../rooms/line.fixture.ts';
import { openRoomServer } from '../../rooms/server.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import { Robot } from './robot.fixture.ts';
import way, { choose, tapAt } from './way.ts';

const STEP = 1 / 30;
let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game184');
});
afterAll(() => games?.close());

test('a match against the first rival can be played from the menu to the result, and back to the menu', async () => {
  const game = await games.open('game184', { frame: STEP });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game184')).toEqual([]);
  await game.read('blue_score = 4');
  const robot = new Robot(game, 1);
  for (let i = 0; i < 2500 && (await robot.act(STEP)).Goal !== 3; i++);
  expect(await game.read('[Math.max(blue_score, red_score), Goal]')).toEqual([5, 3]);
  expect(await game.read('localStorage.pixelFootballRival ?? "0"')).toBe(
    await game.read('blue_score === 5 ? "1" : "0"'),
  );
  await game.wait(1);
  await tapAt(game, 60, 80);
  await game.until('game_state === 0 && menu_button.length === 8');
  expect(game.faults).toEqual([]);
  await game.close();
}, 120_000);

test('two devices finish a match over a slow, interrupted connection, and the last player sees the menu', async () => {
  const server = await openRoomServer();
  const line = await openLine(server.address, 75);
  const open = (roomServer: string) => games.open('game184', { frame: STEP, roomServer });
  const [one, two] = [await open(server.address), await open(line.address)];
  for (const game of [one, two]) {
    await game.until(way.ready);
    await choose(game, 7);
    await choose(game, 9);
    await game.wait(0.1);
    await game.until(game === one ? 'game_state === 11' : 'game_state === 13');
  }
  await one.until('game_state === 12 && player_.length === 2');
  await one.read('blue_score = 4');
  const robot = new Robot(one, 1);
  for (let i = 0; (await robot.act(STEP)).Goal !== 3; i++) {
    await two.wait(STEP);
    if (i === 100) line.cut(5);
    // Against a player who doesn't move, the robot might push forever. So the ball is put into the goal.
    if (i === 900) await one.read('Object.assign(ball, { x: 2000, y: 118 })');
  }
  // The second device receives the end of the match a moment later.
  await one.wait(0.2);
  await two.until('Goal === 3');
  expect(await two.read('[blue_score, red_score]')).toEqual(await one.read('[blue_score, red_score]'));
  await one.read('game_state = 0');
  await one.wait(0.1);
  await two.until('game_state === 10 && menu_button.length === 4');
  await one.close();
  expect(two.faults).toEqual([]);
  await two.close();
  line.close();
  await server.close();
}, 120_000);
