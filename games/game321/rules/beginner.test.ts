import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { BEGINNER, playAs, SKILLED } from './person.fixture.ts';

const average = (person: typeof BEGINNER) => {
  const random = seeded('clay');
  const games = Array.from({ length: 20 }, () => playAs(person, random));
  return games.reduce((sum, { hits }) => sum + hits, 0) / games.length;
};

test('a beginner hits a third of the targets, and a skilled player hits more than half of them', () => {
  const [beginner, skilled] = [average(BEGINNER), average(SKILLED)];
  expect(beginner).toBeGreaterThan(8);
  expect(skilled).toBeGreaterThan(14);
});
