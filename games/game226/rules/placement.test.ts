import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { guideFor } from './guide.ts';
import { directionOf, type Spot } from './maths.ts';
import { isOverlapping } from './paths.ts';
import { dragCueBall, freeMiddle } from './placement.ts';
import { tableWith } from './table.fixture.ts';
import { setBallPositions } from './table.ts';

test('a dragged cue ball never overlaps a ball or a cushion, and stays behind the line before the break', () => {
  const random = seeded('drags');
  const rack = setBallPositions(random);
  const { balls } = tableWith(Object.fromEntries(rack.map(({ x, y }, id) => [id, [x, y] as const])));
  for (const isBreak of [true, false])
    for (let i = 0; i < 3000; i++) {
      const to = { x: (random() - 0.5) * 200_000, y: (random() - 0.5) * 120_000 };
      balls[0]!.position = dragCueBall(balls, to, isBreak);
      const { x, y } = balls[0]!.position;
      expect(isOverlapping(balls, { x, y }), `${x} ${y}`).toBe(false);
      expect(Math.abs(x) <= 66_700 && Math.abs(y) <= 32_200, `${x} ${y}`).toBe(true);
      if (isBreak) expect(x).toBeLessThan(-34_300);
    }
});

test('if a ball lies in the middle of the table, the cue ball is placed to its left', () => {
  expect(freeMiddle(tableWith({ 0: [0, 0], 4: [1000, 0] }).balls).x).toBeLessThanOrEqual(-3600);
});

test('the guide shows where both balls will roll', () => {
  const { balls, strike, roll } = tableWith({ 0: [-20000, 0], 5: [0, 2500] });
  const aim = directionOf(0);
  const { ghost, lines } = guideFor(balls, aim)!;
  expect(Math.hypot(ghost.x, ghost.y - 2500)).toBeCloseTo(4600, -2);
  const way = ([from, to]: readonly [Spot, Spot]) => Math.atan2(to.y - from.y, to.x - from.x);
  const start = balls[5]!.position;
  strike(aim.times(500));
  roll();
  expect(way(lines[1]!)).toBeCloseTo(way([start, balls[5]!.position]), 1);
  expect(way(lines[2]!)).toBeCloseTo(way(lines[1]!) - Math.PI / 2, 3);
  expect(balls[0]!.position.y).toBeLessThan(0);
  // From a pocket's mouth, the guide reaches across the whole table.
  expect(guideFor(tableWith({ 0: [-64600, 32400] }).balls, directionOf(-20))!.ghost.x).toBeCloseTo(66700, 0);
});

test('the guide ignores a ball that touches the cue ball if the shot goes away from it', () => {
  const { balls } = tableWith({ 0: [0, 0], 5: [-4590, 0], 6: [30000, 0] });
  expect(guideFor(balls, directionOf(0))!.ghost.x).toBeCloseTo(25400, -1);
  expect(guideFor(balls, directionOf(180))!.ghost).toMatchObject({ x: 0, y: 0 });
});
