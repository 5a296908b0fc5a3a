import { expect, test } from 'vitest';
import type { Canvas } from '../base/canvas.ts';
import { distanceInside } from './distance.ts';
import {
  arrow,
  buttonPicture,
  coin,
  digitFrames,
  drawing,
  enlarged,
  heart,
  ICONS,
  label,
  MESSAGE,
  TONES,
  thingPicture,
  wordPicture,
} from './index.ts';

const pixels = (canvas: Canvas) => canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height).data;

/** The highest alpha on the picture's border, and the used share of its width or height, whichever is larger. */
function measure(canvas: Canvas) {
  const { width: w, height: h } = canvas;
  const bytes = pixels(canvas);
  let edge = 0;
  let [left, top, right, bottom] = [w, h, 0, 0];
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      const cover = bytes[(y * w + x) * 4 + 3];
      if (x === 0 || y === 0 || x === w - 1 || y === h - 1) edge = Math.max(edge, cover);
      if (cover < 128) continue;
      [left, top, right, bottom] = [
        Math.min(left, x),
        Math.min(top, y),
        Math.max(right, x + 1),
        Math.max(bottom, y + 1),
      ];
    }
  return { edge, used: Math.max((right - left) / w, (bottom - top) / h) };
}

test.each([
  ['round button', 72, 72, buttonPicture(72, 72, { icon: ICONS.play })],
  ['wide button', 236, 84, buttonPicture(236, 84, { icon: ICONS.restart, label: 'RESTART' })],
  ['pressed tall button', 60, 140, buttonPicture(60, 140, { icon: ICONS.home, state: 'down', tone: TONES.blue })],
  ['coin', 48, 48, thingPicture(coin, 48, 48)],
  ['turned arrow', 90, 120, thingPicture((paper, at) => arrow(paper, at), 90, 120, 1)],
  ['bent word', 300, 120, wordPicture('YOU WIN', 300, 120, MESSAGE.win)],
  ['wide digit', 30, 60, digitFrames(30, 60)[4]],
])('%s fills its picture and is not cut off', async (_, w, h, draw) => {
  const canvas = await draw();
  expect([canvas.width, canvas.height]).toEqual([w, h]);
  const { edge, used } = measure(canvas);
  expect(edge).toBeLessThan(60);
  expect(used).toBeGreaterThan(0.8);
});

test('drawing the same picture twice gives the same pixels', async () => {
  const draw = thingPicture(heart, 40, 40);
  expect(pixels(await draw())).toEqual(pixels(await draw()));
});

test('a picture that is shown enlarged has thicker outlines and refuses letters that are too small', async () => {
  const round = buttonPicture(60, 60, { tone: TONES.red });
  // On a red button, only outlines are so dark.
  const dark = (canvas: Canvas) =>
    pixels(canvas).filter((red, i, all) => i % 4 === 0 && red < 45 && all[i + 3]! > 200).length;
  expect(dark(await enlarged(round)())).toBeGreaterThan(dark(await round()) * 1.15);
  const text = (size: number) => drawing(120, 40, (paper) => void label(paper, 'SCORE', 60, 20, { size }));
  expect(enlarged(text(12))).toThrow('SCORE');
  await enlarged(text(20))();
  await text(12)();
});

test('the distance to the border is exact, also in shapes with holes', () => {
  const [w, h] = [23, 17];
  const inside = (x: number, y: number) =>
    x > 0 && y > 1 && x < w - 1 && y < h - 2 && Math.hypot(x - 8, y - 9) > 2.4 && x + y < 33;
  const alpha = Uint8Array.from({ length: w * h }, (_, i) => (inside(i % w, Math.floor(i / w)) ? 255 : 0));
  const found = distanceInside(alpha, w, h);
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      let nearest = Number.POSITIVE_INFINITY;
      for (let v = 0; v < h; v++)
        for (let u = 0; u < w; u++) if (!inside(u, v)) nearest = Math.min(nearest, Math.hypot(u - x, v - y));
      expect(found[y * w + x], `${x}, ${y}`).toBeCloseTo(Math.max(0, nearest - 0.5), 4);
    }
});
