import { expect, test } from 'vitest';
import { played } from '../../../kits/event-sheet/scene/played.fixture.ts';
import { Adverts } from '../../../kits/event-sheet/services/adverts.ts';
import { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { seeded } from '../../../platform/random.ts';
import { silentSounds, testStore } from '../../../tools/bed/fakes.ts';
import type { Ground } from '../ground.ts';
import { type Globals, newGlobals } from '../rules/globals.ts';
import { Stars } from '../rules/stars.ts';
import type { World } from '../world.ts';
import { level } from './level.ts';
import { mainMenu } from './main-menu.ts';

/** Opens a level for a test: it can run and be touched, and it lists the screens that the game changes to. */
function open(changes: Partial<Globals> = {}, texts: Record<string, string> = {}) {
  const went: string[] = [];
  const store = testStore(texts);
  const globals = { ...newGlobals(), levelToPlay: 1, ...changes };
  let closes: (event: string) => void = () => undefined;
  let shown = 0;
  const plugin = {
    showInterstitial: () => shown++,
    listen: (listener: (event: string) => void) => {
      closes = () => listener('interstitialClosed');
    },
  };
  const world: World = {
    globals,
    sound: new Sound(silentSounds()),
    adverts: new Adverts({ adverts: plugin }),
    random: seeded('level'),
    stars: new Stars(store),
    ground: { viewFor: () => ({ name: 'field', width: 640, height: 1060 }) } as unknown as Ground,
    buttons: undefined,
    loaded: () => 1,
    go: (name) => went.push(name),
    exit: () => went.push('exit'),
  };
  const start = () => {
    const screen = level(world);
    const { run, tap } = played(screen);
    const shows = (action: string) => world.buttons!.shown.find(({ buttonAction }) => buttonAction === action);
    const press = (action: string) => {
      const { x, y } = shows(action)!;
      tap(x, y);
    };
    return { screen, run, shows, press };
  };
  return { world, globals, went, store, start, adverts: { count: () => shown, close: () => closes('') } };
}

test('a level is announced and played, and a win with more stars than before is stored', () => {
  const { globals, store, went, start } = open();
  const { run, shows, press } = start();
  expect([globals.pointsNeededToWin, globals.starsWonOnThisLevel]).toEqual([150, 2]);
  run(2);
  expect(globals.timeLeft).toBe(90);
  run(1);
  expect(globals.timeLeft).toBeLessThan(90);
  Object.assign(globals, { points: 150, timeLeft: 25 });
  run(1);
  const row = JSON.stringify(Array.from({ length: 20 }, (_, i) => [[i === 1 ? 2 : 0]]));
  expect(store.texts.get('arrDataSaved')).toBe(`{"c2array":true,"size":[20,1,1],"data":${row}}`);
  expect(shows('more_games')).toBeUndefined();
  press('forward');
  run(0.4);
  expect([went, globals.levelToPlay]).toEqual([['level'], 2]);
});

test('stars that another window has stored in the meantime are kept', () => {
  const { store, world } = open();
  const won = new Stars(store);
  won.win(3, 3);
  won.win(1, 1);
  world.stars.win(1, 2);
  expect([1, 2, 3].map((level) => new Stars(store).of(level))).toEqual([2, 0, 3]);
});

test('a win without more stars than before leaves the stored text as it is', () => {
  const stored = '{"c2array":true,"size":[20,1,1],"data":[[[0]],[[3]]]}';
  const { globals, store, start } = open({}, { arrDataSaved: stored });
  const { run } = start();
  run(3);
  globals.points = 150;
  run(1);
  expect(store.texts.get('arrDataSaved')).toBe(stored);
});

test('a script of the page can add points, and can end a level once, even before its match has begun', () => {
  const { globals, world, start } = open();
  const { run, shows } = start();
  run(1);
  world.match!.points_holder(7, 200, 300);
  world.match!.win_or_lose('lose');
  world.match!.win_or_lose('win');
  run(4);
  expect([globals.points, globals.levelsPlayedCounter, globals.timeLeft]).toEqual([7, 1, 90]);
  expect([shows('forward'), shows('restart_level')?.visible]).toEqual([undefined, true]);
});

test('a pause stops the match and cancels the shot that the player is building up', () => {
  const { globals, start } = open();
  const { screen, run, press } = start();
  run(3);
  screen.touches.press({ id: 7, x: 200, y: 300 });
  run(0.5);
  expect(globals.shotStrength).toBeCloseTo(50, 0);
  press('pause');
  run(0.5);
  const { timeLeft } = globals;
  run(2);
  expect([globals.timeLeft, globals.shotStrength]).toEqual([timeLeft, 0]);
  press('play');
  run(0.5);
  expect(globals.timeLeft).toBeLessThan(timeLeft);
  screen.touches.release({ id: 7, x: 200, y: 300 }, false);
  run(0.1);
  expect(globals.ballStatus).toBe(0);
});

test('a thumb that only holds the phone gives way to a finger that shoots, but a finger that aims doesn’t', () => {
  const { globals, start } = open();
  const { screen, run } = start();
  const [thumb, finger, palm] = [7, 8, 9].map((id) => ({ id, x: 30 * id, y: 400 }));
  run(3);
  screen.touches.press(thumb!);
  run(2);
  for (const aside of [undefined, palm]) {
    screen.touches.press(finger!);
    run(0.25);
    if (aside) screen.touches.press(aside);
    run(0.25);
    if (aside) screen.touches.release(aside, false);
    screen.touches.release(finger!, false);
    run(0.1);
    expect([globals.ballStatus, globals.lastShotStrength]).toEqual([2, 50]);
    run(1);
  }
});

test.each([
  [0.3, 40],
  [1.5, 100],
])('two thumbs can shoot in turns, even if they are down together: the second comes after %s s', (held, strength) => {
  const { globals, start } = open();
  const { screen, run } = start();
  const [left, right] = [7, 8].map((id) => ({ id, x: 30 * id, y: 400 }));
  run(3);
  screen.touches.press(left!);
  run(held);
  screen.touches.press(right!);
  run(0.1);
  screen.touches.release(left!, false);
  run(0.6);
  expect(globals.lastShotStrength).toBe(strength);
  screen.touches.release(right!, false);
  run(0.5);
  expect(globals.lastShotStrength).toBe(60);
});

test('the keys aim and shoot, and a click on the pause panel doesn’t shoot', () => {
  const { globals, start } = open();
  const { screen, run, press } = start();
  run(3);
  screen.keys.press('ArrowRight');
  screen.keys.press('Space');
  run(0.5);
  for (const key of ['ArrowRight', 'Space']) screen.keys.release(key);
  run(0.1);
  expect([globals.ballStatus, globals.lastShotStrength]).toEqual([2, 50]);
  run(1);
  press('pause');
  run(0.5);
  press('sound');
  played(screen).tap(225, 300);
  screen.keys.press('Enter');
  run(0.5);
  screen.keys.release('Enter');
  run(0.1);
  expect([globals.ballStatus, screen.timeScale]).toEqual([0, 1]);
});

test('the sound setting takes effect at once, whether the player or a script of the page changes it', () => {
  const { world, globals, start } = open();
  const { run, press } = start();
  run(3);
  press('pause');
  run(0.5);
  press('sound');
  run(0.1);
  expect(world.sound.silent).toBe(true);
  globals.soundStatus = 1;
  run(0.1);
  expect(world.sound.silent).toBe(false);
});

test('an advert follows every second level, and the sound returns after it', () => {
  const { world, globals, adverts, start } = open();
  const silences = [1, 2].map(() => {
    const { run } = start();
    run(3);
    globals.timeLeft = 0;
    run(0.5);
    return [adverts.count(), world.sound.silent];
  });
  expect(silences).toEqual([
    [0, false],
    [1, true],
  ]);
  adverts.close();
  expect(world.sound.silent).toBe(false);
});

test.each([
  ['a lost level', 3, { timeLeft: 0 }, 'forward'],
  ['a win on the last level', 19, { points: 250 }, 'forward'],
])('%s offers more games instead of the next level', (_, levelToPlay, end, missing) => {
  const { globals, went, start } = open({ levelToPlay });
  const { run, shows, press } = start();
  run(3);
  Object.assign(globals, end);
  run(1);
  expect([shows(missing), shows('back_to_menu')?.buttonPanel]).toEqual([undefined, 'win_or_lose_panel']);
  expect(shows('more_games')).toMatchObject({ width: 130, height: 130 });
  press('more_games');
  expect(went).toEqual(['exit']);
});

test('the first level begins with the tutorial, whose text follows its steps', () => {
  const { globals, start } = open({ levelToPlay: 0 });
  const { screen, run, press } = start();
  const texts = () =>
    screen.layers.flatMap(({ things }) => things.map((thing) => (thing as { text?: string }).text)).filter(Boolean);
  const lines: string[] = [];
  for (let i = 0; i < 120; i++) {
    run(0.1);
    const line = texts().find((text) => /PRESS|RELEASE|SHOOT/.test(text!))!;
    if (lines.at(-1) !== line) lines.push(line);
  }
  expect(lines.slice(0, 5)).toEqual([
    'PRESS, HOLD',
    'AND RELEASE',
    'SHOOT ENEMIES',
    'SHOOT EXPLOSIVE CARS',
    'PRESS, HOLD',
  ]);
  expect(texts()).not.toContain('LEVEL: 1');
  press('close_tutorial');
  run(1);
  expect(texts()).toContain('LEVEL: 1');
  run(2.5);
  expect(globals.timeLeft).toBeLessThan(90);
});

test('changes by a script take effect at once: the number of the level that is won, and a beaten player', () => {
  const { globals, store, start } = open();
  const { run, shows } = start();
  run(3);
  Object.assign(globals, { levelToPlay: 19, points: 250 });
  run(1);
  expect(JSON.parse(store.texts.get('arrDataSaved')!).data[19]).toEqual([[3]]);
  expect([shows('forward'), shows('more_games')?.buttonPanel]).toEqual([undefined, 'win_or_lose_panel']);

  const next = start();
  next.run(3);
  next.screen.keys.press('Space');
  next.run(0.2);
  next.screen.keys.release('Space');
  next.run(0.1);
  expect(globals.ballStatus).toBe(2);
  globals.playerDead = 'yes';
  next.run(0.1);
  expect(globals.ballStatus).toBe(0);
  next.run(3);
  expect(next.shows('restart_level')).toBeDefined();
});

test('pressing the back button twice closes the credits, but doesn’t leave the game', () => {
  const { world, went } = open();
  const screen = mainMenu(world);
  const { run, tap } = played(screen);
  run(0.5);
  const { x, y } = world.buttons!.shown.find(({ buttonAction }) => buttonAction === 'credits')!;
  tap(x, y);
  run(1);
  screen.back();
  run(0.15);
  screen.back();
  run(1);
  expect(went).toEqual([]);
  screen.back();
  expect(went).toEqual(['exit']);
});
