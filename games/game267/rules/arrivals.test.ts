import { expect, test } from 'vitest';
import { bringMonsters } from './arrivals.ts';
import { MATCH_TIME, newGlobals } from './globals.ts';
import { newMatch } from './match.ts';

/** Lets the next monsters arrive on a level. Every random number is `chance`. */
function arrival(level: number, chance: number, timeLeft = MATCH_TIME) {
  const match = newMatch({ ...newGlobals(), levelToPlay: level }, () => chance);
  match.globals.timeLeft = timeLeft;
  match.nextMonster = 0;
  bringMonsters(match, 1 / 60);
  return match;
}

test.each([
  ['alone in front of the goal', 0, 0.1, ['144 right']],
  ['on the left side', 0, 0.4, ['24 right']],
  ['on the right side', 0, 0.9, ['396 left']],
  [
    'in a row, each 30 units behind the last',
    4,
    0.4,
    ['24', '-6', '-36', '-66', '-96', '-126', '-156'].map((x) => `${x} right`),
  ],
  ['from both sides at once', 19, 0.4, ['24 right', '426 left', '-6 right', '456 left']],
  ['never in front of the goal on a level where they come from both sides', 7, 0.1, ['6 right', '444 left']],
])('monsters arrive %s', (_, level, chance, expected) => {
  const { monsters } = arrival(level, chance);
  expect(monsters.map(({ x, vx }) => `${Math.round(x)} ${vx > 0 ? 'right' : 'left'}`)).toEqual(expected);
  expect(monsters.every(({ vy }) => vy > 0)).toBe(true);
});

test('monsters arrive twice as often at the end, and none arrives while too many are there', () => {
  expect([arrival(0, 0.5).nextMonster, arrival(0, 0.5, 0).nextMonster]).toEqual([3.5, 1.75]);
  const match = arrival(0, 0.5);
  for (let i = 0; i < 30; i++) {
    match.nextMonster = 0;
    bringMonsters(match, 1 / 60);
  }
  expect(match.monsters).toHaveLength(match.level.most);
});
