import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { playAsBeginner } from './person.fixture.ts';
import { PAGE_TUNING } from './tuning.ts';

test('most beginners win the first level within two tries, and no match takes longer than 4 minutes', () => {
  const random = seeded('beginner');
  const matches = Array.from({ length: 60 }, () => playAsBeginner(PAGE_TUNING.levels[0]!, random));
  const won = matches.filter((match) => match.won).length / matches.length;
  expect(1 - (1 - won) ** 2).toBeGreaterThan(0.7);
  expect(Math.max(...matches.map(({ seconds }) => seconds))).toBeLessThan(240);
});

test('most beginners win a friendly match', () => {
  const random = seeded('beginner');
  const { num_goal_friendly: points_to_win, cpu_speed_stick_friendly: cpu_speed_sticks } = PAGE_TUNING;
  const matches = Array.from({ length: 60 }, () => playAsBeginner({ points_to_win, cpu_speed_sticks }, random, true));
  expect(matches.filter((match) => match.won).length / matches.length).toBeGreaterThan(0.55);
});

test('few beginners win the last level', () => {
  const random = seeded('beginner');
  const matches = Array.from({ length: 24 }, () => playAsBeginner(PAGE_TUNING.levels.at(-1)!, random));
  expect(matches.filter((match) => match.won).length / matches.length).toBeLessThan(0.35);
});
