import { expect, test } from 'vitest';
import { played } from '../../../kits/event-sheet/scene/played.fixture.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { Adverts } from '../../../kits/event-sheet/services/adverts.ts';
import { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { seeded } from '../../../platform/random.ts';
import { silentSounds } from '../../../tools/bed/fakes.ts';
import { newGlobals } from '../rules/globals.ts';
import type { ScreenName, World } from '../world.ts';
import { game } from './game.ts';
import { menu, onePlayer } from './menus.ts';

/** Opens a screen for a test. The result can run and tap the screen, and lists the screens that the game opens next. */
function open(make: (world: World) => GameScreen, changes: Partial<World['globals']> = {}) {
  const went: (ScreenName | 'exit')[] = [];
  const adverts: string[] = [];
  const note = (name: string) => () => adverts.push(name);
  const sounds = silentSounds();
  const world: World = {
    globals: { ...newGlobals(), ...changes },
    sound: new Sound(sounds),
    adverts: new Adverts({ adverts: { showInterstitial: note('interstitial'), showBanner: note('banner') } }),
    random: seeded('match'),
    loaded: () => 1,
    loadMusic: () => undefined,
    go: (name) => went.push(name),
    exit: () => went.push('exit'),
  };
  const screen = make(world);
  const things = (name: string) =>
    screen.layers.flatMap((layer) => layer.things.filter((thing) => thing.name === name));
  return {
    world,
    screen,
    went,
    adverts,
    sounds,
    things,
    thing: (name: string) => things(name)[0] as Thing,
    ...played(screen),
  };
}

test('after a goal the banner and the new score appear, and the next point begins 2.3 s later', () => {
  const { world, run, went, thing, things, tap, sounds } = open(game);
  run(0.5);
  thing('ball').place(360, 60);
  run(0.2);
  expect([world.globals.GoalCPU, world.globals.Goal]).toEqual([1, 'cpu']);
  tap(621, 54);
  run(0.2);
  expect(things('goal')[0]).toMatchObject({ frame: 0, mirrored: false });
  expect((things('goalcount') as (Thing & { text: string })[]).map(({ text }) => text)).toEqual(['0', '1']);
  expect(sounds.played).toEqual(['start', 'click', 'goal']);
  run(1.8);
  expect(went).toEqual([]);
  run(0.2);
  expect(went).toEqual(['Game']);
  // In the next point, the paddles glide to their places and are visible afterwards.
  const next = game(world);
  for (let i = 0; i < 30; i++) next.step(1 / 60);
  const paddles = next.layers.flatMap(({ things }) => things.filter(({ picture }) => /^(cpu|player)$/.test(picture)));
  expect(paddles.map(({ name, opacity }) => [name, opacity])).toEqual([
    ['player', 100],
    ['cpu', 100],
  ]);
});

test('the last goal ends the match, and a tap begins another match', () => {
  const start = { GoalPlayer: 7, GoalCPU: 5, FirstPlay: 0 };
  const { world, screen, run, went, thing, things, tap, adverts } = open(game, start);
  const steering = { id: 1, x: 360, y: 1024 };
  screen.touches.press(steering);
  thing('ball').place(360, 1250);
  run(3.5);
  expect(things('gameover').map(({ frame }) => frame)).toEqual([1]);
  expect(thing('finalscore')).toMatchObject({ text: '5:8' });
  screen.touches.press({ id: 2, x: 300, y: 300 });
  screen.touches.release({ id: 2, x: 300, y: 300 }, false);
  run(2);
  expect(adverts).toEqual(['banner', 'interstitial']);
  screen.touches.release(steering, false);
  expect(went).toEqual([]);
  tap(300, 300);
  expect(went).toEqual(['Game']);
  expect([world.globals.GoalPlayer, world.globals.FirstPlay, world.globals.ballSpeed]).toEqual([0, 1, 900]);
});

test('each of two players can read the result from their own end', () => {
  const { run, thing, things, adverts } = open(game, { gamePlayer: 2, GoalCPU: 7 });
  thing('ball').place(360, 60);
  run(5.5);
  expect(things('gameover').map(({ frame, y, flipped }) => [frame, y, flipped])).toEqual([
    [0, 820, false],
    [1, 460, true],
  ]);
  expect(adverts).toEqual(['banner']);
});

test('a pause stops the puck and the paddles, its switches work, and its buttons resume or quit', () => {
  const { world, screen, run, thing, tap, went, sounds } = open(game);
  run(1.5);
  const at = (name: string) => [thing(name).x, thing(name).y];
  screen.touches.press({ id: 9, x: 360, y: 740 });
  run(0.7);
  expect(thing('ball').y).not.toBe(640);
  screen.back();
  run(0.1);
  const held = [at('ball'), at('player')];
  run(1);
  expect([at('ball'), at('player')]).toEqual(held);
  tap(148, 588);
  tap(148, 492);
  expect([world.globals.sMusic, world.globals.sSound]).toEqual(['on', 'off']);
  run(1 / 60);
  expect(sounds.played).toContain('music');
  tap(352, 748);
  run(0.5);
  expect(at('ball')).not.toEqual(held[0]);
  tap(621, 54);
  run(0.1);
  tap(352, 892);
  run(0.5);
  expect(went).toEqual(['Menu']);
});

test('a finger that steers while the pause panel opens doesn’t press a button when it is lifted', () => {
  const { run, went, screen, tap, world } = open(game);
  run(0.5);
  // Where the QUIT button will appear.
  const finger = { id: 2, x: 352, y: 892 };
  screen.touches.press(finger);
  tap(621, 54);
  run(1);
  screen.touches.release(finger, false);
  run(1);
  expect([went, world.btnpause]).toMatchObject([[], { paused: 1 }]);
});

test('rings mark a paddle that the player hasn’t moved yet, but not while the game is paused', () => {
  const { screen, run, things } = open(game);
  run(0.5);
  screen.back();
  run(2);
  expect(things('ballring')).toEqual([]);
  screen.back();
  run(1.6);
  expect(things('ballring')).toHaveLength(1);
});

test.each([
  ['with one player', 1, 'before'],
  ['with two players', 2, 'after'],
] as const)('a finger can steer while a thumb holds the phone, %s', (_, gamePlayer, comes) => {
  const { screen, run, thing } = open(game, { gamePlayer });
  const rest = () => screen.touches.press({ id: 1, x: 5, y: 900 });
  if (comes === 'before') rest();
  screen.touches.press({ id: 2, x: 400, y: 1000 });
  for (const [x, y] of [
    [500, 900],
    [400, 1000],
  ] as const) {
    screen.touches.move({ id: 2, x, y, moved: 1 });
    run(1);
    expect(thing('player')).toMatchObject({ x, y });
    if (comes === 'after') rest();
  }
});

test('a paddle stays when its finger is lifted, and doesn’t run to a thumb that only holds the phone', () => {
  const { screen, run, thing } = open(game);
  screen.touches.press({ id: 1, x: 5, y: 900 });
  screen.touches.press({ id: 2, x: 400, y: 1000 });
  run(1);
  screen.touches.release({ id: 2, x: 400, y: 1000 }, false);
  run(1);
  expect(thing('player')).toMatchObject({ x: 400, y: 1000 });
});

test('two players steer at the same time, each on their own half', () => {
  const { world, screen, run, thing } = open(game, { gamePlayer: 2 });
  screen.touches.press({ id: 1, x: 200, y: 900 });
  screen.touches.press({ id: 2, x: 500, y: 300 });
  run(0.5);
  screen.touches.move({ id: 2, x: 400, y: 400 });
  run(0.5);
  expect([thing('player'), thing('cpu')]).toMatchObject([
    { x: 200, y: 900 },
    { x: 400, y: 400 },
  ]);
  // A finger that slides onto the pause button continues to steer. A new finger on that button stops both paddles.
  screen.touches.move({ id: 2, x: 621, y: 54 });
  screen.touches.move({ id: 1, x: 300, y: 1000 });
  run(0.5);
  expect(thing('player')).toMatchObject({ x: 300, y: 1000 });
  screen.touches.press({ id: 3, x: 621, y: 54 });
  screen.touches.move({ id: 1, x: 200, y: 900 });
  run(0.5);
  expect(thing('player')).toMatchObject({ x: 300, y: 1000 });
  expect(world.globals).toMatchObject({ PlayerXID: 1, PlayerXPosEnd: 300, Player2XPosEnd: 621 });
});

test('the menus lead to a match, and each menu reacts only to the first tap', () => {
  const first = open(menu);
  first.tap(360, 684);
  first.tap(360, 860);
  first.run(0.4);
  expect([first.went, first.world.globals.gamePlayer]).toEqual([['1Player'], 1]);
  const second = open(onePlayer);
  second.tap(360, 1049);
  second.run(0.4);
  expect([second.went, second.world.globals.CPUspeed]).toEqual([['Game'], 600]);
  const third = open(onePlayer);
  third.tap(568, 1204);
  third.run(0.4);
  expect(third.went).toEqual(['Menu']);
});

test('the settings page slides in and back, and more taps on its back button do nothing', () => {
  const { screen, run, tap, went } = open(menu);
  tap(176, 1060);
  run(1.5);
  expect(screen.view.x).toBeCloseTo(1080, 0);
  tap(1288 - 720, 1060);
  for (let i = 0; i < 4; i++) {
    run(0.12);
    tap(1288 - 720, 1060);
  }
  run(1.5);
  expect(Math.abs(screen.view.x - 360)).toBeLessThan(2);
  expect(went).toEqual([]);
  tap(544, 1060);
  expect(went).toEqual(['exit']);
});
