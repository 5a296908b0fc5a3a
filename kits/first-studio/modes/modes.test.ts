// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import type { ElementSource, PackSource } from '../levels/compiler/source.ts';
import { levelBed } from '../levels/level-bed.fixture.ts';
import type { SceneObject } from '../levels/scene-3d.ts';
import type { LevelSetup } from '../levels/setup.ts';
import { Firework } from '../menus/firework.ts';
import type { CheatingModeHelper } from './cheating.ts';
import type { FightingData } from './fight/fighting-data.ts';
import type { FightingMode } from './fight/fighting-mode.ts';
import type { SpinnerMode } from './spinner.ts';

const at = (clip: string, name: string, x: number, y = 100, more: Partial<ElementSource> = {}): ElementSource => ({
  clip,
  name,
  x,
  y,
  ...more,
});
/** A clip with one frame for each animation. */
const acting = (names: string[]): PackSource['clips'][string] => ({
  frames: names.map(() => 'dot'),
  labels: Object.fromEntries(names.map((name, i) => [name, [i, i] as const])),
});

test('parts are put together group by group, and the best time is stored', async () => {
  const { desk, main, element, press, release, run } = levelBed([
    {
      setup: {
        isAssemblingLevel: true,
        assembleData: {
          targets: ['folder:Legs', 'folder:Head'],
          cellsTarget: 'cell',
          timerTfIndex: 1,
          assemblerSequenceIndex: 4,
        },
        completeAction: ['now.done.show()'],
        initAction: ['now.done.hide()'],
      },
      elements: [
        at('big', 'Legs', 600, 300),
        at('big', 'Head', 600, 300),
        at('dot', 'cell1', 100, 500),
        at('dot', 'cell2', 200, 500),
        at('dot', 'left', 550, 300, { folder: 'Legs' }),
        at('big', 'right', 650, 300, { folder: 'Legs' }),
        at('dot', 'head', 600, 200, { folder: 'Head' }),
        at('digits', 'time_edit', 900, 50, { layer: 'TextLayer1' }),
        at('dot', 'done', 900, 300),
      ],
    },
  ]);
  const time = () => desk.levelsTextFields[1]!.text;
  // Presses the part wherever it is now, so the same call works from its cell and after a failed
  // drop. The half second it lets pass also counts towards the best time.
  const put = async (name: string, x: number, y: number) => {
    press(element(name).x, element(name).y);
    release(x, y);
    await run(0.5);
  };
  await run(2);
  // The clock still shows 0 after two seconds without a press. The second group stays hidden until
  // the first is complete, and the big part is shrunk to a tenth in its cell.
  expect([time(), element('head').visible, element('right').scaleX]).toEqual(['0', false, expect.closeTo(0.1)]);
  // A drop 25 units beside the place is too far, so the part returns to cell1 at x = 100. The next
  // drop is about 11 units off (5 across, 10 down) and snaps to exactly 550, 300.
  await put('left', 575, 300);
  expect([element('left').x, time()]).toEqual([100, '1']);
  await put('left', 555, 310);
  expect([element('left').x, element('left').y]).toEqual([550, 300]);
  await put('right', 650, 300);
  expect([element('head').visible, element('right').scaleX]).toEqual([true, 1]);
  await put('head', 600, 200);
  expect([element('done').visible, desk.gameModes.length, main.campaign.lastAssemblerSeqIndex]).toEqual([true, 0, 4]);
  // Four drops of 0.5 seconds make 2, the failed one included. The wait before the first press
  // isn't counted.
  expect([main.saves.getVar('bestTime'), main.campaign.curTime]).toEqual([2, 2]);
});

