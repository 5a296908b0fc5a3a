import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { createSettings, readTuning } from './settings.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';
import { PAGE_TUNING } from './tuning.ts';

const round = (value: number) => Math.round(value * 1000) / 1000;
const forceOf = (match: TestMatch) => {
  const force = match._aBall[0]!.vCurForce();
  return [force.getX(), force.getY()].map((part) => round(part) + 0);
};

test('a kick-off sends one ball in one of the four diagonal directions', () => {
  const random = seeded('kick-off');
  const quarters = new Set<string>();
  for (let i = 0; i < 40; i++) {
    const match = new TestMatch({ random });
    match.play(500);
    expect(match._aBall).toHaveLength(0);
    match.onMouseDown();
    match.onMouseDown();
    expect(match._aBall).toHaveLength(1);
    const force = match._aBall[0]!.vCurForce();
    expect(force.length()).toBeCloseTo(0.5);
    expect(Math.abs(force.getX())).toBeGreaterThan(0.22);
    expect(Math.abs(force.getY())).toBeGreaterThan(0.22);
    quarters.add(`${force.getX() > 0} ${force.getY() > 0}`);
  }
  expect(quarters.size).toBe(4);
});

test.each([
  ['the middle', 0, [0, -0.7]],
  ['the right end', 70, [-0.35, -0.606]],
  ['the left end', -70, [0.35, -0.606]],
])('%s of the lower paddle sends the ball up', (_, aside, force) => {
  const match = new TestMatch();
  const ball = match.send(560 + aside, 1245, 0, 1);
  match.collideBallWithPlayer(ball, match._aPlayersStick);
  expect(forceOf(match)).toEqual(force);
  expect(ball.getUserData()).toEqual({ color: 0 });
});

test('the upper paddle sends the ball down, and a hit on its right end sends it to the left', () => {
  const match = new TestMatch();
  match.collideBallWithPlayer(match.send(630, 155, 0, -1), match._aPlayersStick);
  expect(forceOf(match)).toEqual([-0.35, 0.606]);
});

test('each hit makes the ball faster, up to a limit, and the next kick-off resets the speed', () => {
  const match = new TestMatch({ level: 0 });
  const speeds: number[] = [];
  for (let i = 0; i < 16; i++) {
    const ball = match.send(560, 1000, 0, 1);
    match.collideBallWithPlayer(match.send(560, 1250, 0, 1), match._aPlayersStick);
    speeds.push(round(ball.vCurForce().length()));
  }
  expect(speeds.slice(0, 3)).toEqual([0.6, 0.7, 0.8]);
  expect(speeds.indexOf(2)).toBe(14);
  expect(speeds[15]).toBe(2);
  match.send(560, -10, 0, -1);
  match.play(2000);
  match.onMouseDown();
  expect(match._iProgressiveBallVelocity).toBe(0.6);
});

test('the ball bounces off the walls, and never passes through a wall or a paddle', () => {
  const match = new TestMatch();
  match.send(200, 700, -1, 0.2);
  match.play(3 * TICK);
  expect(forceOf(match)).toEqual([1, 0.2]);
  expect(match.log).toEqual(['wall']);
  match._iProgressiveBallVelocity = 4;
  match._bGoalCheck = false;
  for (let i = 0; i < 200; i++) {
    const ball = match.send(560, 1000 + i / 7, 0, 4);
    match.play(6 * TICK);
    expect(ball.getY()).toBeLessThan(1270);
  }
});

test('a paddle gains speed while it is steered, then glides to rest, and stops at its limits', () => {
  const match = new TestMatch();
  match.send(560, 700, 0, 0);
  const [one] = match._aPlayersStick;
  const places: number[] = [];
  const play = (ticks: number) => {
    for (let i = 0; i < ticks; i++) {
      match.play(TICK);
      places.push(one!.getX() - 560);
    }
  };
  match._bDOWN1 = true;
  play(8);
  expect(places).toEqual([1.5, 6, 13.5, 24, 37.5, 54, 73, 93]);
  match._bDOWN1 = false;
  play(40);
  expect(places.at(-1)).toBeCloseTo(93 + 40, 0);
  match._bDOWN1 = true;
  play(40);
  expect(one!.getX()).toBe(848);
  match._bDOWN1 = false;
  match._bUP1 = true;
  play(1);
  expect(one!.getX()).toBe(846.5);
});

