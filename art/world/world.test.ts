import { expect, test } from 'vitest';
import type { Canvas } from '../base/canvas.ts';
import { linear } from '../base/colour.ts';
import {
  ball,
  box,
  buildCamera,
  buildModel,
  DAY,
  football,
  move,
  render,
  rolled,
  sphere,
  trophy,
  view,
} from './index.ts';

/** The part of a picture that isn't transparent: its left, top, right and bottom edge, and its centre of mass. */
function solid(canvas: Canvas) {
  const { width: w, height: h } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, w, h);
  const box = { left: w, top: h, right: 0, bottom: 0, x: 0, y: 0 };
  let weight = 0;
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      const cover = data[(y * w + x) * 4 + 3]!;
      if (cover < 8) continue;
      box.left = Math.min(box.left, x);
      box.top = Math.min(box.top, y);
      box.right = Math.max(box.right, x + 1);
      box.bottom = Math.max(box.bottom, y + 1);
      box.x += (x + 0.5) * cover;
      box.y += (y + 0.5) * cover;
      weight += cover;
    }
  return { ...box, x: box.x / weight, y: box.y / weight };
}

test('a ball touches all four edges of its picture, and looks the same after it has rolled one full turn', () => {
  const still = ball(football(), 24);
  expect([still.width, still.height]).toEqual([24, 24]);
  expect(solid(still)).toMatchObject({ left: 0, top: 0, right: 24, bottom: 24 });
  const png = (c: Canvas) => c.toBuffer('image/png');
  expect(png(ball(football(), 24, { rotation: rolled(2 * Math.PI, 1) })).equals(png(still))).toBe(true);
  expect(png(ball(football(), 24, { rotation: rolled(1, 1) })).equals(png(still))).toBe(false);
});

test('a thing is drawn at the point that the camera calculates for it', () => {
  const model = buildModel([{ mesh: sphere(0.2), at: move(1.5, 0.7, -2), material: { colour: linear('#ff0000') } }]);
  const camera = buildCamera({ eye: [0.5, 2, 9], at: [0, 1, 0], fov: 40, w: 160, h: 90 });
  // There are fewer sky maps than samples per pixel. Each sample must still get one.
  const { canvas } = render(model, camera, DAY, { fine: 3, skyMaps: 4 });
  const where = camera.project(1.5, 0.7, -2);
  const seen = solid(canvas);
  expect(Math.hypot(seen.x - where.x, seen.y - where.y)).toBeLessThan(0.3);
  expect(Math.abs(seen.right - seen.left - 0.4 * where.scale)).toBeLessThan(1.6);
});

test('a thing without shadow reaches the edges of its picture', () => {
  const seen = solid(trophy(40, 60, { noShadow: true, fine: 2 }));
  expect(seen.right - seen.left).toBeGreaterThanOrEqual(39);
  expect(Math.abs(seen.top + seen.bottom - 60)).toBeLessThanOrEqual(2);
});

test('with the option "steady" a thing keeps its size while it turns, and never leaves the picture', () => {
  const model = buildModel([{ mesh: box(1, 1, 1), material: { colour: linear('#ff0000') } }]);
  const [along, across] = [0, Math.PI / 4].map((turn) =>
    solid(view(model, 90, 60, { turn, steady: true, noShadow: true, border: [0.05, 0.05, 0.05, 0.05], fine: 2 })),
  );
  expect(across!.left).toBeGreaterThan(0);
  expect(across!.right).toBeLessThan(90);
  const wide = ({ left, right }: ReturnType<typeof solid>) => right - left;
  const corners = wide(across!) / wide(along!);
  expect(corners).toBeGreaterThan(1.25);
  expect(corners).toBeLessThan(Math.SQRT2 + 0.05);
});
