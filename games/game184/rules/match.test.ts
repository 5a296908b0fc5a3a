import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import { RIVALS, type Skill, Thumb } from './computer.ts';
import { newGlobals } from './globals.ts';
import { Ladder } from './ladder.ts';
import { advance, type Match, newMatch } from './match.ts';
import { SharedScore } from './shared-score.ts';
import { TUNE } from './tune.ts';

const BEGINNER: Skill = { late: 0.2, timing: 0.08, aim: 7, ahead: 0.2, sense: 0, rest: 0.6 };
const GOOD: Skill = { late: 0.15, timing: 0.03, aim: 3, ahead: 1, sense: 1, rest: 0.1 };
const LONGEST = 600 * 60;
/** Matches per comparison. Their goals show who is stronger. */
const MATCHES = 4;

type Button = (match: Match) => () => boolean;
const minded =
  (number: number, skill: Skill): Button =>
  (match) => {
    const thumb = new Thumb(match, number, skill);
    return () => thumb.press();
  };
const drums: Button = () => {
  let step = 0;
  return () => step++ % 24 < 12;
};

/** Returns the first side's share of all goals. Fails if a match doesn't end. */
function share(buttons: readonly Button[], kind = 0): number {
  const goals = [0, 0];
  for (let i = 0; i < MATCHES; i++) {
    const match = newMatch(seeded(`match${i}`), newGlobals(), buttons.length, kind);
    const press = buttons.map((button) => button(match));
    for (let step = 0; match.phase !== 'over'; step++) {
      if (step > LONGEST) expect.fail(`match ${i} has no end`);
      advance(
        match,
        press.map((one) => one()),
      );
    }
    expect(Math.max(...match.score)).toBe(TUNE.goals);
    match.score.forEach((score, side) => {
      goals[side]! += score;
    });
  }
  return goals[0]! / (goals[0]! + goals[1]!);
}

test('each rival is harder than the one before, and pressing in a fixed rhythm hardly scores', () => {
  const against = (skill: Skill, rival: number) => share([minded(1, skill), minded(2, RIVALS[rival]!)]);
  const [first, third, last] = [0, 2, 4].map((rival) => against(BEGINNER, rival)) as [number, number, number];
  expect(first).toBeGreaterThan(0.54);
  expect(last).toBeLessThan(0.3);
  expect(first > third && third > last).toBe(true);
  const good = against(GOOD, 4);
  expect(good).toBeGreaterThan(0.2);
  expect(good).toBeLessThan(0.55);
  expect(share([drums, minded(2, RIVALS[0]!)])).toBeLessThan(0.15);
});

test('matches with four players, and matches with the small fast ball, also end', () => {
  const four = [1, 2, 3, 4].map((number) => minded(number, RIVALS[2]!));
  expect(share(four)).toBeGreaterThan(0.3);
  expect(share([minded(1, GOOD), minded(2, RIVALS[0]!)], 10)).toBeGreaterThan(0.6);
});

test('a speed that the page changes takes effect at once', () => {
  const speeds = newGlobals();
  const match = newMatch(() => 0, speeds);
  for (let i = 0; i < 160; i++) advance(match, []);
  const { angle } = match.players[0]!;
  speeds.speed_rotate = 0;
  for (let i = 0; i < 30; i++) advance(match, []);
  expect(match.players[0]!.angle).toBe(angle);
});

test('when the page restarts a match, the score is kept, unless it has decided the match', () => {
  const globals = Object.assign(newGlobals(), { blue_score: 3, red_score: 1 });
  const begin = () =>
    new SharedScore(
      newMatch(() => 0, globals),
      globals,
    );
  begin();
  expect([globals.blue_score, globals.red_score, globals.Goal]).toEqual([3, 1, -1]);
  globals.blue_score = TUNE.goals;
  begin();
  expect([globals.blue_score, globals.red_score]).toEqual([0, 0]);
});

test('after each defeat the rival plays one level weaker, until the player wins', () => {
  const ladder = new Ladder(testStore());
  ladder.won();
  ladder.won();
  const late = () => RIVALS.indexOf(ladder.skill());
  const seen = [late()];
  for (let i = 0; i < 3; i++) {
    ladder.lost();
    seen.push(late());
  }
  ladder.won();
  expect([...seen, late()]).toEqual([2, 1, 0, 0, 3]);
});

test('progress in two windows is combined, and neither window resets the other', () => {
  const store = testStore();
  const [one, two] = [new Ladder(store), new Ladder(store)];
  for (let i = 0; i < 3; i++) one.won();
  two.won();
  expect([two.rival, two.wins]).toEqual([3, 4]);
  expect(new Ladder(store)).toMatchObject({ rival: 3, wins: 4 });
});
