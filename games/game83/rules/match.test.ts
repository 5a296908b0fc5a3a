import { expect, test } from 'vitest';
import { angleTo, distance } from '../../../kits/event-sheet/geometry/angles.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import { type Random, seeded } from '../../../platform/random.ts';
import { countGoal, type Globals, matchIsOver, newGlobals, type Pace, reset, type Side, setPace } from './globals.ts';
import { PlayedPoint, type Spectator, type Steering } from './point.ts';
import { steering } from './steering.ts';

const TICK = 1 / 60;

function begin(globals: Globals, spectator: Spectator = {}, random = seeded('point')) {
  const screen = new GameScreen('Game', 720, 1280);
  const point = new PlayedPoint(screen, globals, random, spectator);
  const layer = screen.layer('Game');
  for (const thing of [point.ball, point.player, point.cpu]) layer.add(thing);
  let wanted: Steering = {};
  screen.rule((seconds) => point.step(seconds, wanted));
  const run = (seconds: number, steer: () => Steering = () => ({})) => {
    for (let i = 0; i < seconds * 60; i++) {
      wanted = steer();
      screen.step(TICK);
    }
  };
  return { point, run };
}

/** Steers like a person, a little late and inexact: behind the puck when it comes, otherwise in front of the goal. */
function person(point: PlayedPoint, random: Random, late: number) {
  const seen = [{ x: point.ball.x, y: point.ball.y }];
  let off = 0;
  return (): Steering => {
    if (random() < 0.05) off = (random() - 0.5) * 100;
    const { x, y } = seen[Math.max(0, seen.length - late)]!;
    seen.push({ x: point.ball.x, y: point.ball.y });
    if (y <= 640) return { player: { x: 360 + off, y: 1040 } };
    return { player: { x: x + off, y: point.player.y > y ? y : y + 160 } };
  };
}

test.each([
  ['easy', 12],
  ['medium', 10],
  ['hard', 6],
] as [Pace, number][])('a match against the computer (%s) ends at 8 goals, and both sides score', (pace, late) => {
  const globals = newGlobals();
  setPace(globals, pace);
  const random = seeded(pace);
  const conceded: Side[] = [];
  while (!matchIsOver(globals)) {
    let scored: Side | undefined;
    const { point, run } = begin(globals, {
      goal: (side) => {
        scored = side;
      },
    });
    const play = person(point, random, late);
    expect(point.ball.y).toBe({ '': 640, cpu: 490, player: 787 }[globals.Goal]);
    let seconds = 0;
    for (; !scored && seconds < 300; seconds++) {
      run(1, play);
      if (scored) break;
      expect(point.ball.x).toBeGreaterThan(32);
      expect(point.ball.x).toBeLessThan(688);
      expect(point.speed === 0 || (point.speed >= 400 && point.speed <= globals.ballSpeed)).toBe(true);
    }
    expect(scored).toBeDefined();
    countGoal(globals, scored!);
    conceded.push(scored!);
  }
  expect(Math.max(globals.GoalCPU, globals.GoalPlayer)).toBe(8);
  expect(Math.min(globals.GoalCPU, globals.GoalPlayer)).toBeLessThan(8);
  // Both sides have conceded goals.
  expect(new Set(conceded).size).toBe(2);
  reset(globals);
  expect([globals.GoalCPU, globals.GoalPlayer, globals.FirstPlay, globals.Goal]).toEqual([0, 0, 1, '']);
});

test('points that begin the same way go differently, so a player who never moves can win or lose them', () => {
  const random = seeded('idle');
  const conceded = new Set<Side>();
  for (let i = 0; i < 20; i++) {
    const globals: Globals = { ...newGlobals(), Goal: 'cpu' };
    const { run } = begin(globals, { goal: (side) => conceded.add(side) }, random);
    run(20);
  }
  expect(conceded.size).toBe(2);
});

