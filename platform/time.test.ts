/*
 * Deals frame times and step lengths by hand, so that each result can be worked out without
 * waiting for real frames. The clock gets timestamps in milliseconds, while `Tweens.advance` gets
 * seconds. Many tween checks depend on when a start value is read: `advance` lets the tweens
 * without delay read theirs before anything moves, and a delayed one reads its own once the delay
 * has passed.
 */
import { expect, test } from 'vitest';
import { handFrames } from '../tools/bed/fakes.ts';
import { FrameClock } from './clock.ts';
import { quad } from './ease.ts';
import { Tweens } from './tweens.ts';

test('a long gap between frames, a clock that is set back and a second start add no play time', () => {
  const frames = handFrames();
  const steps: number[] = [];
  const clock = new FrameClock((s) => steps.push(Math.round(s * 1000)), { frames });
  clock.start();
  clock.start();
  frames.deal(1000, 1016, 900, 916, 5000, 5016);
  expect(steps).toEqual([0, 16, 0, 16, 0, 16]);
  clock.stop();
  clock.start();
  frames.deal(9000, 9016);
  expect(steps.slice(6)).toEqual([0, 16]);
  // A device that needs 0.8 seconds for every frame still runs the game.
  frames.deal(9816, 10616, 11416, 11432);
  // The first gap of 800 ms counts as an interruption and adds nothing, but further ones in a row
  // count as 500 ms each.
  expect(steps.slice(8)).toEqual([0, 500, 500, 16]);
});

test.each([50, 60, 90, 120])('a game with fixed steps runs at the same speed on a display of %i Hz', (rate) => {
  const frames = handFrames();
  let steps = 0;
  new FrameClock(() => steps++, { frames, rate: 60 }).start();
  // Frames 0 to `rate * 2` span exactly two seconds, which hold 120 steps at 60 per second.
  // Rounding may shift one step over the end.
  for (let i = 0; i <= rate * 2; i++) frames.deal((i * 1000) / rate);
  expect(Math.abs(steps - 120)).toBeLessThanOrEqual(1);
});

test('a clock that is stopped during a step runs no further steps', () => {
  const frames = handFrames();
  let steps = 0;
  const clock: FrameClock = new FrameClock(() => void (++steps === 2 && clock.stop()), { frames, rate: 60 });
  clock.start();
  frames.deal(0, 200, 400);
  expect([steps, clock.running]).toEqual([2, false]);
});

test('a delayed tween never moves backwards because of rounding errors', () => {
  for (const delay of [0.2, 0.5, 1.8]) {
    const tweens = new Tweens();
    const thing = { opacity: 100 };
    const seen: number[] = [];
    tweens.to(thing, { opacity: 0 }, 0.3, { delay });
    for (let i = 0; i < 120; i++) {
      // Adding up 1/60 may miss the delay by a tiny amount. `advance` accepts a time up to 1e-9
      // short and treats it as 0, so the opacity starts at exactly 100.
      tweens.advance(1 / 60);
      seen.push(thing.opacity);
    }
    expect(seen).toEqual([...seen].sort((a, b) => b - a));
  }
});

test('a tween reads its start value after its delay, and a later tween of the same field replaces it', () => {
  const tweens = new Tweens();
  const thing = { x: 0, y: 0 };
  const done: string[] = [];
  tweens.to(thing, { x: 100 }, 1, { delay: 1, done: () => done.push('x') });
  thing.x = 50;
  tweens.advance(1.5);
  expect(thing.x).toBe(75);
  tweens.to(thing, { x: 0 }, 1, { ease: quad.in, done: () => done.push('back') });
  tweens.advance(0.5);
  // The new tween starts from 75 and takes the field from the old one, which has no other field
  // left and ends without calling its `done`. At half time `quad.in` gives 0.25, so x is 56.25.
  expect(thing.x).toBe(75 - 75 * 0.25);
  tweens.advance(0.5);
  expect([thing.x, done]).toEqual([0, ['back']]);
});

test('a tween reads its start value at its first step, and ignores fields whose new value is undefined', () => {
  const tweens = new Tweens();
  const needle = { angle: 0, x: 3 };
  // If the undefined x were kept, the tween would calculate with it and set x to NaN.
  const missing: { angle: number; x?: number } = { angle: 100, x: undefined };
  tweens.to(needle, missing, 1);
  needle.angle = 50;
  tweens.advance(0.5);
  expect(needle).toEqual({ angle: 75, x: 3 });
});

test('tweens can repeat, reverse, pause, end early or take 0 seconds, and a timer ticks until it is stopped', () => {
  const tweens = new Tweens();
  const thing = { x: 0 };
  let done = 0;
  const count = () => void done++;
  tweens.to(thing, { x: 10 }, 1, { repeat: 1, reflect: true, done: count });
  tweens.advance(1.5);
  // After 1.5 runs the second one is half done and goes backwards, from 10 to 5.
  expect(thing.x).toBeCloseTo(5);
  const goOn = tweens.halt();
  // `halt` holds the tweens that exist when it is called, so this later one runs, and with no
  // length it finishes inside `to`.
  tweens.to({ x: 0 }, { x: 1 }, 0, { done: count });
  expect(done).toBe(1);
  tweens.advance(5);
  expect(thing.x).toBeCloseTo(5);
  goOn();
  tweens.advance(0.5);
  // The odd number of repeats with `reflect` makes the tween end at its start value, 0.
  expect([thing.x, done]).toEqual([0, 2]);
  tweens.to(thing, { x: 7 }, 3, { done: count }).stop(true);
  expect([thing.x, done]).toEqual([7, 3]);

  const ticks: number[] = [];
  const beat = tweens.every(0.5, () => ticks.push(ticks.length));
  for (let i = 0; i < 11; i++) tweens.advance(0.1);
  beat.stop();
  tweens.advance(2);
  expect(ticks).toEqual([0, 1]);
});

test('a timer ticks at the same rate whatever the length of the frames', () => {
  for (const frame of [1 / 50, 1 / 60, 1 / 120]) {
    const tweens = new Tweens();
    let ticks = 0;
    tweens.every(0.05, () => ticks++);
    for (let t = 0; t < 60; t += frame) tweens.advance(frame);
    // 60 seconds hold 1200 beats of 0.05. The time left over after a tick must carry on: if it
    // were reset, frames of 0.02 would tick every 0.06 seconds, 1000 times.
    expect(Math.abs(ticks - 1200)).toBeLessThanOrEqual(1);
  }
});
