/*
 * Plays short matches on a room server, and one also on the loopback, to check which messages get
 * through and who keeps a seat. All tests share one server and its collected log, so tests that
 * run side by side use different room names. Players join through `enter`, which turns the events
 * of a room into lines of text. The tests poll these lines, since messages arrive at no fixed
 * moment. Many counts and waiting times follow from the limits in match-room.ts and must change
 * with them.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { LoopbackRooms } from '../platform/rooms/loopback.ts';
import { NoSuchRoom, type Room, type RoomPlan, type Rooms } from '../platform/rooms/room.ts';
import { ServerRooms } from '../platform/rooms/room-server.ts';
import { openLine } from './line.fixture.ts';
import { CalmLog } from './log.ts';
import { openRoomServer, type RoomServer } from './server.ts';

let server: RoomServer;
const said: string[] = [];
beforeAll(async () => {
  server = await openRoomServer({ log: new CalmLog((text) => said.push(text)) });
});
afterAll(() => server?.close());

const loopback = new LoopbackRooms();
const PLAN: RoomPlan = { game: 'brennock-quillmar-online', size: 2 };

/** Joins a room and logs what happens there. */
async function enter(rooms: Rooms, plan: Partial<RoomPlan> = {}) {
  const log: string[] = [];
  const room = await rooms.join(
    { ...PLAN, ...plan },
    {
      arrived: ({ number, alias }) => log.push(`${number} ${alias} came`),
      left: ({ number }) => log.push(`${number} left`),
      told: (from, tag, data) => log.push(`${from} ${tag} ${JSON.stringify(data)}`),
      closed: () => log.push('closed'),
    },
  );
  // Waits until the log has exactly `count` lines. A log that has grown past it never matches, and
  // the poll fails after 5 seconds. Each try also lets the loopback deliver, so one test body
  // serves both kinds of rooms.
  const heard = (count: number) => {
    const arrived = () => {
      loopback.deliver();
      return log.length;
    };
    return expect.poll(arrived, { timeout: 5000 }).toBe(count);
  };
  return { room, log, heard };
}

const numbers = ({ players }: Room) => players.map(({ number }) => number);

// The rows hold functions because the table is built before `beforeAll` has set `server`.
test.each([
  ['within one page', () => loopback],
  ['on the server', () => new ServerRooms(server.address)],
])('in a room %s, players get messages in order and are told who joins and leaves', async (_, open) => {
  const rooms = open();
  const first = await enter(rooms, { alias: 'ANA' });
  const other = await enter(rooms, { name: 'DEN', alias: 'CY' });
  const second = await enter(rooms, { alias: 'BO' });
  // Numbers are given per room: CY is alone in the room DEN and gets 1, although ANA joined
  // earlier.
  expect([first.room.me, second.room.me, other.room.me]).toEqual([1, 2, 1]);
  await first.heard(1);
  for (const state of ['READY', 'VALENDO']) first.room.send('gamestate-changed', state);
  // A guest may send 'EndTurn' only with the data '1'. The last argument is the number of the
  // player who gets it.
  second.room.send('EndTurn', '1', 1);
  await second.heard(2);
  await first.heard(2);
  expect([first.log, second.log]).toEqual([
    ['2 BO came', '2 EndTurn "1"'],
    ['1 gamestate-changed "READY"', '1 gamestate-changed "VALENDO"'],
  ]);
  expect(numbers(first.room)).toEqual([1, 2]);
  second.room.leave();
  await first.heard(3);
  expect([first.log[2], numbers(first.room), other.log]).toEqual(['2 left', [1], []]);
  first.room.leave();
  other.room.leave();
});

