import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { beginTournament } from '../progress.ts';
import { tournamentAt } from '../rules/tournament.ts';
import { game } from '../screens/game.ts';
import { testWorld } from '../world.fixture.ts';
import { GOOD, person } from './person.fixture.ts';

/** Opens a match for a player who has a best score, so that no lesson appears. */
function opened(match = 0, penalty = 0, seed = 'match') {
  const { world, ...rest } = testWorld(seed);
  const { globals, run } = rest;
  globals.bestScore = 1;
  run.begin(tournamentAt(globals.selectedTeam, match, world.random));
  globals.match = match;
  if (penalty) run.series.ours.push(true);
  const series = run.series;
  const screen = game(world);
  const things = (name: string) =>
    screen.layers.flatMap((layer) => layer.things).filter((thing) => thing.name === name && !thing.removed);
  const run60 = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 60); i++) screen.step(1 / 60);
  };
  const until = (holds: () => boolean, seconds = 9) => {
    for (let i = 0; i < seconds * 60 && !holds(); i++) screen.step(1 / 60);
    expect(holds()).toBe(true);
  };
  const tap = (x: number, y: number) => {
    screen.touches.press({ id: 1, x, y });
    screen.touches.release({ id: 1, x, y }, false);
  };
  const marker = () => things('targetMarker')[0]!;
  return { ...rest, world, series, screen, things, run: run60, until, tap, marker };
}

/** Stops the needle three times, after these numbers of seconds. */
const shoot = ({ run, tap }: ReturnType<typeof opened>, stops: readonly number[]) => {
  for (const seconds of stops) {
    run(seconds);
    tap(427, 420);
  }
};

test('the other team’s shot is set up after a second, and its marker soon disappears', () => {
  const { globals, run, marker } = opened(3, 1);
  run(0.9);
  expect([globals.penalty, globals.touch]).toEqual([1, 0]);
  run(0.15);
  expect(globals.touch).toBe(3);
  run(0.19);
  const { x, y, visible } = marker();
  expect([visible, x]).toEqual([true, expect.closeTo(211 + (432 * globals.horA) / 152)]);
  expect(y).toBeCloseTo(187 - (166 * globals.verA) / 80);
  run(0.07);
  expect(marker().visible).toBe(false);
});

test('another finger can save while a thumb holds the phone, and only the first of several taps is a dive', () => {
  const { globals, until, run, tap, marker, screen } = opened(0, 1);
  screen.touches.press({ id: 7, x: 40, y: 400 });
  until(() => globals.state === 1);
  run(0.05);
  const { x, y } = marker();
  tap(x, y);
  expect([globals.save, globals.jump]).toEqual([1, -1]);

  const drummed = opened(0, 1);
  drummed.until(() => drummed.globals.state === 1);
  drummed.run(0.05);
  const at = drummed.marker();
  drummed.tap(at.x < 427 ? 600 : 250, 60);
  drummed.tap(at.x, at.y);
  expect([drummed.globals.save, drummed.globals.playerState]).toEqual([0, 1]);
});

test('a tap on the marker just after the kick holds the ball, but the same tap before the kick doesn’t', () => {
  const late = opened(0, 1);
  late.until(() => late.globals.state === 1);
  late.run(0.05);
  late.tap(late.marker().x, late.marker().y);
  expect([late.globals.save, late.globals.jump]).toEqual([1, -1]);
  late.until(() => late.series.theirs.length === 1);
  late.run(0.6);
  const [keeper, ball] = [late.things('keeper')[0]!, late.things('ball')[0]!];
  expect([late.series.theirs, Math.hypot(ball.x - keeper.x, ball.y - keeper.y) < 90]).toEqual([[false], true]);

  // An early tap only helps against a shot in the middle, where the keeper stays on his feet.
  for (const [horA, isGoal] of [
    [30, true],
    [76, false],
  ] as const) {
    const early = opened(0, 1);
    early.run(0.1);
    early.globals.horA = horA;
    early.until(() => early.globals.touch === 3);
    early.run(0.9);
    early.tap(early.marker().x, early.marker().y);
    expect([early.globals.save, early.globals.playerState]).toEqual([0, 1]);
    early.until(() => early.series.theirs.length === 1);
    expect(early.series.theirs).toEqual([isGoal]);
  }
});

test('without a tap, the keeper holds a ball that comes straight at him, and no other ball', () => {
  for (const [horA, verA, isGoal] of [
    [76, 40, false],
    [76, 64, true],
    [95, 40, true],
  ] as const) {
    const { globals, series, things, run, until } = opened(0, 1);
    run(0.1);
    Object.assign(globals, { horA, verA });
    until(() => series.theirs.length === 1);
    run(0.5);
    const [keeper, ball] = [things('keeper')[0]!, things('ball')[0]!];
    // A deflected ball would be far from the keeper by now.
    expect([series.theirs, keeper.x, Math.abs(ball.x - keeper.x) < 5]).toEqual([[isGoal], 427, horA === 76]);
  }
});

