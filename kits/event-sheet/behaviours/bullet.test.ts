/*
 * Flies a disc against walls and other discs in ticks of 1/60 second, and checks its direction,
 * speed and place. Angles are in degrees and y points down, so 270 is upwards. Where a solid
 * moves, its shift is recorded with `remember`, because a bounce also depends on how far the solid
 * went.
 */
import { expect, test } from 'vitest';
import { Thing } from '../scene/thing.ts';
import { Bullet } from './bullet.ts';

const TICK = 1 / 60;
const disc = (x: number, y: number, radius = 30) =>
  new Thing('disc', x, y, { width: radius * 2, height: radius * 2, outline: { radius: 0.5 } });
const wall = (x: number, y: number, width: number, height: number, angle = 0) =>
  new Thing('wall', x, y, { width, height, angle, originX: 0, originY: 0 });

test.each([
  { name: 'an upright wall', solid: wall(100, -500, 50, 1000), angle: 30, after: 150 },
  { name: 'a slanted wall', solid: wall(150, 0, 400, 400, 45), angle: 0, after: 270 },
  { name: 'a disc, straight on', solid: disc(150, 0), angle: 0, after: 180 },
])('a puck bounces off $name without losing speed', ({ solid, angle, after }) => {
  const puck = disc(0, 0);
  const flight = new Bullet(puck, { speed: 1200, angle, solids: [solid] });
  const met = [];
  // Ten ticks of 20 pixels are enough to reach each solid. `met` is cleared in every step, so it
  // is collected here, and a second hit would show up as a duplicate.
  for (let i = 0; i < 10; i++) {
    flight.step(TICK);
    met.push(...flight.met);
  }
  expect(met).toEqual([solid]);
  expect(flight.angle).toBeCloseTo(after, 0);
  expect(flight.speed).toBe(1200);
});

test('a puck at rest that gets a speed starts to the right, and a striker that hits it changes its direction', () => {
  const puck = disc(0, 0);
  const striker = disc(0, 65);
  const flight = new Bullet(puck, { solids: [striker] });
  flight.speed = 900;
  expect(flight.angle).toBe(0);
  striker.remember();
  // The discs touch at a distance of 60, so going from 65 to 55 makes them overlap. The push is
  // about 0.66 against 0.09 for the puck's own motion, which turns it to about 314 degrees.
  striker.y -= 10;
  striker.remember();
  flight.step(TICK);
  expect(flight.angle).toBeGreaterThan(290);
  expect(flight.angle).toBeLessThan(330);
});

test('a paddle that runs into a moving puck pushes it away', () => {
  const puck = disc(0, 0);
  const paddle = disc(0, 70);
  const flight = new Bullet(puck, { speed: 400, angle: 0, solids: [paddle] });
  paddle.remember();
  paddle.y -= 20;
  paddle.remember();
  flight.step(TICK);
  expect(flight.angle).toBeGreaterThan(270);
  expect(flight.angle).toBeLessThan(350);
});

test('a puck that a paddle presses against a wall slips out sideways, never through the wall', () => {
  const puck = disc(0, 10);
  const side = wall(-130, -500, 100, 1000);
  const paddle = disc(60, 0, 60);
  // The wall comes last, because a bullet caught between two solids ends up outside the last one.
  const flight = new Bullet(puck, { speed: 900, angle: 180, solids: [paddle, side] });
  for (let i = 0; i < 60; i++) {
    if (paddle.x > 40) paddle.x -= 10;
    flight.step(TICK);
    // The wall's right side is at x = -30 and the puck's radius is 30, so its centre must stay at
    // 0 or more.
    expect(puck.x).toBeGreaterThanOrEqual(-0.01);
    paddle.remember();
  }
  // The radii of 30 and 60 add up to 90, so the puck has slipped out of the paddle, give or take a
  // pixel.
  expect(Math.hypot(puck.x - paddle.x, puck.y - paddle.y)).toBeGreaterThan(89);
});