test('the puck rests until a paddle hits it, then slows down to 400 pixels a second', () => {
  const globals = { ...newGlobals(), gamePlayer: 2 };
  const hits: Side[] = [];
  const { point, run } = begin(globals, { hit: (side) => hits.push(side) });
  run(1);
  expect([point.speed, point.ball.x, point.ball.y]).toEqual([0, 360, 640]);
  run(0.6, () => ({ player: { x: 360, y: 640 } }));
  expect(hits).toEqual(['player']);
  expect(point.speed).toBeGreaterThan(800);
  expect(point.ball.y).toBeLessThan(600);
  point.flight.angle = 0;
  point.ball.place(360, 400);
  run(6);
  expect(point.speed).toBe(400);
});

test('the computer waits a second, attacks from the side of its own goal, and returns to its place', () => {
  const { point, run } = begin({ ...newGlobals(), Goal: 'cpu' });
  const { cpu, ball } = point;
  run(0.9);
  expect(distance(cpu, { x: 360, y: 256 })).toBe(0);
  run(0.3);
  expect(cpu.y).toBeGreaterThan(256);
  expect(Math.abs(angleTo(cpu, ball) - 90)).toBeLessThan(20);
  point.speed = 0;
  ball.place(360, 900);
  // The computer returns even while the paddles can't move.
  point.frozen = 1;
  run(2);
  expect(distance(cpu, { x: 360, y: 256 })).toBeLessThan(8);
});

test('for a moment after a shot the computer doesn’t see where the puck is', () => {
  const { point, run } = begin(newGlobals());
  for (let i = 0; i < 60 && point.speed === 0; i++) run(TICK, () => ({ player: { x: 360, y: 640 } }));
  const off = () => Math.abs(point.heading - angleTo(point.cpu, point.ball));
  point.ball.place(150, 500);
  point.flight.angle = 270;
  run(0.1);
  expect(off()).toBeGreaterThan(20);
  // A pause doesn't shorten that moment.
  point.frozen = 1;
  point.ball.timeScale = 0;
  run(2);
  expect(off()).toBeGreaterThan(20);
  point.frozen = 0;
  run(1.1);
  expect(Math.abs(point.heading - angleTo(point.cpu, { x: point.ball.x, y: point.ball.y - 70 }))).toBeLessThan(1);
});

test('paddles stay in their zones, and the computer’s zone is narrower', () => {
  const corner = { x: 0, y: 0 };
  const one = begin(newGlobals());
  one.run(3, () => ({ player: corner }));
  expect([one.point.player.x, one.point.player.y]).toEqual([109, 640]);
  // A finger beyond the middle line moves the paddle along the line at full speed.
  one.run(0.5, () => ({ player: { x: 628, y: 100 } }));
  expect(one.point.player.x).toBeCloseTo(409);
  one.point.chase = 1;
  one.point.ball.place(70, 300);
  one.run(2);
  expect(one.point.cpu.x).toBeGreaterThanOrEqual(180);
  const two = begin({ ...newGlobals(), gamePlayer: 2 });
  two.run(3, () => ({ cpu: corner }));
  expect(two.point.cpu.x).toBeLessThanOrEqual(109);
  expect(two.point.cpu.x).toBeGreaterThan(98);
});

test('each paddle follows the last finger on its half, and the remaining finger when that one is lifted', () => {
  const finger = (id: number, y: number, from = y): Finger => ({ id, x: 100 * id, y, from: { x: 100 * id, y: from } });
  const globals = { ...newGlobals(), gamePlayer: 2 };
  const follow = (...fingers: Finger[]) => {
    steering(fingers, globals);
    return [globals.PlayerXID, globals.Player2xID];
  };
  expect(follow(finger(1, 900), finger(2, 200), finger(3, 1000))).toEqual([3, 2]);
  expect(follow(finger(1, 900), finger(2, 200))).toEqual([1, 2]);
  // A finger that crosses the middle line still moves its own paddle along the line, and never the other paddle.
  expect(follow(finger(1, 600, 900))).toEqual([-1, -1]);
  expect(steering([finger(1, 600, 900)], globals)).toMatchObject({ player: { x: 100 }, cpu: undefined });
  expect(steering([finger(4, 100), finger(1, 900)], newGlobals()).player?.y).toBe(100);
});
