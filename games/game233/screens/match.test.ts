import { expect, test } from 'vitest';
import { played } from '../../../kits/event-sheet/scene/played.fixture.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { LoopbackRooms } from '../../../platform/rooms/loopback.ts';
import { silentSounds } from '../../../tools/bed/fakes.ts';
import { newGlobals } from '../rules/globals.ts';
import { MIDDLE } from '../rules/pitch.ts';
import type { World } from '../world.ts';
import { written } from './keyboard.ts';
import { localMatch } from './local-match.ts';
import { login } from './login.ts';
import { onlineMatch } from './online-match.ts';

type Begin = (world: World) => GameScreen;

/** Opens a screen on one device, with functions that play on it. */
function begin(make: Begin, rooms = new LoopbackRooms(), alias = 'PLAYER') {
  const went: string[] = [];
  const world: World = {
    sound: new Sound(silentSounds()),
    random: () => 0.2,
    loaded: () => 1,
    exit: () => undefined,
    globals: { ...newGlobals(), MyUsername: alias },
    bola: undefined,
    discs: [],
    player: [],
    rooms: () => rooms,
    calls: {},
    hasFlicked: false,
    leaveRoom: () => undefined,
    go: (name) => went.push(name),
  };
  const screen = make(world);
  const { run } = played(screen);
  /** Flicks a disc towards a place: drags the finger the other way and lifts it. */
  const flick = (disc: number, to: { x: number; y: number }, far = 120) => {
    const { x, y } = world.discs[disc]!;
    const length = Math.hypot(to.x - x, to.y - y);
    screen.touches.press({ id: 1, x, y });
    run(0.1);
    const end = { id: 1, x: x - ((to.x - x) / length) * far, y: y - ((to.y - y) / length) * far };
    screen.touches.move(end);
    run(0.1);
    screen.touches.release(end, false);
  };
  const texts = () => screen.layers.flatMap(({ things }) => things.map((thing) => (thing as { text?: string }).text));
  const isTaught = () =>
    screen.layers.some(({ name, things }) => name === 'lesson' && things.some(({ opacity }) => opacity > 0));
  return { world, globals: world.globals, run, flick, went, texts, isTaught };
}

test('on one device, the players take turns, goals count, and two goals win', () => {
  const { world, globals, run, flick, texts } = begin(localMatch);
  run(2.9);
  expect(globals.Turno).toBe(-1);
  run(0.3);
  expect(globals.Turno).toBe(0);
  // Neither the other side's disc flies, nor a disc on which the finger is lifted.
  flick(3, MIDDLE);
  flick(2, MIDDLE, 30);
  expect(globals.Turno).toBe(0);
  const before = world.bola!.x;
  flick(2, world.bola!);
  run(1);
  expect(globals.Turno).toBe(-1);
  expect(world.bola!.x).toBeGreaterThan(before + 100);
  run(4.5);
  expect(globals.Turno).toBe(1);
  for (const [goals, side] of [
    [1, 0],
    [2, 0],
  ] as const) {
    world.bola!.place(60, 360);
    run(0.3);
    expect([globals.PontosP1, globals.PontosP2, globals.Turno]).toEqual([0, goals, -1]);
    run(5.2);
    expect(globals.Turno).toBe(side);
    expect(world.bola).toMatchObject(MIDDLE);
  }
  expect(texts()).toContain('Player2 Wins!');
  flick(0, MIDDLE);
  expect(globals.Turno).toBe(0);
});

test('a ball that crosses the goal line twice counts as one goal', () => {
  const { world, globals, run } = begin(localMatch);
  run(3.2);
  for (const x of [60, 640, 60]) {
    world.bola!.place(x, 360);
    run(1 / 60);
  }
  run(0.5);
  expect([globals.PontosP1, globals.PontosP2]).toEqual([0, 1]);
});

test('a hand shows beginners how to flick, until one of them has done it', () => {
  const { globals, run, flick, isTaught } = begin(localMatch);
  run(2.9);
  expect(isTaught()).toBe(false);
  run(2);
  expect([globals.Turno, isTaught()]).toEqual([0, true]);
  // The finger is lifted on the disc, so the players haven't learned it yet.
  flick(2, MIDDLE, 30);
  run(1.5);
  expect(isTaught()).toBe(true);
  flick(2, MIDDLE);
  run(7);
  expect([globals.Turno, isTaught()]).toEqual([1, false]);
});

