import { expect, test } from 'vitest';
import {
  base62decodeInt,
  base62encodeInt,
  direktAusZahlensafe,
  leseZahlensafe,
  schreibeZahlensafe,
  zahlensafe_dazu,
} from './number-safe.ts';

test('whole numbers are written and read in base 62, and everything else is refused', () => {
  for (const [n, text] of [
    [0, '0'],
    [61, 'Z'],
    [62, '10'],
    [10000, '2Bi'],
    [910000, '3OJq'],
  ] as const) {
    expect(base62encodeInt(n)).toBe(text);
    expect(base62decodeInt(text)).toBe(n);
  }
  expect([2.5, -1, Number.NaN, '5'].map(base62encodeInt)).toEqual(['', '', '', '']);
  expect(['', ' 1', 'a_b', '-1'].map(base62decodeInt)).toEqual([-1, -1, -1, -1]);
});

test('stored numbers keep four decimal places', () => {
  const kept = (value: number) => {
    schreibeZahlensafe(5, value);
    return leseZahlensafe(5);
  };
  expect([91, 1 / 3, -0.00005, -0.0001].map(kept)).toEqual([91, 0.3333, 0, -0.0001]);
  kept(2);
  zahlensafe_dazu(5, 1);
  expect(direktAusZahlensafe(5)).toBe(base62encodeInt(30000));
});
