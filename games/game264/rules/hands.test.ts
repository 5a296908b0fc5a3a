import { expect, test } from 'vitest';
import { RING_HEIGHT } from './court.ts';
import { touch } from './hands.ts';
import { Match } from './match.ts';

test.each([
  ['rises', -20, -200, 'block'],
  ['rises', 25, -200, 'block'],
  ['falls towards the ring', -20, 200, undefined],
  ['falls towards the ring', 25, 200, undefined],
  ['has fallen short of the ring', 35, 200, 'catch'],
])('hands touch a throw that %s, %i units below the ring at speed %i: the event is %s', (_, below, vy, expected) => {
  const match = new Match(() => 10);
  const y = RING_HEIGHT + below;
  Object.assign(match.bodies[1], { x: 400, y: y + 142, air: 0.2 });
  Object.assign(match.ball, { x: 400, y, vy, from: 0, age: 0.5, isShot: true });
  touch(match, 1);
  expect(match.happened[0]?.what).toBe(expected);
});
