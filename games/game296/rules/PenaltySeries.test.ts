import { describe, expect, test } from 'vitest';
import { Camera3D } from '../../../kits/class-per-file-studio/ball-3d/Camera3D.ts';
import { vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import { seeded } from '../../../platform/random.ts';
import { foresee } from './CScenario.ts';
import { FRAME } from './frames.ts';
import { holdAt, leadTo, reachAt } from './reach.ts';
import { TestSeries } from './test-series.fixture.ts';

/** Random numbers that always give a goal (`LUCK`) or never give one (`NONE`). */
const LUCK = () => 0;
const NONE = () => 0.999;
/** Swipes from the ball into the upper right corner, over the bar, and past the post. */
const CORNER = [285, -360] as const;
const OVER = [0, -560] as const;
const WIDE = [480, -200] as const;

test('each goal in a row brings more points and greater praise, and a miss ends the row', () => {
  const series = TestSeries.begin(LUCK);
  for (let i = 0; i < 7; i++) series.penalty(...CORNER);
  expect(series.goals.map(({ points, multiplier }) => [points, Number(multiplier.toFixed(1))])).toEqual(
    [1, 1.1, 1.2, 1.3, 1.4, 1.5, 1.6].map((multiplier) => [100, multiplier]),
  );
  expect(series.goals.map(({ praise }) => praise)).toEqual([0, 1, 2, 3, 4, 1, 1]);
  series.penalty(...OVER);
  expect([series._fMultiplier, series._iCombo]).toEqual([1, 0]);
  expect(series._fScore).toBeCloseTo(910);
});

test('a series ends after its last penalty, and later swipes do nothing until it is restarted', () => {
  const random = seeded('any kick');
  for (let round = 0; round < 4; round++) {
    const series = TestSeries.begin(random, { num_of_penalty: 5 });
    for (let i = 0; i < 5; i++) series.penalty((random() - 0.5) * 1000, -60 - random() * 560);
    expect(series.told.filter((what) => what === 'kick')).toHaveLength(5);
    expect(series.told.at(-1)).toBe(`end ${Math.floor(series._fScore)}`);
    series.swipe(...CORNER);
    series.hold(true);
    series.hold(false);
    series.play(1);
    expect([series._iGameState, series._iTurn]).toEqual([series.settings.STATE_FINISH, 5]);
    series.restartGame();
    series.penalty(...CORNER);
    expect(series._iTurn).toBe(1);
  }
});

describe('kicks', () => {
  test('a kick at any area of the goal arrives there, and the keeper saves it if no goal was drawn at random', () => {
    const { settings } = TestSeries.begin(LUCK);
    for (const [area, { xMin, xMax, zMin, zMax }] of settings.CALCULATE_PROBABILITY.entries())
      for (const x of [xMin + 0.01, xMax - 0.01])
        for (const z of [zMin + 0.01, zMax - 0.01])
          for (const y of [settings.MIN_FORCE_Y, settings.MAX_FORCE_Y]) {
            const series = TestSeries.begin(NONE);
            series._iArea = area;
            series.addImpulseToBall(vec(x, y, z));
            series.play(1);
            expect(series.told).toEqual(['kick', 'save']);
            expect(series.keeperMovement).toBe(settings.AREA_GOALS_ANIM[area]);
            expect(series.meets?.time).toBeLessThan(600);
          }
  });

  test('the gloves are at the ball when the keeper saves it', () => {
    const { settings } = TestSeries.begin(NONE);
    const { FOV, NEAR, FAR, CANVAS_WIDTH, CANVAS_HEIGHT, CAMERA_POSITION, CAMERA_TURN } = settings;
    const size = { width: CANVAS_WIDTH, height: CANVAS_HEIGHT };
    const camera = new Camera3D({
      ...size,
      fov: FOV,
      near: NEAR,
      far: FAR,
      position: CAMERA_POSITION,
      turn: CAMERA_TURN,
    });
    for (const [area, { xMin, xMax, zMin, zMax }] of settings.CALCULATE_PROBABILITY.entries())
      for (const x of [0.9 * xMin + 0.1 * xMax, 0.1 * xMin + 0.9 * xMax])
        for (const high of [0.2, 0.5, 0.8]) {
          const { time, at } = foresee(settings, vec(x, 44, zMin + high * (zMax - zMin)))!;
          const movement = settings.AREA_GOALS_ANIM[area]!;
          const ball = camera.project(at);
          const isMiddle = movement === settings.CENTER_DOWN || movement === settings.CENTER_UP;
          const dive = { movement, frame: Math.round(time / 1000 / FRAME) };
          const pose = (isMiddle && holdAt(settings, ball.y)) || dive;
          const lead = leadTo(settings, pose, ball);
          const [gloveX, gloveY] = reachAt(pose.movement, pose.frame);
          const beside = Math.abs(ball.x - gloveX - lead.x);
          const above = Math.abs(ball.y - gloveY - lead.y);
          expect([area, high, beside < 25, above < 25]).toEqual([area, high, true, true]);
        }
  });

  test.each([
    ['over the bar', OVER],
    ['past the post', WIDE],
  ] as const)('a kick %s is a miss', (_, swipe) => {
    const series = TestSeries.begin(LUCK);
    series.penalty(swipe[0], swipe[1]);
    expect(series.told).toEqual(['kick', 'miss']);
  });

  test('a ball that bounces back from the post counts as a miss after a moment', () => {
    const series = TestSeries.begin(LUCK);
    series._iArea = 9;
    series._bGoalDrawn = true;
    // Hits the middle of the post.
    series.addImpulseToBall(vec(12.1, 42, 5));
    series.play(2.5);
    expect(series.told).toEqual(['kick', 'pole', 'miss']);
    expect([series._iTurn, series._bKicked]).toEqual([1, false]);
  });

  test('when a kick will score, the keeper makes any dive except the one that would save the ball', () => {
    const random = seeded('dives');
    const right = new Set<number>();
    for (let i = 0; i < 60; i++) {
      const series = TestSeries.begin(random, {}, { MAX_PERCENT_PROBABILITY: 1 });
      series.swipe(...CORNER);
      series.play(0.6);
      right.add(series.keeperMovement);
    }
    const { LEFT, LEFT_DOWN, RIGHT_DOWN } = TestSeries.begin(random).settings;
    expect([...right].sort()).toEqual([LEFT, LEFT_DOWN, RIGHT_DOWN].sort());
  });

  test('a kick above all areas but below the bar is saved by a keeper who jumps', () => {
    const series = TestSeries.begin(LUCK);
    series.addImpulseToBall(vec(0, 46, 11.5));
    series.play(1.2);
    expect(series.told).toEqual(['kick', 'save']);
    expect(series.keeperMovement).toBe(series.settings.CENTER_UP);
  });
});

describe('swipes', () => {
  test("a tap, a tiny swipe or a release without a press doesn't kick the ball", () => {
    const series = TestSeries.begin(LUCK);
    series.onMouseDown({ x: 700, y: 300 });
    series.onPressUp();
    series.swipe(4, -30);
    series.onPressUp();
    series.play(2);
    expect(series.told).toEqual([]);
  });

  test('a swipe during the run-up changes the aim, and one that begins during the flight is the next kick', () => {
    const series = TestSeries.begin(LUCK);
    series.swipe(...CORNER);
    series.play(0.2);
    series.swipe(-CORNER[0], CORNER[1]);
    series.play(0.6);
    expect(series.told).toEqual(['kick']);
    expect(series.ball.velocity.x).toBeLessThan(0);
    series.onMouseDown({ x: 735, y: 488 });
    while (series._bKicked) series.play(0.1);
    series.onPressMove({ x: 735, y: 200 });
    series.onPressUp();
    series.play(0.6);
    expect(series.told).toEqual(['kick', 'goal', 'kick']);
  });
});