const ROBOT = acting(['idlle1', 'attack1', 'attack2', 'attack3', 'attack4', 'dammage1', 'dead', 'winner1', 'winner2']);
const weapon = { attack: 40, deffence: 0, reload: 0.3, reloadAfterAnim: false, blockActing: false };
const side = { robotIndex: [2, 1], lifes: 100, mainWeaponsData: 'w', weaponsData: [] };
/**
 * In `botsData`, `side` is spread first so that 60 lives replace its 100. An attack of 40 then
 * needs two hits to win a round. The opponent's own attacks of 1 and 0 hardly dent the player's
 * 100 lives, which lets the test win by plain tapping.
 */
const fightingData: FightingData = {
  robotsNames: ['robot1', 'robot2'],
  numRounds: 3,
  numBatles: 1,
  robots: [{ target: 'w', weaponsData: [weapon, weapon, weapon, weapon] }],
  humanData: { ...side, keysPlayer1: ['a'], keysPlayer2: ['38'] },
  botsData: [{ ...side, lifes: 60, weaponsData: [{ attack: 1 }, { attack: 0 }, { attack: 0 }, { attack: 0 }] }],
};
const bars = [1, 2].map((n) => at('wide', `progressLifes${n}`, 300 * n, 40));
/**
 * The button robot1_btn1 exists twice, at y = 500 for one player and at y = 400 for two. A test
 * therefore has to choose it by the point of the tap or by its folder, as the name alone is
 * ambiguous.
 */
const ring = (setup: LevelSetup = {}) => ({
  setup: { isFightingLevel: true, fightingData, ...setup },
  elements: [
    at('robot', 'robot1', 400, 300),
    at('robot', 'robot2', 900, 300),
    ...bars,
    at('dot', 'robot1_btn1', 100, 500, { folder: '1PBtns' }),
    at('dot', 'robot1_btn1', 100, 400, { folder: '2PBtns' }),
    at('dot', 'robot2_btn1', 1000, 400, { folder: '2PBtns' }),
    at('dot', 'action0', 650, 500),
  ],
});
const empty = { elements: [] };

test('two won rounds end a fight, the last fight wins the campaign, and its button opens the next level', async () => {
  const { desk, main, run, tap, tapOn } = levelBed([ring(), empty, empty, empty, empty, empty], {
    clips: { robot: ROBOT },
  });
  const fight = desk.gameModes[0] as FightingMode;
  await run(0.1);
  expect(fight.robot2!.lifes).toBe(60);
  // Ends only with two wins of robot1, so a fight it can't win would keep the test from finishing.
  // The half second between taps is longer than the weapon's reload of 0.3.
  while (fight.robot1!.numWins < 2) {
    tap(100, 500);
    await run(0.5);
  }
  expect([main.campaign.curFight, main.saves.getVar('numWins')]).toEqual([1, 1]);
  await run(5);
  // The screen is back at its place, although each hit has shaken it.
  expect([desk.x, desk.y]).toEqual([0, 0]);
  tapOn('action0');
  await run(0.5);
  expect(desk.levelIndex).toBe(4);
});

test('two players on one device have their own buttons and keys, and the table of fights is skipped', async () => {
  const { desk, main, run, tap } = levelBed([empty, ring(), empty, empty, empty, empty], {
    clips: { robot: ROBOT },
  });
  // Has to be set before the level starts, so that the fight is made for two players.
  main.campaign.isTwoPlayersFightMode = true;
  desk.startNewGame(1);
  const fight = desk.gameModes[0] as FightingMode;
  await run(0.8);
  expect(desk.getElementByNameInFolder('robot1_btn1', '1PBtns')!.visible).toBe(false);
  tap(1000, 400);
  await run(0.3);
  // One hit takes 40 of 100 lives. The key "a" of `keysPlayer1` then does the same to robot2, from
  // 60 to 20.
  expect(fight.robot1!.lifes).toBe(60);
  window.dispatchEvent(new KeyboardEvent('keydown', { code: 'KeyA' }));
  await run(0.3);
  expect(fight.robot2!.lifes).toBe(20);
});

