import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { BEGINNER, playAs, SKILLED } from './person.fixture.ts';

const average = (person: typeof BEGINNER) => {
  const random = seeded('clay');
  const games = Array.from({ length: 20 }, () => playAs(person, random));
  return games.reduce((sum, { hits }) => sum + hits, 0) / games.length;
};

test('a beginner shatters some targets, a quicker hand many more', () => {
  const [beginner, skilled] = [average(BEGINNER), average(SKILLED)];
  expect(beginner).toBeGreaterThan(3);
  expect(skilled).toBeGreaterThan(1.5 * beginner);
});