test('the server drops forbidden and excess messages, and nobody can join a room that has been full', async () => {
  const rooms = new ServerRooms(server.address);
  const host = await enter(rooms, { name: 'FULL' });
  const guest = await enter(rooms, { name: 'FULL', how: 'find' });
  // Only the host may send 'sync', and a guest's 'EndTurn' must carry '1', so the server drops
  // both.
  guest.room.send('sync', [1, 2]);
  guest.room.send('EndTurn', '2');
  // The tag is allowed, but JSON can't express a BigInt, so its length counts as infinite and the
  // message is dropped.
  guest.room.send('input', 2n ** 63n);
  guest.room.send('input', { bits: 2 });
  await host.heard(2);
  // The guest gave no alias, which leaves two spaces in the first line.
  expect(host.log).toEqual(['2  came', '2 input {"bits":2}']);
  // Messages beyond the limit are dropped.
  for (let i = 0; i < 150; i++) host.room.stream('sync', 'x'.repeat(2000));
  await expect.poll(() => guest.log.length).toBeGreaterThan(20);
  await new Promise((go) => setTimeout(go, 200));
  // Each message counts 2002 characters of JSON plus 512, so 52 of them fit into the 131072
  // allowed between two checks. If a check falls in the middle of the 150, up to 104 get through.
  // Dropped ones add only 512 each, too little to have the host removed.
  expect(guest.log.length).toBeLessThan(120);
  guest.room.leave();
  await host.heard(3);
  // A seat is free again, but the room was locked when it became full. Without 'find', the same
  // name opens a new room, where the player is number 1.
  await expect(enter(rooms, { name: 'FULL', how: 'find' })).rejects.toThrow(NoSuchRoom);
  await expect(enter(rooms, { game: 'chess' })).rejects.toThrow();
  const later = await enter(rooms, { name: 'FULL' });
  expect(later.room.me).toBe(1);
  for (const { room } of [host, later]) room.leave();
});

test('a player who waits for an opponent is matched only while connected', async () => {
  const line = await openLine(server.address);
  const first = await enter(new ServerRooms(line.address));
  line.cut(1.5);
  // Gives the server time to notice the lost connection and lock the room. Otherwise the second
  // player could be matched with someone who is away.
  await new Promise((go) => setTimeout(go, 300));
  const second = await enter(new ServerRooms(server.address));
  expect(numbers(second.room)).toEqual([1]);
  // Leaves, so that the third player can't be matched with this one instead of the first.
  second.room.leave();
  // Waits until the first player is connected again. Resuming unlocks the room, as it has never
  // been full.
  await expect.poll(() => first.room.players, { timeout: 8000 }).toMatchObject([{ isAway: false }]);
  const third = await enter(new ServerRooms(server.address));
  expect(numbers(third.room)).toEqual([1, 2]);
  for (const { room } of [first, third]) room.leave();
  line.close();
});

test('a player who floods the others with small messages is removed from the room', async () => {
  const rooms = new ServerRooms(server.address);
  const host = await enter(rooms, { name: 'MANY' });
  const guest = await enter(rooms, { name: 'MANY' });
  // Each message counts 512 + 1 characters, so 255 are passed on between two checks. The others
  // still add 512 each, and the 1024th exceeds four times the allowed amount, which removes the
  // guest.
  for (let i = 0; i < 5000; i++) guest.room.send('input', 0);
  await expect.poll(() => host.log.at(-1), { timeout: 5000 }).toBe('2 left');
  expect(host.log.length).toBeLessThan(1500);
  // The removed player may learn of it a moment after the others.
  await expect.poll(() => guest.log).toEqual(['closed']);
  host.room.leave();
});

test('the server logs nothing when a player comes too late for a reserved seat', async () => {
  const headers = {
    connection: 'Upgrade',
    upgrade: 'websocket',
    'sec-websocket-version': '13',
    'sec-websocket-key': 'bGF0ZWxhdGVsYXRlbGF0ZQ==',
  };
  const late = get(`${server.address.replace('ws', 'http')}/gone/gone?sessionId=late`, { headers });
  const [, line] = await once(late, 'upgrade');
  line.destroy();
  // `said` is never emptied, so this also fails if an earlier test made the server log something.
  expect(said).toEqual([]);
});

test('the server answers health checks, and refuses requests that are too long', async () => {
  // Web sockets and HTTP share one port, so only the scheme has to change.
  const address = server.address.replace('ws', 'http');
  expect((await fetch(address)).status).toBe(200);
  const long = { method: 'POST', body: 'x'.repeat(1e6) };
  expect((await fetch(`${address}/matchmake/create/match`, long)).status).toBe(413);
});

