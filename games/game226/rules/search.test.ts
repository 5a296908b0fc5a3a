import { expect, test } from 'vitest';
import { atOnce } from '../../../platform/thinker.ts';
import { think } from './search.ts';
import { tableWith } from './table.fixture.ts';

const ask = (
  places: Record<number, readonly [number, number]>,
  target: 'SOLIDS' | '8 BALL',
  rating: number,
  seed = 1,
) => {
  const balls = Array.from({ length: 16 }, (_, id) => {
    const place = places[id];
    return place ? { x: place[0], y: place[1] } : null;
  });
  return atOnce(think({ balls, target, rating, seed }));
};

test('the strongest computer pots a straight 8-ball', () => {
  const straight = { 0: [20000, 0], 8: [45000, 17500] } as const;
  const table = tableWith(straight);
  const choice = ask(straight, '8 BALL', 5);
  expect(choice).toMatchObject({ calculated: true, bankShot: false, bestShot: 1 });
  table.strike(choice.aimVector);
  table.roll();
  expect([table.balls[8]!.active, table.balls[0]!.active]).toEqual([false, true]);
});

test('only weak computers miss their aim, and by no more than their rating allows', () => {
  const places = { 0: [20000, 0], 3: [45000, 17500], 8: [0, 0] } as const;
  const exact = (seed: number) => ask(places, 'SOLIDS', 5, seed).aimVector;
  const off = Array.from({ length: 40 }, (_, seed) => ask(places, 'SOLIDS', 1, seed).aimVector.x - exact(seed).x);
  expect(Math.min(...off)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...off)).toBeLessThan(80);
  expect(off.filter((error) => error > 0).length).toBeGreaterThan(25);
});
