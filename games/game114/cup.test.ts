import { expect, test } from 'vitest';
import type { GameScreen } from '../../kits/event-sheet/scene/screen.ts';
import { seeded } from '../../platform/random.ts';
import { person, type Skill } from './match/person.fixture.ts';
import { beginTournament } from './progress.ts';
import { SCREENS } from './screens/all.ts';
import { testWorld } from './world.fixture.ts';
import type { LayoutName } from './world.ts';

const PERFECT: Skill = { beat: 0, kick: 0, late: 0.2, miss: 0, blind: 0, dares: 1, wants: [0.8, 0.4] };

/** Position of the button that opens the next screen. */
const ON: Partial<Record<LayoutName, readonly [x: number, y: number]>> = {
  menu: [427, 330],
  teams: [713, 428],
  finals: [427, 316],
  gameOver: [327, 434],
};

/** Plays from the menu until the menu opens again. `road` has the names of all screens. */
function played(skill: Skill | undefined) {
  const { world, ...rest } = testWorld('whole cup');
  const road: LayoutName[] = [];
  let screen: GameScreen | undefined;
  let act = () => undefined as unknown;
  world.go = (name) => {
    road.push(name);
    screen = SCREENS[name](world);
    const [x, y] = ON[name] ?? [759, 435];
    let clock = 0;
    const press = () => {
      if (++clock % 60 !== 0) return;
      screen!.touches.press({ id: 1, x, y });
      screen!.touches.release({ id: 1, x, y }, false);
    };
    act = name !== 'game' ? press : skill ? person(screen, world, skill, seeded(road.length)) : shootWide(screen);
  };
  world.go('menu');
  for (let step = 0; step < 60 * 1500 && !(road.length > 1 && road.at(-1) === 'menu'); step++) {
    act();
    screen!.step(1 / 60);
  }
  return { ...rest, road };
}

/** A player without skill: closes the lessons, stops the needle at once each time, and never dives. */
const shootWide = (screen: GameScreen) => () => {
  screen.keys.press('Space');
};

test('seven won matches lead to the cup, and the best score is stored', () => {
  const { road, run, globals, store } = played(PERFECT);
  const match = ['versus', 'game'];
  const group = ['groups', ...match];
  const round = ['finals', ...match];
  const cup = ['menu', 'teams', ...group, ...group, ...group, 'groups', ...round, ...round, ...round, ...round];
  expect(road).toEqual([...cup, 'gameOver', 'menu']);
  expect(run.cup!.stages[4]).toEqual([globals.selectedTeam]);
  expect([...store.texts]).toEqual([['ninefold-best', String(globals.totalScore)]]);
  expect(globals.totalScore).toBeGreaterThan(5000);
});

test('a tournament ends after its groups if the player has lost three matches', () => {
  const { road, store } = played(undefined);
  expect(road.slice(-4)).toEqual(['game', 'groups', 'gameOver', 'menu']);
  expect(road.filter((name) => name === 'game')).toHaveLength(3);
  expect(store.texts.has('ninefold-cup')).toBe(false);
});

test.each([
  [5, 4],
  [30, 6],
  [12, 0],
])('a page that selects team %i and match %i gets that match, in a tournament that leads to it', (side, match) => {
  const { world, globals, run, went } = testWorld();
  Object.assign(globals, { selectedTeam: side, match, bestScore: 1 });
  const screen = SCREENS.game(world);
  const { opponent } = globals;
  expect([globals.selectedTeam, globals.match, opponent === side]).toEqual([side, match, false]);
  const act = person(screen, world, PERFECT, seeded('chosen'));
  for (let step = 0; step < 60 * 300 && went.length === 0; step++) {
    act();
    screen.step(1 / 60);
  }
  expect([went, globals.match]).toEqual([[match === 6 ? 'gameOver' : match > 2 ? 'finals' : 'groups'], match + 1]);
  expect(run.isOver).toBe(match === 6);
});

test.each([
  ['a player who looks at other teams and goes back continues with the old team', true, 0],
  ['a player who goes back before the first tournament keeps the team that they have just chosen', false, 1],
])('%s', (_, hasCup, side) => {
  const { world, globals, went } = testWorld();
  if (hasCup) beginTournament(world);
  const screen = SCREENS.teams(world);
  const wait = () => {
    for (let step = 0; step < 60; step++) screen.step(1 / 60);
  };
  wait();
  screen.keys.press('ArrowRight');
  screen.back();
  wait();
  expect([went, globals.selectedTeam]).toEqual([['menu'], side]);
});

test('the bracket shows its sixteen teams if it is opened directly, and leads to a match against one of them', () => {
  const { world, globals, run } = testWorld();
  const flags = SCREENS.finals(world).layers.flatMap(({ things }) => things.filter(({ name }) => name === 'flag'));
  expect(flags.map(({ visible }) => visible)).toEqual([...Array(16).fill(true), ...Array(14).fill(false)]);
  SCREENS.versus(world);
  expect(run.cup!.stages[0]).toContain(globals.opponent);
});
