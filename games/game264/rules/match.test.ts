import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { fallsAt } from './ball.ts';
import { atRest, type Input } from './body.ts';
import { Computer } from './computer.ts';
import { goalOf, RING_HALF, RING_HEIGHT, type Side } from './court.ts';
import { type Event, Match } from './match.ts';
import { PEOPLE, Person } from './person.fixture.ts';
import { BEST } from './throw.ts';

const still = atRest();

/** Starts a match in which a side has the ball at this distance from the ring, and its opponent is far away. */
function withBall(distance: number, side: Side = 0): Match {
  const match = new Match(() => 10);
  while (match.phase !== 'play') match.step([still, still]);
  const ring = goalOf(side);
  match.bodies[side].x = ring - Math.sign(ring - 400) * distance;
  match.bodies[1 - side]!.x = 800 - ring;
  match.take(side);
  return match;
}

/** Jumps, and throws this many seconds later. Returns all events until a side has the ball again. */
function shoot(match: Match, after: number, side: Side = 0): Event[] {
  const events: Event[] = [];
  const press = (input: Partial<Input>) => {
    const inputs: [Input, Input] = [still, still];
    inputs[side] = { ...still, ...input };
    match.step(inputs);
    events.push(...match.happened.map(({ what }) => what));
  };
  press({ jump: true });
  while (match.bodies[side].air < after) press({});
  press({ throw: true });
  for (let i = 0; i < 240 && match.phase === 'play' && match.holder < 0; i++) press({});
  return events;
}

test('a throw at the top of a jump falls in, an early one flies too far, and a late one falls short', () => {
  for (const side of [0, 1] as const)
    for (const distance of [120, 220, 300]) {
      const match = withBall(distance, side);
      expect(shoot(match, BEST, side)).toContain('perfect');
      expect(match.points[side], `${side} from ${distance}`).toBe(2);
    }
  const landsAt = (after: number) => {
    const match = withBall(300);
    match.step([{ ...still, jump: true }, still]);
    while (match.bodies[0].air < after) match.step([still, still]);
    match.step([{ ...still, throw: true }, still]);
    return fallsAt(match.ball, RING_HEIGHT);
  };
  expect(landsAt(BEST - 0.1)).toBeGreaterThan(goalOf(0) + RING_HALF);
  expect(landsAt(BEST + 0.14)).toBeLessThan(goalOf(0) - RING_HALF);
});

test('a throw from the own half gives three points, but no more than the match still needs', () => {
  const match = withBall(340);
  shoot(match, BEST);
  expect(match.points).toEqual([3, 0]);
  match.points[0] = 9;
  while (match.holder !== 1) match.step([still, still]);
  const last = withBall(220);
  last.points = [9, 0];
  shoot(last, BEST);
  expect([last.points, last.phase]).toEqual([[10, 0], 'over']);
});

test('a match in which one side starts with the ball begins with the same whistle as any other match', () => {
  const begins = (holder?: Side) => {
    const match = new Match(() => 10);
    if (holder !== undefined) match.begin(holder);
    while (match.phase !== 'play') match.step([still, still]);
    return [match.time, match.happened.map(({ what }) => what).join()];
  };
  expect(begins(1)).toEqual(begins());
});

test('a side that keeps the ball too long loses it', () => {
  const match = withBall(400);
  while (match.holder === 0) match.step([still, still]);
  expect(match.holder).toBe(1);
  expect(match.happened.map(({ what }) => what)).toContain('clock');
});

test('a defender blocks the way, unless one of the two players is in the air', () => {
  const race = (jumps: boolean) => {
    const match = withBall(400);
    match.bodies[1].x = match.bodies[0].x + 60;
    const right = { ...still, right: true };
    for (let i = 0; i < 60; i++) match.step([right, { ...still, jump: jumps && i === 0 }]);
    return match.bodies[0].x > match.bodies[1].x;
  };
  expect([race(false), race(true)]).toEqual([false, true]);
});

test('most players win the first matches, and few players win the last match', () => {
  const won = (who: keyof typeof PEOPLE, level: number) => {
    const matches = 24;
    let count = 0;
    for (let i = 0; i < matches; i++) {
      const random = seeded(`${who} ${level} ${i}`);
      const match = new Match(() => 10);
      const person = new Person(0, PEOPLE[who], random);
      const computer = new Computer(1, level, random);
      while (match.phase !== 'over') match.step([person.think(match), computer.think(match)]);
      expect(match.time).toBeLessThan(240);
      if (match.points[0] > match.points[1]) count++;
    }
    return count / matches;
  };
  expect(won('beginner', 20)).toBeGreaterThan(0.75);
  expect(won('beginner', 50)).toBeGreaterThan(0.5);
  expect(won('ordinary', 95)).toBeLessThan(0.45);
  expect(won('good', 95)).toBeGreaterThan(0.25);
});
