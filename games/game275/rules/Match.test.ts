import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { landingOf, pointsOf } from './landing.ts';
import { createSettings, readTuning } from './settings.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';

test('a pitch without a swing gets faster and is a strike at the 28th tick', () => {
  const match = new TestMatch();
  match.play(1, () => match._bBallThrowed);
  // The throw counts as the first tick.
  match.play(26 * TICK);
  expect(match.log).toEqual([]);
  match.play(TICK);
  expect([match.log, match._iBallThrowed, match._bClick]).toEqual([['strike'], 1, false]);
});

// Each number is the tick in which the bat is over the plate.
test.each([
  ['perfect, into the stands', 23, ['down', 'area 3: 521']],
  ['early, to the far field', 22, ['down', 'down', 'area 1: 206']],
  ['late, to the near field', 24, ['down', 'down', 'area 0: 106']],
  ['too early, a strike', 18, ['strike']],
  ['too late, a strike', 26, ['strike']],
])('the moment of the swing decides where the ball goes: %s', (_, tick, told) => {
  const match = new TestMatch();
  match.swingAt(tick);
  expect(match.log).toEqual(told);
});

test("a game ends after its last pitch, hit or missed, and extra presses don't swing again", () => {
  const match = new TestMatch({ ball_to_throw: 2 });
  match.swingAt(23);
  match.play(6, () => match._bBallThrowed && !match._bStadium);
  match._strike();
  match._strike();
  match._strike();
  expect(match._bWaiting).toBe(true);
  match.play(9, () => match.isOver);
  expect([match.isOver, match.log, match._iScore]).toEqual([true, ['down', 'area 3: 521', 'strike'], 521]);
});

test('every hit lands in the right area and brings the right points', () => {
  const settings = createSettings();
  readTuning(settings, { score_area1: -40 });
  const area = (value: number, endX: number) => landingOf(settings, value, endX).area;
  expect([area(59, 195), area(60, 195), area(120, 695), area(0, 295), area(0, 495)]).toEqual([1, 0, 0, 3, 2]);
  expect([pointsOf(settings, 0, 57.5), pointsOf(settings, 1, 57.5), pointsOf(settings, 2, 7.5)]).toEqual([
    25, 211, 517,
  ]);
});

/** Plays 20 games and returns the average number of hits. Swings are `lag` ticks late and vary by `spread` ticks. */
function playAs(spread: number, lag: number) {
  const random = seeded('bat');
  const normal = () => Math.sqrt(-2 * Math.log(random() + 1e-9)) * Math.cos(2 * Math.PI * random());
  const games = Array.from({ length: 20 }, () => {
    const match = new TestMatch({}, random);
    while (!match.isOver) match.swingAt(Math.round(23 + lag + spread * normal()));
    return match.log.filter((line) => line.startsWith('area')).length;
  });
  return games.reduce((sum, hits) => sum + hits, 0) / games.length;
}

test('a beginner hits about half of the pitches, and a practised player hits most of them', () => {
  const [beginner, steady] = [playAs(2.2, 0.8), playAs(0.7, 0)];
  expect(beginner).toBeGreaterThan(4);
  expect(steady).toBeGreaterThan(beginner + 2);
});
