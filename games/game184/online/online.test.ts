import { expect, test } from 'vitest';
import { LoopbackRooms } from '../../../platform/rooms/loopback.ts';
import { newGlobals } from '../rules/globals.ts';
import { advance, newMatch } from '../rules/match.ts';
import { MODES } from '../rules/modes.ts';
import { PITCH } from '../rules/tune.ts';
import { Link } from './link.ts';
import { lookIn } from './look.ts';
import { Online } from './online.ts';
import { Echo, snapshot } from './snapshot.ts';

const nobody = (_player: number) => false;

/** Devices that search for each other. */
async function devices(count: number, size: 2 | 4, settings: { friends: number; name?: string | null }[] = []) {
  const rooms = new LoopbackRooms();
  const all = Array.from({ length: count }, (_, i) => {
    const { friends = 0, name = null } = settings[i] ?? {};
    const globals = Object.assign(newGlobals(), { game_state: size === 2 ? 11 : 11.5, friends });
    return {
      globals,
      online: new Online(
        globals,
        () => rooms,
        () => name,
      ),
    };
  });
  for (const { online } of all) {
    await online.search(size);
    rooms.deliver();
  }
  return { rooms, all, states: () => all.map(({ globals }) => globals.game_state) };
}

test('players get their roles in the order in which they came, and everybody receives all looks', async () => {
  const { rooms, all, states } = await devices(4, 4);
  expect(states()).toEqual([14, 15, 16, 17]);
  // The last player isn't ready yet when the others send their looks.
  all.forEach(({ online }, i) => {
    online.begin(i + 1, i + 3);
    if (i < 3) rooms.deliver();
  });
  rooms.deliver();
  rooms.deliver();
  for (const { online } of all) expect([1, 2, 3, 4].map((one) => online.looks.get(one))).toEqual([3, 4, 5, 6]);
  // When the first player leaves, the next player's device runs the match.
  all[0]!.online.leave();
  rooms.deliver();
  expect(all.slice(1).map(({ online }) => [online.host, [...online.gone], online.isBroken])).toEqual(
    Array(3).fill([2, [1], false]),
  );
});

test.each([
  [0, 13.5],
  [1, 12.5],
])(
  'when device %i leaves a match of two, a computer replaces its player, and the score is kept',
  async (leaver, state) => {
    const { rooms, all } = await devices(2, 2);
    const other = all[1 - leaver]!;
    Object.assign(other.globals, { blue_score: 2, red_score: 3, Goal: 0 });
    all[leaver]!.online.leave();
    rooms.deliver();
    expect(other.globals).toMatchObject({ game_state: state, blue_score: 2, red_score: 3 });
    expect(MODES[state]!.players[leaver]).toBe('computer');
  },
);

test('a player who leaves right after the last goal still loses: no computer replaces them', async () => {
  const { rooms, all } = await devices(2, 2);
  const { globals, online } = all[0]!;
  Object.assign(globals, { blue_score: 5, red_score: 3, Goal: 1 });
  all[1]!.online.leave();
  rooms.deliver();
  expect([globals.game_state, online.isBroken]).toEqual([12, true]);
});

test.each([
  [
    'a friend finds the room by its name',
    [
      { friends: 1, name: 'Den' },
      { friends: 2, name: 'den ' },
    ],
    [12, 13],
  ],
  [
    'a room isn’t found by another name',
    [
      { friends: 1, name: 'DEN' },
      { friends: 2, name: 'PUB' },
    ],
    [11, 10],
  ],
  ['a stranger doesn’t get into a friends’ room', [{ friends: 1, name: 'DEN' }, { friends: 0 }], [11, 11]],
  [
    'a player who enters no name returns to the menu',
    [
      { friends: 1, name: null },
      { friends: 2, name: ' ' },
    ],
    [10, 10],
  ],
])('%s', async (_, settings, states) => {
  expect((await devices(2, 2, settings)).states()).toEqual(states);
});

test('the search ends if the room server refuses the connection', async () => {
  const globals = Object.assign(newGlobals(), { game_state: 11 });
  const refused = { join: () => Promise.reject(new Error('refused')) };
  const online = new Online(
    globals,
    () => refused,
    () => null,
  );
  await online.search(2);
  expect([globals.game_state, online.status]).toEqual([10, 'NO CONNECTION']);
});

