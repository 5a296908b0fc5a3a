import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { keepStored, noScores, storedLevel, storedScores } from './progress.ts';
import { TestMatch } from './test-match.fixture.ts';

/** Moves the gloves far away, so that they save nothing. */
const untouched = (match: TestMatch) => match.reach(0, 90);

test.each([
  [30, false],
  [60, false],
  [60, true],
])('at %i ticks per second (on a phone: %s), each of the ten matches ends after its last shot', (rate, mobile) => {
  for (let level = 0; level < 10; level++) {
    const match = new TestMatch({ level, rate, mobile, random: seeded(`untouched ${level}`) });
    untouched(match);
    match.play(120, () => match.isOver);
    const most = match.rules.MATCH_LAUNCH[level];
    expect([match.isOver, match._iLaunch, match._iGoalOpponent, match._iBallSaved]).toEqual([true, most, most, 0]);
    expect(match.log.slice(-3)).toEqual([`lost 0 ${match.rules.BALL_TO_SAVED[level]}`, 'goal 1', `end_level ${level}`]);
  }
});

test("the speed and the height of a shot don't depend on the number of ticks per second", () => {
  const arrivals = [30, 60].map((rate) => {
    const match = new TestMatch({ level: 4, rate, random: seeded('same') });
    untouched(match);
    match.play(9, () => match._bLaunched);
    let seconds = 0;
    for (; match.ball.y > 40; seconds += match.rules.FPS_TIME) match.play(match.rules.FPS_TIME);
    return { seconds, ...match.ball };
  });
  expect(Math.abs(arrivals[0]!.seconds - arrivals[1]!.seconds)).toBeLessThan(0.04);
  expect(Math.abs(arrivals[0]!.z - arrivals[1]!.z)).toBeLessThan(0.6);
});

test.each([
  ['in the centre', 0, 0, true],
  ['just inside the limits', 0.69, -0.59, true],
  ['at the limit sideways', 0.7, 0, false],
  ['at the limit upwards', 0, 0.6, false],
])('the gloves catch a ball near their centre and only block other balls: %s', (_, x, z, isPerfect) => {
  const match = new TestMatch();
  match.keeperSave({ x, y: 0.5, z });
  expect([match._bKeeperSave, match._bPerfectSaved, match._iPerfectBallSaved]).toEqual([true, isPerfect, +isPerfect]);
  expect(match._fTimeReset).toBe(isPerfect ? 3 : 2);
});

test('a caught ball moves with the gloves for a second, then drops and counts as a save', () => {
  const match = new TestMatch();
  match.reach(4, -3);
  match.shootAt(4, -3);
  match.play(0.2);
  expect(match.log).toContain('gloves perfect');
  for (const x of [6, -9]) {
    match.reach(x, 0);
    match.play(0.1);
    expect(match.ball).toEqual({ x, y: 36.7, z: 0 });
  }
  match.play(1);
  expect(match.log).toContain('gloves normal');
  expect(match.ball.z).toBeLessThan(-1);
  match.count();
  expect([match._iBallSaved, match._iGoalOpponent]).toEqual([1, 0]);
});

test('a goal after a save of the same shot counts as a goal, and the save gets no praise', () => {
  const match = new TestMatch();
  match.keeperSave({ x: 1, y: 0.5, z: 0 });
  match.goal();
  match.goal();
  match.keeperSave({ x: 0, y: 0.5, z: 0 });
  match.count();
  expect([match._iBallSaved, match._iGoalOpponent, match._iPerfectBallSaved]).toEqual([0, 1, 0]);
  expect(match.log.filter((line) => line.startsWith('text'))).toEqual(['text GOAL! 80 false']);
});

test("a shot that misses the goal is repeated and doesn't count", () => {
  const match = new TestMatch();
  match.shootAt(30, 0);
  match.play(3.1);
  expect([match._iLaunch, match._bLaunched, match.ball.y]).toEqual([0, false, 125]);
  match.play(9, () => match._bLaunched);
  expect(match._bLaunched).toBe(true);
});

test('the praise gets stronger with each save, and a goal resets it', () => {
  const match = new TestMatch({ level: 2, random: () => 0.6 });
  const saves = (count: number) => {
    for (let i = 0; i < count; i++) match.save();
    return match.log.splice(0).filter((line) => line.startsWith('text'));
  };
  const [good, great, excellent] = ['text GOOD! 80 false', 'text GREAT! 100 false', 'text EXCELLENT!!! 130 true'];
  expect(saves(5)).toEqual([good, great, excellent, excellent, excellent]);
  match.concede();
  match.restartLevel();
  expect(saves(1)).toEqual(['text GOAL! 80 false', good]);
});

test('a win stores the best score, unlocks the next match and leads to it', () => {
  const progress = { s_iLastLevel: 4, s_aScores: [15, 20, 5, 40, 0, 0, 0, 0, 0, 0] };
  const match = new TestMatch({ level: 3, progress });
  expect(match._iScore).toBe(40);
  for (const isPerfect of [true, false, false]) match.save(isPerfect);
  for (let i = 0; i < 2; i++) match.concede();
  const score = { score: 40, ball_saved: 15, ball_saved_perfect: 10, opponent_goal: -10, new_score: 55 };
  expect(match.log.slice(-4)).toEqual(['stored', `won 3 1 3 ${JSON.stringify(score)} false`, 'win 1', 'end_level 3']);
  expect(progress).toEqual({ s_iLastLevel: 5, s_aScores: [15, 20, 5, 40, 0, 0, 0, 0, 0, 0] });

  match.pause(true);
  match.pause(false);
  expect(match.isOver).toBe(true);
  match.onContinue();
  expect([match._iLevel, match._iScore, match._iLaunch, match._iGameState]).toEqual([4, 55, 0, 1]);
  expect(match.log).toContain('start_level 4');
  for (let i = 0; i < 5; i++) match.save();
  expect(progress).toEqual({ s_iLastLevel: 6, s_aScores: [15, 20, 5, 40, 25, 0, 0, 0, 0, 0] });
});

test('a pause stops the run-up, the ball and all timers', () => {
  const match = new TestMatch();
  untouched(match);
  match.play(1.7);
  const before = match.ball;
  match.pause(true);
  match.play(5);
  match.addImpulseToBall();
  expect(match.ball).toEqual(before);
  match.pause(false);
  match.play(0.1);
  expect(match.ball.y).toBeLessThan(before.y);
});

test('damaged progress unlocks only the first match, and valid scores in it are kept', () => {
  const levels = ['3', '11', '0', '12', '2.5', 'x', ''].map((text) => storedLevel(text));
  expect(levels).toEqual([3, 11, 1, 11, 1, 1, 1]);
  const scores = [5, 0, 0, 0, 0, 0, 0, 0, 0, 15];
  expect(storedScores(JSON.stringify(scores))).toEqual(scores);
  for (const text of [null, '', '{', '{"length":10}']) expect(storedScores(text)).toEqual(noScores());
  expect(storedScores('[15,"x",5]')).toEqual([15, 0, 5, 0, 0, 0, 0, 0, 0, 0]);
});

test('higher values that another window has stored are kept', () => {
  const progress = { s_iLastLevel: 3, s_aScores: [15, 20, 0] };
  keepStored(progress, '4', '[10,25,5]');
  expect(progress).toEqual({ s_iLastLevel: 4, s_aScores: [15, 25, 5] });
  keepStored(progress, null, null);
  keepStored(progress, '2', 'x');
  expect(progress).toEqual({ s_iLastLevel: 4, s_aScores: [15, 25, 5] });
});