test('a pointer at least 15 px away steers the paddle, and keys only steer without a pointer', () => {
  const match = new TestMatch({ level: 0 });
  match.send(560, 700, 0, 0);
  const [one] = match._aPlayersStick;
  match._bDOWN1 = true;
  match._iXGlobalMouse = 546;
  match.play(2 * TICK);
  expect(one!.getX()).toBe(560);
  match._iXGlobalMouse = 545;
  match.play(TICK);
  expect(one!.getX()).toBe(558.5);
  match._iXGlobalMouse = null;
  match.play(5 * TICK);
  expect(one!.getX()).toBeGreaterThan(560);
});

test('after a goal there is a pause and the next kick-off, and the fifth goal wins', () => {
  const match = new TestMatch();
  for (const y of [-1, 1401, -1, -1, -1]) {
    match.send(560, y, 0, 0);
    match.play(TICK);
    match.play(1400);
    expect(match._bBallSpin).toBe(false);
    match.play(200);
  }
  expect(match.log).toEqual([
    ...[
      'goal 0 1',
      'awaited',
      'goal 1 1',
      'awaited',
      'goal 0 2',
      'awaited',
      'goal 0 3',
      'awaited',
      'goal 0 4',
      'awaited',
    ],
  ]);
  match.send(560, -1, 0, 0);
  match.play(3000);
  expect(match.log.slice(-2)).toEqual(['goal 0 5', 'won 0 450']);
  expect([match._bPaused, match._bBallSpin]).toEqual([true, false]);
});

test('after a goal the second ball stays in play, but not after the winning goal', () => {
  const match = new TestMatch({ tuning: { points_to_win: 2 }, boosted: true });
  const ball = match.send(560, 700, 0, 0.5);
  match.lay(match.rules.DOUBLE_BALLS, 560, 700);
  match.play(TICK);
  expect(match._aBall.map((one) => one._iID)).toEqual(['ball_0', 'ball_1']);
  expect(match._aBall[1]!.getUserData()).toBeNull();
  ball.vPos().set(560, -50);
  match.play(TICK);
  expect([match._aBall.length, match._bInputUpdate]).toEqual([1, true]);
  match.onMouseDown();
  match._aBall.push(ball);
  match._aBall[0]!.vPos().set(300, 1500);
  match.play(TICK);
  // Both balls are behind a goal line. The newer ball is checked first, so its goal wins the match.
  expect(match.log.slice(-2)).toEqual(['goal 0 2', 'won 0 200']);
});

test('the computer follows the ball nearest to its goal, and stops when its paddle has reached the ball', () => {
  const match = new TestMatch({ level: 2, boosted: true });
  match.send(300, 900, 0, 0);
  match.lay(match.rules.DOUBLE_BALLS, 300, 900);
  match.play(TICK);
  match._aBall[1]!.vPos().set(800, 400);
  match.play(2000);
  const two = match._aPlayersStick[1]!;
  expect(Math.abs(two.getX() - 800)).toBeLessThan(50);
  const x = two.getX();
  match.play(1000);
  expect(two.getX()).toBeCloseTo(x, 0);
});

test.each([
  { level: 0, random: 0.1, moves: false },
  { level: 0, random: 0.3, moves: true },
  { level: 2, random: 0, moves: true },
])('only an easy computer misjudges one ball in five (level $level, random $random)', ({ level, random, moves }) => {
  const match = new TestMatch({ level, random: () => random });
  const paddle = match._aPlayersStick[1]!;
  const from = paddle.getX();
  match.send(from + 90, 500, 0, -0.5);
  match.play(300);
  expect(paddle.getX() > from).toBe(moves);
});

test("the page can't ask for more than 20 goals", () => {
  const settings = createSettings();
  for (const [asked, given] of [
    [25, 20],
    [20, 20],
    [3, 3],
    [undefined, PAGE_TUNING.points_to_win],
  ] as const) {
    readTuning(settings, asked ? { points_to_win: asked } : {});
    expect(settings.POINTS_TO_WIN).toBe(given);
  }
});
