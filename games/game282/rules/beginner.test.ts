import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { playAsBeginner } from './person.fixture.ts';
import { type Level, PAGE_TUNING } from './tuning.ts';

const MATCHES = 40;

function play(level: Level) {
  const random = seeded('beginner');
  const matches = Array.from({ length: MATCHES }, () => playAsBeginner(level, random));
  return {
    won: matches.filter(({ won }) => won).length / MATCHES,
    seconds: matches.reduce((sum, { seconds }) => sum + seconds, 0) / MATCHES,
  };
}

test('a beginner wins the first level within two tries, and few win the last at once', () => {
  const { levels } = PAGE_TUNING;
  const first = play(levels[0]!);
  const last = play(levels.at(-1)!);
  // Three of four beginners within two tries.
  expect(1 - (1 - first.won) ** 2).toBeGreaterThanOrEqual(0.75);
  expect(first.seconds).toBeLessThan(100);
  expect(last.won).toBeLessThan(0.45);
  expect(last.won).toBeGreaterThan(0);
});
