import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { planThrow } from './bowler.ts';

const pin = (x: number, z = 0) => ({ x, z });
const plans = (difficulty: number, left: { x: number; z: number }[], count = 4000) => {
  const random = seeded(`${difficulty}`);
  return Array.from({ length: count }, () => planThrow(difficulty, left, { middle: 0, pinsDist: 30, random }));
};

test.each([
  [0, 0.05, 17, 0.18],
  [1, 0.2, 5, 0.045],
  [2, 0.4, 4, 0.025],
])('strength %i: sure strikes on full racks only, and errors within bounds', (difficulty, strikes, offset, side) => {
  const full = plans(difficulty, []);
  const sure = full.filter(({ isSureStrike }) => isSureStrike);
  expect(sure.length / full.length).toBeCloseTo(strikes, 1);
  expect(Math.abs(sure[0]!.target)).toBe(9);
  expect(sure[0]!.side * sure[0]!.target).toBeGreaterThan(0);
  const usual = full.filter((plan) => !plan.isSureStrike && Math.abs(plan.side) !== 0.3);
  expect(Math.max(...usual.map(({ target }) => Math.abs(target)))).toBeLessThanOrEqual(offset);
  expect(Math.max(...usual.map((plan) => Math.abs(plan.side)))).toBeLessThanOrEqual(side);
  expect(plans(difficulty, [pin(20)]).some(({ isSureStrike }) => isSureStrike)).toBe(false);
});

test('the computer aims at the middle of the largest group of pins, or at the first of equal groups', () => {
  const aim = (...left: { x: number; z: number }[]) =>
    plans(2, left, 200).reduce((all, { target }) => all + target, 0) / 200;
  expect(aim(pin(-45), pin(15), pin(45))).toBeCloseTo(30, -0.5);
  expect(aim(pin(-45), pin(45))).toBeCloseTo(-45, -0.5);
});
