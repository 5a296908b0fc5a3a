import { expect, test } from 'vitest';
import { bringMonsters } from './arrivals.ts';
import { MATCH_TIME, newGlobals } from './globals.ts';
import { newMatch } from './match.ts';

/** The next arrival on a level, when every draw falls so. */
function arrival(level: number, chance: number, timeLeft = MATCH_TIME) {
  const match = newMatch({ ...newGlobals(), levelToPlay: level }, () => chance);
  match.globals.timeLeft = timeLeft;
  match.nextMonster = 0;
  bringMonsters(match, 1 / 60);
  return match;
}

test.each([
  ['one alone before the goal', 0, 0.1, ['144 right']],
  ['at the left side', 0, 0.4, ['24 right']],
  ['at the right side', 0, 0.9, ['396 left']],
  [
    'a row, each 30 behind the one before',
    4,
    0.4,
    ['24', '-6', '-36', '-66', '-96', '-126', '-156'].map((x) => `${x} right`),
  ],
  ['from both sides at once', 19, 0.4, ['24 right', '426 left', '-6 right', '456 left']],
  ['never before the goal then', 7, 0.1, ['6 right', '444 left']],
])('monsters come %s', (_, level, chance, expected) => {
  const { monsters } = arrival(level, chance);
  expect(monsters.map(({ x, vx }) => `${Math.round(x)} ${vx > 0 ? 'right' : 'left'}`)).toEqual(expected);
  expect(monsters.every(({ vy }) => vy > 0)).toBe(true);
});

test('they come twice as often at the end, and none while too many are there', () => {
  expect([arrival(0, 0.5).nextMonster, arrival(0, 0.5, 0).nextMonster]).toEqual([3.5, 1.75]);
  const match = arrival(0, 0.5);
  for (let i = 0; i < 30; i++) {
    match.nextMonster = 0;
    bringMonsters(match, 1 / 60);
  }
  expect(match.monsters).toHaveLength(match.level.most);
});