test('a key that is pressed just after the kick is also a certain save, if it is the key for the ball’s side', () => {
  for (const isRight of [true, false]) {
    const { screen, globals, until, run, marker } = opened(0, 1, 'keys');
    until(() => globals.state === 1);
    run(0.05);
    const { x } = marker();
    const side = x < 355 ? 'ArrowLeft' : x > 499 ? 'ArrowRight' : 'ArrowUp';
    screen.keys.press(isRight ? side : side === 'ArrowLeft' ? 'ArrowRight' : 'ArrowLeft');
    expect([globals.save, globals.playerState]).toEqual(isRight ? [1, 0] : [0, 1]);
  }
});

test('a dive after the kick deflects a ball near the tap, and a second tap doesn’t start another dive', () => {
  const { globals, until, run, tap, marker, series } = opened(0, 1);
  until(() => globals.state === 1);
  const { x, y } = marker();
  run(0.25);
  tap(x + 10, y);
  const { jump } = globals;
  run(0.1);
  tap(x > 427 ? 250 : 600, 60);
  expect([globals.save, globals.jump]).toEqual([0, jump]);
  until(() => series.theirs.length === 1);
  expect(series.theirs).toEqual([false]);
});

test('a clean shot into the corner is always a goal, even in the last match', () => {
  for (let seed = 0; seed < 12; seed++) {
    const match = opened(6, 0, `corner ${seed}`);
    const { globals, series, until } = match;
    // Far left, high, and clean.
    shoot(match, [swing(-0.78, 0, 6), swing(0.5, 1, 6), swing(0, 2, 6)]);
    expect(globals.touch).toBe(3);
    until(() => globals.state === 1);
    until(() => series.ours.length === 1);
    // The keeper dives, but misses the ball.
    expect([series.ours, globals.goal, globals.jump >= 0]).toEqual([[true], 1, true]);
    until(() => globals.penalty === 1);
    expect(globals).toMatchObject({ state: 0, touch: 0, goal: 0, jump: -1, playerState: 0, save: -1 });
  }
});

test('if the rules decide on a save, the keeper reaches the ball', () => {
  let saves = 0;
  for (let seed = 0; seed < 12; seed++) {
    const match = opened(6, 0, `middle ${seed}`);
    const { globals, series, until, things } = match;
    shoot(match, [swing(0.3, 0, 6), swing(0.1, 1, 6), swing(0, 2, 6)]);
    until(() => globals.save >= 0);
    const { save } = globals;
    until(() => series.ours.length === 1);
    expect(series.ours).toEqual([save === 0]);
    if (save === 0) continue;
    saves++;
    const keeper = things('keeper')[0]!;
    const ball = things('ball')[0]!;
    expect(Math.abs(keeper.x - ball.x)).toBeLessThan(60);
  }
  expect(saves).toBeGreaterThan(4);
});

test('a pause stops everything in a match, and a match that is played to its end opens the next screen', () => {
  const { world, globals, screen, went, series, store } = opened();
  const act = person(screen, world, GOOD, seeded('good'));
  const step = (seconds: number) => {
    for (let i = 0; i < seconds * 60 && went.length === 0; i++) {
      act();
      screen.step(1 / 60);
    }
  };
  step(3);
  screen.back();
  const before = JSON.stringify([globals, series]);
  for (let i = 0; i < 300; i++) screen.step(1 / 60);
  expect([globals.pause, JSON.stringify([globals, series])]).toEqual([1, before]);
  screen.back();
  for (let i = 0; i < 60; i++) screen.step(1 / 60);
  expect(globals.pause).toBe(0);
  step(400);
  expect([went, globals.match]).toEqual([['groups'], 1]);
  expect(JSON.parse(store.texts.get('ninefold-cup')!)).toMatchObject({ match: 1, series: { ours: [], theirs: [] } });
});

test('a script of the page can pause a match and resume it', () => {
  const { globals, run, until, tap } = opened(0, 1);
  until(() => globals.touch === 3);
  globals.pause = 1;
  run(3);
  tap(300, 60);
  expect(globals).toMatchObject({ state: 0, jump: -1, pause: 1 });
  globals.pause = 0;
  until(() => globals.state === 1);
});

test('a player who leaves the match during a shot loses that shot', () => {
  const match = opened();
  const { world, screen, globals, run, tap, went, store } = match;
  shoot(match, [0.5, 0.5, 0.5]);
  expect(globals.touch).toBe(3);
  screen.back();
  run(0.5);
  tap(306, 256);
  run(1);
  expect(went).toEqual(['menu']);
  expect(JSON.parse(store.texts.get('ninefold-cup')!).series).toEqual({ ours: [false], theirs: [] });
  const next = game(world);
  for (let i = 0; i < 60; i++) next.step(1 / 60);
  expect(globals).toMatchObject({ pause: 0, penalty: 1 });
});

test('a match that was closed after its deciding shot ends as soon as it is opened again', () => {
  const { world, globals, run, went } = testWorld();
  globals.bestScore = 1;
  beginTournament(world);
  run.series = { ours: [true, true, true], theirs: [false, false, false] };
  const screen = game(world);
  for (let i = 0; i < 300; i++) screen.step(1 / 60);
  expect([went, globals.match, run.cup!.results[0]!.goals.length]).toEqual([['groups'], 1, 2]);
});

/** Seconds until the needle passes a place for the first time on its way back. */
function swing(place: number, stop: number, match: number): number {
  const period = [1.6, 1.5, 1.3][stop]! * (1 - 0.04 * match);
  return (1 - Math.acos(-place) / (2 * Math.PI)) * period;
}
