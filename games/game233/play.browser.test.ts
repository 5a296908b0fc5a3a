import { afterAll, beforeAll, expect, test } from 'vitest';
import { openLine } from '../../rooms/line.fixture.ts';
import { openRoomServer } from '../../rooms/server.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import way, { flick, tapAt } from './way.ts';

const STEP = 1 / 30;
let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game233');
});
afterAll(() => games?.close());

test('a match on one device can be played from the loading screen to the result and back to the login', async () => {
  const game = await games.open('game233', { frame: STEP });
  await game.until(way.ready);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game233')).toEqual([]);
  await way.play(game);
  for (const goals of [1, 2]) {
    await game.read('bola.place(1195, 360)');
    await game.until(`PontosP1 === ${goals}`);
    await game.wait(6);
  }
  await tapAt(game, 640, 454);
  await game.until(way.ready);
  expect(game.faults).toEqual([]);
  await game.close();
}, 60_000);

test('two devices meet in a named room and finish a match, although a connection fails for 5 s', async () => {
  const server = await openRoomServer();
  const line = await openLine(server.address, 75);
  const both: OpenGame[] = [];
  const wait = async (seconds: number) => {
    for (let time = 0; time < seconds; time += 0.1) for (const game of both) await game.wait(0.1);
  };
  // The connection runs in real time, so the number of steps isn't known.
  const until = async (game: OpenGame, expression: string) => {
    while (!(await game.read(expression))) await wait(0.1);
  };
  // On a busy machine, one device may lose its connection at this moment. Then nobody can flick, so try again.
  const flickIn = async (game: OpenGame, ...way: [disc: number, to: { x: number; y: number }]) => {
    do {
      await until(game, 'GameState === "VALENDO" && GlobalTurno === GlobalPlayer');
      await flick(game, ...way);
    } while (await game.read('GlobalTurno !== 0'));
  };
  for (const key of ['A', 'B']) {
    const game = await games.open('game233', { frame: STEP, roomServer: key === 'A' ? server.address : line.address });
    both.push(game);
    await game.until(way.ready);
    await game.wait(0.5);
    // The name is typed with the keys on the screen, and the room with a real keyboard.
    await tapAt(game, 640, 223);
    await tapAt(game, key === 'A' ? 300 : 590, key === 'A' ? 520 : 584);
    await tapAt(game, 1022, 609);
    await tapAt(game, 640, 307);
    await game.page.keyboard.type('DEN');
    await game.page.keyboard.press('Enter');
    await tapAt(game, 640, 405);
    await game.until(`LayoutName === 'Game' && GlobalPlayer === ${both.length}`);
    expect(await game.read('[MyUsername, ROOM_NAME]')).toEqual([key, 'DEN']);
  }
  const [blue, red] = both as [OpenGame, OpenGame];
  await flickIn(blue, 0, { x: 500, y: 80 });
  // A message that is sent just before the connection fails arrives over the next connection.
  await flickIn(red, 3, { x: 700, y: 100 });
  line.cut(5);
  await until(blue, 'discs[3].x < 800');
  for (const goals of [1, 2]) {
    await wait(6);
    await blue.read('bola.place(1195, 360)');
    await until(red, `String(player.map((one) => [one.alias, one.goals])) === 'A,${goals},B,0'`);
  }
  await blue.close();
  await red.until(way.ready);
  expect(red.faults).toEqual([]);
  await red.close();
  line.close();
  await server.close();
}, 120_000);
