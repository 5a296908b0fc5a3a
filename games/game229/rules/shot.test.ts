import { expect, test } from 'vitest';
import { aBalloonData, balloonPlace, balloonsOf, pops } from './balloons.ts';
import type { FaceStyle } from './levels.ts';
import { aTargData } from './range.ts';
import { aimTargetRadius, hitPoint, hitTargetRadius, ringScore, shotRecord } from './shot.ts';

const at = (x: number, y = 0) => ({ x: x / hitTargetRadius, y: y / hitTargetRadius });
const calm = { windDir: 0, windPower: 0 };

test.each<[string, { x: number; y: number }, FaceStyle, number, number]>([
  ['the middle', at(0), 0, 0, 10],
  ['just inside ring 10', at(11.99), 0, 0, 10],
  ['just outside ring 10', at(12.001), 0, 0, 9],
  ['the outermost ring', at(0, -119.9), 0, 0, 1],
  ['the straw around the rings', at(120.1), 0, 0, 0],
  ['far beside the face', at(900), 0, 0, 0],
  ['a large cover on the right', at(60), 1, 0, 0],
  ['opposite a large cover', at(-60), 1, 0, 5],
  ['a large cover that has turned to the left', at(-60), 1, Math.PI, 0],
  ['between two large covers', at(0, 14), 2, 0, 9],
  ['a small cover on the left', at(-63), 4, 0, 0],
  ['a small cover that has turned to the top', at(0, -63), 4, Math.PI / 2, 0],
  ['ring 10, which no cover reaches', at(11), 6, 1, 10],
])('points of an arrow: %s', (_, hit, style, turn, points) => {
  expect(ringScore(hit, style, turn)).toBe(points);
});

test('an arrow flies where the sight points, lower over a long distance, and sideways in the wind', () => {
  for (const slot of aTargData) {
    const scale = slot.scale * 1.3;
    const aim = { x: 400 + 0.5 * aimTargetRadius * scale, y: 200 };
    const hit = hitPoint(aim, { x: 400, y: 200 }, scale, slot, calm);
    expect(hit).toEqual({ x: expect.closeTo(0.5), y: expect.closeTo(0.0005 * slot.dist) });
    // Even at the longest distance a perfect aim scores ten points.
    expect(ringScore({ ...hit, x: 0 }, 0, 0)).toBe(10);
    const blown = hitPoint(aim, { x: 400, y: 200 }, scale, slot, { windDir: Math.PI, windPower: 2 });
    expect(blown.x).toBeCloseTo(0.5 - 0.006 * slot.dist);
  }
});

test('an arrow that sticks in a face turns with it', () => {
  const arrow = shotRecord({ x: 0.3, y: 0.4 }, 1);
  expect(arrow).toMatchObject({ hyp: expect.closeTo(0.5), hitTarget: true, rot: expect.closeTo(Math.atan2(4, 3) - 1) });
  expect(shotRecord({ x: 0.8, y: 0.7 }, 0).hitTarget).toBe(false);
});

test('an arrow bursts the balloon that it hits and no other, however the board has turned', () => {
  for (const layout of aBalloonData.keys())
    for (const turn of [0, 2]) {
      const balloons = balloonsOf(layout);
      for (const balloon of balloons) {
        const { x, y } = balloonPlace(balloon, turn);
        expect(balloons.filter((one) => pops(at(x, y), one, turn))).toEqual([balloon]);
      }
    }
  expect(pops(at(28.2), { rot: 0, hyp: 0, scale: 1 }, 0)).toBe(true);
  expect(pops(at(28.4), { rot: 0, hyp: 0, scale: 1 }, 0)).toBe(false);
});