test('the table of fights shows the next opponent in the middle, even after the screen was turned', async () => {
  const table = {
    setup: { isFightTable: true, fightLevel: 0 },
    elements: [at('dot', 'table1', 100), at('dot', 'tableFrame', 100)],
  };
  const { desk, element, resize } = levelBed([ring(), table, empty, empty, empty, empty], { clips: { robot: ROBOT } });
  desk.startNewGame(1);
  resize(390, 844);
  // Read after the resize, because a turned screen shows a different area. Both elements were
  // placed at 100, 100, so they pass only if they were moved.
  const { left, right, top, bottom } = desk.seen;
  for (const { x, y } of [element('table1'), element('tableFrame')])
    expect([x, y]).toEqual([expect.closeTo((left + right) / 2), expect.closeTo((top + bottom) / 2)]);
});

/**
 * The restart buttons are at x = 300, 500 and 700, in the order of the layers, so the point of a
 * tap decides which window's button is meant.
 */
const window3 = ['WinWindow', 'LoseWindow', 'TimeoutWindow'].flatMap((layer, i) => [
  at('big', 'overlay', 650, 300, { layer }),
  at('dot', 'restartLevelBtn', 300 + 200 * i, 300, { layer }),
]);
/**
 * Each minimum equals its maximum, which takes chance out of the watcher's times: 3 seconds idle,
 * 0.5 of warning and 1 of danger.
 */
const classroom = {
  setup: {
    cheatingMode: true,
    cheatingModeData: {
      progressPercentPerSec: 10,
      regressPercentPerSec: 5,
      char1MinIddleTime: 3000,
      char1MaxIddleTime: 3000,
      warningTimeMin: 500,
      warningTimeMax: 500,
      dangerTimeMin: 1000,
      dangerTimeMax: 1000,
    },
  },
  elements: [
    at('watcher', 'character1', 600, 100),
    at('cheater', 'character2', 400, 100),
    at('cheater', 'character3', 800, 100),
    at('dot', 'Warning', 600, 50),
    ...['FillLine', 'HeartFill', 'minutes', 'hours'].map((name) =>
      at('wide', name, 600, 20, { folder: 'ProgressBar' }),
    ),
    ...window3,
  ],
};

test('cheating while the watcher looks loses, stopping in time wins, and the time can run out', async () => {
  const { desk, run, press, release, tap } = levelBed([classroom], {
    clips: { watcher: acting(['iddle1', 'turn', 'angry']), cheater: acting(['iddle1', 'cheat1']) },
  });
  const mode = desk.gameModes[0] as CheatingModeHelper;
  const shown = () =>
    ['WinWindow', 'LoseWindow', 'TimeoutWindow'].map((layer) => desk.getElementsByLayerName(layer)[0]!.visible);
  // The press is held throughout. Danger starts after 3000 + 500 ms, so 3.45 seconds is still
  // within the warning and 3.65 seconds is too late.
  press(100, 500);
  await run(3.45);
  expect(shown()).toEqual([false, false, false]);
  await run(0.2);
  expect(shown()).toEqual([false, true, false]);
  release();
  // Press the button while its window is still moving in. The window has to return to the place where it started.
  await run(0.16);
  tap(500, 300);
  await run(0.5);
  expect(shown()).toEqual([false, false, false]);
  // The window waits 800 units below its place in the level, so the button's y is 300 + 800.
  expect(desk.getElementsByLayerName('LoseWindow').find(({ name }) => name === 'restartLevelBtn')!.y).toBe(1100);
  // By the settings, a round gains about 33 percent in 3.3 seconds and loses about 6 in the 1.25
  // seconds of rest. Three rounds give roughly 80, and the fourth should win. The limit of 12 only
  // stops the loop if the win never comes.
  for (let i = 0; i < 12 && !shown()[0]; i++) {
    press(100, 500);
    await run(3.3);
    release();
    await run(1.25);
  }
  expect(shown()).toEqual([true, false, false]);
  tap(300, 300);
  await run(0.5);
  // After one short press the player does nothing more, so he is neither caught nor able to fill
  // the bar, and the clock decides.
  tap(100, 500);
  await run(54.2);
  expect(shown()).toEqual([false, false, true]);
  // Running out of time must not count as finishing, because the desk would remove the game and
  // end the step.
  expect(mode.completed).toBe(false);
});