test.concurrent.for([
  ['is closed', undefined],
  ['transfers nothing', 'silent'],
] as const)('no message is lost if a connection %s for 4 seconds', async ([, how], { expect }) => {
  const [line, rooms] = [await openLine(server.address, 75), new ServerRooms(server.address)];
  const host = await enter(rooms, { name: `CUT ${how}` });
  const guest = await enter(new ServerRooms(line.address), { name: `CUT ${how}` });
  const away = () =>
    [host, guest].map(({ room }) => room.players.filter(({ isAway }) => isAway).map((one) => one.number));
  // Both send data all the time, as games do.
  const talk = setInterval(() => {
    // Each message that is passed on resets its sender's silence. Without this, both players would
    // soon count as away even on a working line. Only the host may send 'sync', and only the guest
    // 'input'.
    host.room.stream('sync', 0);
    guest.room.stream('input', 0);
  }, 200);
  // Leaves out the streamed messages, which all carry 0. They aren't repeated after a cut, so
  // their number varies.
  const lasting = ({ log }: typeof host) => log.filter((line) => !line.endsWith(' 0'));
  guest.room.send('EndTurn', '1');
  await expect.poll(() => lasting(host)).toEqual(['2  came', '2 EndTurn "1"']);
  // With 'silent', a connection that loses data stays dead even after the 4 seconds, so the guest
  // has to open a new one. What both sides send from here on must be repeated after that.
  line.cut(4, how);
  for (const state of ['READY', 'VALENDO']) host.room.send('gamestate-changed', state);
  guest.room.send('input', 1);
  await expect.poll(away, { timeout: 5000 }).toEqual([[2], [2]]);
  // The guest has to be back within the 10 seconds for which its seat is kept.
  await expect.poll(away, { timeout: 9000 }).toEqual([[], []]);
  host.room.send('EndTurn', '2');
  await expect
    .poll(() => lasting(guest))
    .toEqual(['1 gamestate-changed "READY"', '1 gamestate-changed "VALENDO"', '1 EndTurn "2"']);
  // Comparing the whole list also shows that repeating lost messages brings none of them twice.
  expect(lasting(host)).toEqual(['2  came', '2 EndTurn "1"', '2 input 1']);
  clearInterval(talk);
  for (const { room } of [host, guest]) room.leave();
  line.close();
});

test.concurrent('a player who sends nothing counts as away, and is removed 10 seconds later', async ({ expect }) => {
  const rooms = new ServerRooms(server.address);
  const host = await enter(rooms, { name: 'SLEEP' });
  const guest = await enter(rooms, { name: 'SLEEP' });
  const talk = setInterval(() => host.room.stream('sync', 0), 200);
  await expect.poll(() => host.room.players[1]?.isAway, { timeout: 4000 }).toBe(true);
  // One message sets the silence back to 0, and the next check marks the guest as present, but
  // only until 1.5 seconds have passed again.
  guest.room.stream('input', 0);
  await expect.poll(() => host.room.players[1]?.isAway, { timeout: 4000 }).toBe(false);
  // Counted from that single message, removal comes after 1.5 + 10 seconds, which the 15 seconds
  // cover.
  await expect.poll(() => host.log.at(-1), { timeout: 15000 }).toBe('2 left');
  expect(guest.log.at(-1)).toBe('closed');
  clearInterval(talk);
  host.room.leave();
});

test.concurrent("a player who waits 12 seconds for an opponent isn't removed from the room", async ({ expect }) => {
  const rooms = new ServerRooms(server.address);
  const host = await enter(rooms, { name: 'LONG' });
  // In a full room, a player who sends nothing for 12 seconds is removed.
  await new Promise((go) => setTimeout(go, 12_000));
  // Silence isn't counted until the room is full, so the host's 12 seconds don't matter now.
  const guest = await enter(rooms, { name: 'LONG' });
  // In a full room, players who send nothing count as away.
  const talk = setInterval(() => {
    host.room.stream('sync', 0);
    guest.room.stream('input', 0);
  }, 100);
  // Longer than the 1.5 seconds of silence plus one check, so a player whose messages didn't count
  // would be marked as away by now.
  await new Promise((go) => setTimeout(go, 2500));
  await expect.poll(() => guest.room.players.map(({ isAway }) => isAway), { timeout: 8000 }).toEqual([false, false]);
  clearInterval(talk);
  const changes = [host, guest].map(({ log }) => log.filter((line) => /came|left|closed/.test(line)));
  expect(changes).toEqual([['2  came'], []]);
  for (const { room } of [host, guest]) room.leave();
});

test("joining a room fails if no room server is set, or if it doesn't answer", async () => {
  await expect(enter(new ServerRooms(''))).rejects.toThrow();
  // A join that never settled would fail too, because the test would run out of time.
  await expect(enter(new ServerRooms('ws://localhost:1'))).rejects.toThrow();
});
