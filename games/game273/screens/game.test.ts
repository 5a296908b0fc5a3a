/*
 * Plays the whole game screen with a made-up world in place of stored records, sounds and loaded
 * files. Each test opens a screen, lets time pass with `run`, taps at fixed places and then reads
 * the globals or the objects in the layers. Where the game would rebuild its screen, a test calls
 * `open` again with the same world, so whatever must survive a rebuild has to be kept in that
 * world.
 */
import { expect, test } from 'vitest';
import { played } from '../../../kits/event-sheet/scene/played.fixture.ts';
import { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { seeded } from '../../../platform/random.ts';
import { silentSounds, testStore } from '../../../tools/bed/fakes.ts';
import { newGlobals } from '../rules/globals.ts';
import { StoredRecord } from '../rules/record.ts';
import type { Stadium } from '../stadium.ts';
import { TALL } from '../views.ts';
import type { World } from '../world.ts';
import { game } from './game.ts';

function newWorld(): World {
  const globals = newGlobals();
  return {
    globals,
    record: new StoredRecord(testStore(), globals),
    sound: new Sound(silentSounds()),
    stadium: { viewFor: () => ({ area: TALL, ending: '' }) } as unknown as Stadium,
    random: seeded('game'),
    night: 100,
    loaded: () => 1,
    wantsShop: false,
    // `game` replaces this with the function that begins a try.
    start: () => undefined,
    settings: async () => null,
    restart: () => undefined,
    exit: () => undefined,
  };
}

function open(world = newWorld()) {
  const screen = game(world);
  // Places all objects, as the game does before it draws the first frame.
  screen.follow();
  const { globals } = world;
  const named = (name: string) => screen.layers.flatMap(({ things }) => things).find((thing) => thing.name === name)!;
  return {
    globals,
    ...played(screen),
    /** The balls that the player can see. */
    balls: () =>
      screen.layers.flatMap(({ visible, things }) =>
        things.filter(({ name, width }) => visible && name === 'ball' && width > 0),
      ),
    night: () => named('nightsky').opacity,
    zoomOf: (name: string) => named(name).zoom,
  };
}

test('when the menu leaves, its ball comes into play, and a kick before that already counts', () => {
  const { globals, run, tap, balls } = open();
  run(1);
  tap(360, 641);
  run(0.1);
  expect(balls()).toHaveLength(1);
  tap(418, 1080);
  // Now 0.15 of the menu's 0.3 seconds are over, and its quadratic ease has covered a quarter of
  // the way. In a view 1280 high, the play button is then near y = 641 + 320 = 961.
  run(0.05);
  // The play button is still at this place, but doesn't begin a second try.
  tap(200, 960);
  expect([globals.score, globals.times, balls().length]).toEqual([1, 1, 1]);
  run(0.5);
  expect(balls()).toHaveLength(1);
  expect(balls()[0]!.y).toBeLessThan(800);
});

test('a script of the page can start a try like the play button, and can start another one during play', () => {
  const world = newWorld();
  const { globals, run, tap, balls } = open(world);
  run(1);
  for (let times = 1; times <= 2; times++) {
    // In the second round play is already running, so the menu isn't sent away again. The score
    // starts from 0, or it would be 2 after this kick.
    world.start();
    run(0.5);
    tap(418, 1080);
    expect([globals.score, globals.times, balls().length]).toEqual([1, times, 1]);
  }
});

test('night falls when the player returns to the menu, and it is still night if they come back at once', () => {
  const world = newWorld();
  Object.assign(world.globals, { firsttime: 1 });
  world.night = 0;
  const menu = open(world);
  menu.run(0.2);
  expect(menu.night()).toBeCloseTo(40, 0);
  menu.run(0.5);
  const next = open(world);
  // Night grew by 40 in 0.2 seconds, so one frame adds only about 3. A value of 100 must come from
  // the shared world.
  next.run(1 / 60);
  expect(next.night()).toBe(100);
});

test('the shop opens as soon as its pictures are loaded', () => {
  const world = newWorld();
  const asked: unknown[] = [];
  world.restart = (needs) => void asked.push(needs);
  world.loaded = () => 0.5;
  const menu = open(world);
  menu.run(0.2);
  menu.tap(360, 867);
  expect([asked, world.globals.move]).toEqual([[['shelves']], 0]);
  world.loaded = () => 1;
  // `wantsShop` is still set, so this screen opens the shop by itself and clears the wish. The
  // third screen therefore stays at the menu.
  open(world).run(0.2);
  expect(world.globals.move).toBe(1);
  open(world).run(0.2);
  expect(world.globals.move).toBe(0);
});

test("the menu's ball jumps up from where it is when the player taps it", () => {
  const { run, tap, balls } = open();
  // The ball is falling now.
  run(0.8);
  const { x, y } = balls()[0]!;
  tap(x, y);
  run(1 / 60);
  expect(balls()[0]!.y).toBeLessThan(y);
  // The hop is mirrored in time, from about 0.73 to 0.27 of its length, which is the same height.
  // A restart from the ground would fail one of these two checks.
  expect(balls()[0]!.y).toBeGreaterThan(y - 10);
});

test('the score of the next try appears when the last result has faded, or with the first kick', () => {
  const { globals, run, tap, balls, zoomOf } = open();
  const kick = () => tap(balls()[0]!.x, balls()[0]!.y);
  const play = () => {
    kick();
    while (globals.score > 0) run(1 / 60);
  };
  run(1);
  tap(360, 641);
  run(0.5);
  play();
  run(1.5);
  expect(zoomOf('sfscore')).toBe(0);
  kick();
  run(0.5);
  expect(zoomOf('sfscore')).toBe(1);
  while (globals.score > 0) run(1 / 60);
  run(1.5);
  expect(zoomOf('sfscore')).toBe(0);
  // The score waits 1.4 + 0.5 seconds and then needs 0.3 to grow, so it is hidden at 1.5 and back
  // at 2.5.
  run(1);
  expect(zoomOf('sfscore')).toBe(1);
});
