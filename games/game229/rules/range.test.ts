/*
 * Checks the movement of targets, the wind, the challenge and the table of levels against each
 * other. `run` plays a target's movement without drawing and reports how far it went, which is
 * then compared with fixed limits and with the rail from `trackOf`. The tests with chance use a
 * seeded generator, so they see the same numbers every time.
 */
import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { challengeTarget } from './challenge.ts';
import { aLevelData, LEVELS, type PatternId } from './levels.ts';
import { type Drive, moveTarget, type TargetPlace, trackOf } from './range.ts';
import { Steps } from './steps.ts';
import { drawWind } from './wind.ts';

/**
 * A function rather than a constant, because `moveTarget` changes the object that it gets.
 */
const still = (): TargetPlace => ({ moveIncX: 0, moveIncY: 0, moveState: 0, circleAngle: 0, targRot: 0 });

/** Moves a target for some seconds, and returns the range of its positions. */
function run(id: PatternId, moveDist: number, seconds: number, frameRate = 60) {
  const place = still();
  // Starts at the full speed of 20 units per second. Swinging targets change `moveSpeed`, so each
  // run needs its own object.
  const drive: Drive = { moveSpeed: 20, moveSpeedTarg: 20 };
  const steps = new Steps();
  const been: [number, number][] = [];
  for (let frame = 0; frame < seconds * frameRate; frame++) {
    // The target moves by the `step` that `Steps` hands over, not by the length of the frame.
    steps.advance(1 / frameRate, (step) => moveTarget(place, { id, moveDist, windMin: 0, windMax: 0 }, drive, step));
    been.push([place.moveIncX, place.moveIncY]);
  }
  const range = (axis: 0 | 1) => [Math.min(...been.map((at) => at[axis])), Math.max(...been.map((at) => at[axis]))];
  return { place, x: range(0), y: range(1) };
}

/** Targets overshoot their track by 2 units where they turn. */
const near = (value: number) => expect.closeTo(value, -0.7);

// Columns: pattern, `moveDist`, then the lowest and highest x and y. For 0.3 the way is 120 units,
// so x reaches 60 to each side, and triangles and squares rise to 0.8 * 120 = 96.
test.each<[PatternId, number, number[], number[]]>([
  ['static', 0, [0, 0], [0, 0]],
  ['horiz', 0.3, [-60, 60], [0, 0]],
  ['vert', 0.2, [0, 0], [0, 80]],
  ['diag0', 0.2, [0, 80], [0, 80]],
  ['diag1', 0.2, [-80, 0], [0, 80]],
  ['circle0', 0.3, [-60, 60], [0, 120]],
  ['circle1', 0.3, [-60, 60], [0, 120]],
  ['triangle0', 0.3, [-60, 60], [0, 96]],
  ['triangle1', 0.3, [-60, 60], [0, 96]],
  ['square', 0.3, [-60, 60], [0, 96]],
])('a target stays on its track: %s', (id, moveDist, x, y) => {
  // Long enough for several rounds: the longest track, the square, measures 432 units, and 90
  // seconds cover about 1800.
  const been = run(id, moveDist, 90);
  // With a precision of -0.7, `closeTo` accepts a difference below about 2.5 units, which leaves
  // room for the overshoot.
  expect(been.x).toEqual(x.map(near));
  expect(been.y).toEqual(y.map(near));
  // The drawn rail must match the target's movement. Left and up are positive for the target, but negative for the
  // rail.
  const track = trackOf({ id, moveDist, windMin: 0, windMax: 0 });
  if (track && 'points' in track) {
    const xs = track.points.map(([across]) => -across);
    const ys = track.points.map(([, down]) => -down);
    expect([Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]).toEqual([...x, ...y].map(near));
  } else expect(track).toEqual(id === 'static' ? null : { circle: 60 });
});

test('a target moves equally fast at 30, 60 and 120 frames per second', () => {
  const [at30, at60, at120] = [30, 60, 120].map((rate) => run('horiz', 0.3, 40, rate).place);
  // The comparison is exact, without a tolerance, so even a small rounding difference between the
  // frame rates fails the test.
  expect(at120).toEqual(at60);
  expect(at30).toEqual(at60);
});

test('the wind blows roughly from the side, and its strength is within the limits of the level', () => {
  const random = seeded('wind');
  const winds = Array.from(
    { length: 400 },
    () => drawWind({ id: 'static', moveDist: 0, windMin: 0.75, windMax: 1.25 }, random)!,
  );
  for (const { windDir, windPower } of winds) {
    // A sine of at most 0.5 keeps the wind within 30 degrees of the horizontal, to either side.
    expect(Math.abs(Math.sin(windDir))).toBeLessThanOrEqual(0.5);
    expect(windPower).toBeGreaterThanOrEqual(0.75);
    expect(windPower).toBeLessThanOrEqual(1.26);
  }
  // Makes sure that both directions occur, with over 150 of the 400 winds blowing backwards.
  expect(winds.filter(({ windDir }) => windDir > Math.PI / 2).length).toBeGreaterThan(150);
  expect(drawWind({ id: 'static', moveDist: 0, windMin: 0, windMax: 0 }, random)).toBeNull();
});

test("a challenge run begins with a near balloon that doesn't move, and then gets harder", () => {
  const random = seeded('run');
  const many = (shots: number) => Array.from({ length: 300 }, () => challengeTarget(shots, random));
  for (const { type, targPosId, balloon, rot } of many(0))
    expect([type.id, type.windMax, targPosId, balloon.hyp, rot]).toEqual(['static', 0, 0, 0, 0]);
  // After two shots `far` is at most 2, and 2 / 3 rounds down to 0.
  expect(many(2).every(({ targPosId }) => targPosId === 0)).toBe(true);
  // After ten shots `far` can reach 10, so all four distances from 0 to 3 turn up.
  expect(new Set(many(10).map(({ targPosId }) => targPosId)).size).toBe(4);
  // After 200 shots the wind's range has stopped growing: 0.5 plus a random part below 2.
  const winds = many(200).map(({ type }) => type.windMin);
  expect(Math.min(...winds)).toBeGreaterThanOrEqual(0.5);
  expect(Math.max(...winds)).toBeLessThan(2.5);
  // 1 - 200 / 100 would be -1, so the lower limit of 0.75 applies.
  expect(many(200)[0]!.balloon.scale).toBe(0.75);
});

test('every fifth level has balloons, and three stars need a balloon with every arrow', () => {
  const withBalloons = aLevelData.slice(0, LEVELS).filter(({ misc }) => misc.id);
  // The levels use each layout once, in the order of the table.
  expect(withBalloons.map(({ misc }) => misc.num)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
  for (const { aScoreTargs, quiver } of withBalloons) expect(aScoreTargs[2]).toBe(quiver);
});