test('a look counts only for the player who sends it, and only if it is one of the eight', () => {
  expect(lookIn('{"frame":7,"player_no":2,"x":900}', 2)).toBe(7);
  for (const text of [
    '{"frame":7,"player_no":1}',
    '{"frame":8,"player_no":2}',
    '{"frame":"1","player_no":2}',
    '{',
    null,
  ])
    expect(lookIn(text, 2)).toBeUndefined();
});

test('the second device shows the match of the first one, and its presses count there', async () => {
  const { rooms, all } = await devices(2, 2);
  const matches = all.map(() => newMatch(() => 0.4, newGlobals()));
  const links = all.map(({ online }, i) => new Link(matches[i]!, online, i + 1));
  const step = (down: boolean) => {
    links.forEach((link, i) => {
      advance(matches[i]!, link.take(i === 1 && down, nobody));
      link.tell(1 / 60);
    });
    rooms.deliver();
  };
  for (let i = 0; i < 170; i++) step(false);
  expect(matches[1]!.phase).toBe('play');
  const before = matches[0]!.players[1]!.x;
  for (let i = 0; i < 60; i++) step(true);
  const [here, there] = matches.map(({ players }) => players[1]!.x);
  expect(Math.abs(here! - before)).toBeGreaterThan(20);
  expect(Math.abs(here! - there!)).toBeLessThan(8);
  // Data that isn't a complete match is ignored.
  const whole = snapshot(matches[0]!);
  const echo = new Echo(matches[1]!, 2);
  for (const data of [null, [], whole.slice(1), [...whole.slice(1), Number.NaN], [9, ...whole.slice(1)]])
    expect(echo.take(data)).toBe(false);
});

test('over a slow connection the second player runs at once when the button is pressed, and never jumps', async () => {
  const { rooms, all } = await devices(2, 2);
  const matches = all.map(() => newMatch(() => 0.4, newGlobals()));
  const links = all.map(({ online }, i) => new Link(matches[i]!, online, i + 1));
  const me = matches[1]!.players[1]!;
  const seen: number[] = [];
  for (let i = 0; i < 230; i++) {
    const isDown = i >= 180;
    links.forEach((link, k) => {
      advance(matches[k]!, link.take(k === 1 && isDown, nobody));
      link.tell(1 / 60);
    });
    // Messages are delivered every 0.15 s.
    if (i % 9 === 0) rooms.deliver();
    if (isDown) seen.push(Math.hypot(me.x - PITCH.x, me.y - PITCH.y));
  }
  const ways = seen.slice(1).map((far, i) => Math.abs(far - seen[i]!));
  expect(Math.max(...ways)).toBeLessThan(3);
  const turns = seen.slice(2).filter((far, i) => (far - seen[i + 1]!) * (seen[i + 1]! - seen[i]!) < -0.01);
  expect(turns.length).toBeLessThan(2);
});

test('when player 1 of 4 leaves, the next device runs the match and a computer replaces the player', async () => {
  const { rooms, all } = await devices(4, 4);
  const matches = all.map(() => newMatch(() => 0.4, newGlobals(), 4));
  const links = all.map(({ online }, i) => new Link(matches[i]!, online, i + 1));
  const run = (from: number, steps: number, computer = nobody) => {
    for (let i = 0; i < steps; i++) {
      for (let k = from; k < 4; k++) {
        advance(matches[k]!, links[k]!.take(false, computer));
        links[k]!.tell(1 / 60);
      }
      rooms.deliver();
    }
  };
  run(0, 170);
  all[0]!.online.leave();
  rooms.deliver();
  const before = matches[1]!.players[0]!.x;
  run(1, 40, (player) => player === 1);
  expect(matches.slice(1).map(({ isEcho }) => isEcho)).toEqual([false, true, true]);
  for (const { players } of matches.slice(1)) {
    expect(players.map(({ is_cpu }) => is_cpu)).toEqual([true, false, false, false]);
    expect(Math.abs(players[0]!.x - before)).toBeGreaterThan(10);
  }
});
