import { expect, test } from 'vitest';
import { dealShots, type Kind } from './shot.ts';

test.each<[level: number, chance: number, kinds: Partial<Record<Kind, number>>]>([
  [0, 0.5, { touched: 2, bent: 5, high: 2, straight: 3 }],
  [0, 0.3, { touched: 2, bent: 5, high: 2, straight: 2, post: 1 }],
  [6, 0.5, { touched: 5, bent: 2, high: 2, straight: 3 }],
])('on level %i, the number of shots of each kind is right if all random numbers are %s', (level, chance, kinds) => {
  const dealt: Partial<Record<Kind, number>> = {};
  for (const { kind } of dealShots(() => chance, level)) dealt[kind] = (dealt[kind] ?? 0) + 1;
  expect(dealt).toEqual(kinds);
});