test('hidden objects can be found in any order, and the row of icons closes its gaps', async () => {
  // The clip has two frames, so a search for four objects wants each kind twice, in random order.
  // Two icons show only the first two wanted numbers, and a tap on another kind does nothing. If
  // the order is 2, 2, 1, 1, the first thing1 is missed, and the next four taps find everything.
  // The third pair makes up for such a miss.
  const things: (SceneObject & { x: number })[] = [1, 2, 1, 2, 1, 2].map((n, i) => ({
    name: `thing${n}`,
    visible: true,
    x: 200 * i,
  }));
  let found: SceneObject | null = null;
  const scene = {
    initLevel() {},
    destroy() {},
    update() {},
    removedByToolsMeshes: [] as SceneObject[],
    getTargetsMeshes3D: (name: string) => things.filter((thing) => thing.name === name),
    // Stands in for the pointer test: it returns the thing under the finger only if the game asked
    // for it and it hasn't been found yet.
    getClosestMouseHitMesh: (objects: SceneObject[]) =>
      found && objects.includes(found) && found.visible ? found : null,
  };
  const { desk, run, tap } = levelBed(
    [
      {
        setup: {
          has3DScene: true,
          isHiddenObjectSimpleMode: true,
          hiddenObjectSimpleConfig: { iconName: 'icon', numHiddenObjects: 4, is3D: true, targetBaseName: 'thing' },
        },
        elements: [at('two', 'icon', 300), at('two', 'icon', 100), at('dot', 'nextBtn', 650, 500)],
      },
    ],
    { clips: { two: { frames: ['dot', 'dot'] } }, game: { scene3D: () => scene as never } },
  );
  const next = () => desk.getElementByName('nextBtn')!.visible;
  for (const thing of things) {
    found = thing;
    tap(600, 300);
    // Leaves time for the icons to move (0.3 seconds) and for the delay of 0.2 seconds before the
    // next button appears.
    await run(0.6);
  }
  // The player has to find two objects of each kind.
  expect([scene.removedByToolsMeshes.length, next()]).toEqual([4, true]);
});

test('a spinner turns after a push, slows down by itself, and stays in the middle', async () => {
  const { desk, run, press, release, element, resize, main } = levelBed([
    {
      setup: { isSpinnMode: true },
      elements: [
        at('big', 'spinner', 300, 200, { folder: 'SpinnerParts' }),
        at('dot', 'center', 300, 200, { folder: 'SpinnerParts' }),
      ],
    },
  ]);
  const spinner = desk.gameModes[0] as SpinnerMode;
  expect([element('spinner').x, element('spinner').y]).toEqual([650, 300]);
  press(650, 100);
  for (let i = 1; i <= 6; i++) {
    main.press(650 + i * 25, 100 + i * 4);
    await run(1 / 60);
  }
  release();
  // The slow spinner only follows the finger during the drag, and its speed is reset to 0 in each
  // frame. The speed read here therefore comes from the fling on release.
  const speed = spinner.rotSpeed;
  await run(1);
  expect(speed).toBeGreaterThan(0);
  expect(spinner.rotSpeed).toBeCloseTo(speed * 0.993 ** 60, 4);
  expect([element('spinner').rotation !== 0, element('center').rotation]).toEqual([true, 0]);
  resize(390, 844);
  expect(element('spinner').y).toBeCloseTo((desk.seen.top + desk.seen.bottom) / 2);
});

test('a firework burns out within twenty steps', () => {
  const { main } = levelBed([empty]);
  const firework = new Firework(main, 100, 100, main.batch, seeded('f'));
  expect(firework.stars).toHaveLength(30);
  for (let i = 0; i < 20; i++) firework.step();
  expect(firework.destroied).toBe(true);
});
