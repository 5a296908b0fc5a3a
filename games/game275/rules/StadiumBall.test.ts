import { expect, test } from 'vitest';
import { StadiumBall } from './StadiumBall.ts';
import { createSettings, readTuning } from './settings.ts';

const HOME = { x: 395, y: 730 };
const LANDING = { x: 195, y: 455 };
const BOUNCE = { x: 185, y: 445 };

/** A ball that records the ticks in which it lands and scores. */
class Seen extends StadiumBall {
  tick = 0;
  readonly told: string[] = [];
  get places() {
    const { at, shadowAt, size, shadowSize } = this;
    return [at.x, at.y, shadowAt.x, shadowAt.y, 100 * size, 100 * shadowSize].map(Math.round);
  }
  play(ticks: number): void {
    for (let i = 0; i < ticks; i++) {
      this.tick++;
      this.update();
    }
  }
  protected override landed(): void {
    this.told.push(`down ${this.tick}`);
  }
  protected override scored(area: number): void {
    this.told.push(`area ${area} ${this.tick}`);
  }
}

function hit(step: number, s_bBounce: boolean): Seen {
  const settings = createSettings();
  readTuning(settings, { step_spd_stadium: step });
  const plan = { start: HOME, end: LANDING, bounce: BOUNCE, area: 1, value: 20 };
  return new Seen(settings, plan, { s_bBounce }, () => 0.5);
}

test.each([
  [1, true, ['down 41', 'down 62', 'area 1 62']],
  [0.5, true, ['down 81', 'down 122', 'area 1 122']],
  [2, true, ['down 21', 'down 32', 'area 1 32']],
  [1, false, ['down 41', 'area 1 41']],
] as const)('speed %d, bounce %s: the ball lands and scores in the right ticks', (step, bounces, told) => {
  const ball = hit(step, bounces);
  ball.play(200);
  expect(ball.told).toEqual(told);
});

// The positions of the ball and of its shadow on the ground, then the sizes of both in hundredths.
test.each([
  [10, [383, 529, 366, 690, 25, 12]],
  [20, [345, 416, 295, 593, 25, 12]],
  [40, [195, 455, 195, 455, 25, 12]],
  [61, [185, 445, 185, 445, 25, 12]],
])('after %d ticks, the ball and its shadow have the right places and sizes', (ticks, places) => {
  const ball = hit(1, true);
  ball.play(ticks);
  expect(ball.places).toEqual(places);
});