const turn = () => new Promise((go) => setTimeout(go));

/** Two devices in one room, after their match has begun. */
async function pair() {
  const rooms = new LoopbackRooms();
  const blue = begin(onlineMatch, rooms, 'ANA');
  await turn();
  const red = begin(onlineMatch, rooms, 'BEN');
  await turn();
  const both = (seconds: number) => {
    for (let i = 0; i < seconds * 60; i++) {
      blue.run(1 / 60);
      red.run(1 / 60);
      rooms.deliver();
    }
  };
  rooms.deliver();
  both(6.2);
  return { blue, red, both };
}

test('on two devices, both players flick in their turns, and goals count on both devices', async () => {
  const { blue, red, both } = await pair();
  expect([blue.globals.GlobalPlayer, red.globals.GlobalPlayer]).toEqual([1, 2]);
  expect([blue.globals.GameState, red.globals.GameState]).toEqual(['VALENDO', 'VALENDO']);
  red.flick(3, MIDDLE);
  both(0.5);
  expect(blue.world.discs[3]).toMatchObject({ x: 835, y: 360 });
  blue.flick(0, { x: 640, y: 208 });
  both(5.5);
  expect(red.world.discs[0]!.x).toBeGreaterThan(400);
  expect([blue.globals.GlobalTurno, red.globals.GlobalTurno]).toEqual([2, 2]);
  red.flick(4, { x: 640, y: 208 });
  both(5.5);
  expect(blue.world.discs[4]!.x).toBeLessThan(900);
  expect([blue.globals.GlobalTurno, red.globals.GlobalTurno]).toEqual([1, 1]);
  // The clock runs out.
  both(29);
  expect([blue.globals.GlobalTurno, red.globals.GlobalTurno]).toEqual([2, 2]);
  for (const goals of [1, 2]) {
    blue.world.bola!.place(1200, 360);
    both(0.5);
    expect(red.world.player.map((one) => one.goals)).toEqual([goals, 0]);
    expect(red.texts()).toContain(goals === 2 ? 'ANA is WINNER' : 'ANA GOAL !!!');
    both(goals === 2 ? 9.5 : 5.5);
    expect([blue.globals.GlobalTurno, red.globals.GlobalTurno]).toEqual([2, 2]);
  }
  expect(blue.world.player.map((one) => one.goals)).toEqual([0, 0]);
  red.world.leaveRoom();
  both(0.1);
  expect(blue.texts()).toContain('Opponent left the game / Back menu in 5 seconds');
  both(4.1);
  expect(blue.went).toEqual(['Login']);
});

test('a player whose device is paused during a goal still gets the next turn', async () => {
  const { blue, red, both } = await pair();
  blue.world.bola!.place(1200, 360);
  blue.run(7);
  both(6);
  expect([blue.globals.GlobalTurno, red.globals.GlobalTurno]).toEqual([2, 2]);
  red.flick(4, { x: 640, y: 208 });
  both(1);
  expect(blue.world.discs[4]!.x).toBeLessThan(900);
});

test('outside its turn, a device that cheats can neither move a disc nor end the turn', async () => {
  const { blue, red, both } = await pair();
  const inputs = { inputs: 14, mirax: 900, miray: 360, mirafixax: 835, mirafixay: 360 };
  const rooms = red.world.rooms() as LoopbackRooms;
  expect(rooms).toBeDefined();
  Object.assign(red.world.player[1]!, { inputBits: inputs.inputs });
  both(0.5);
  expect(blue.world.discs[3]).toMatchObject({ x: 835, y: 360 });
  red.globals.GlobalTurno = 2;
  red.globals.Tempo = 1;
  both(1.5);
  expect(blue.globals.GlobalTurno).toBe(1);
});

test.each([
  ['ANA', 'B', 'ANAB'],
  ['12345678', '9', '12345678'],
  ['ANA', 'SUPR', 'AN'],
  ['', 'SUPR', ''],
  ['ANA', 'RESET', ''],
])('in a field with “%s”, the key %s leaves “%s”', (text, key, after) => expect(written(text, key)).toBe(after));

test('a script of the page can press keys for a field', () => {
  const { world, globals, texts } = begin(login);
  for (const key of ['RESET', 'K', '7', 'ENTER']) world.calls.writeKey!(2, key);
  expect([globals.activeTextTeclado, texts().includes('K7'), texts().includes('PLAYER')]).toEqual([2, true, true]);
});
