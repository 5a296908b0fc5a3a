import sharp from 'sharp';
import { expect, test } from 'vitest';
import { seeded } from '../../platform/random.ts';
import { encodePng } from './png.ts';

/** A colour gradient with noise in the middle. From left to right it is transparent, half-transparent and opaque. */
function drawn(w: number, h: number) {
  const random = seeded(7);
  const data = new Uint8Array(w * h * 4);
  for (let i = 0; i < w * h; i++) {
    const x = i % w;
    const noise = x > w / 3 && x < w / 2 ? random() * 40 : 0;
    data.set([x * 2 + noise, 90 + noise, 200 - x, Math.min(255, Math.max(0, x - 4) * 12)], i * 4);
  }
  return { w, h, data };
}

test.each([0, 4])('a PNG with tolerance %i changes smooth colours by at most twice that number', async (tolerance) => {
  const picture = drawn(90, 40);
  const read = await sharp(encodePng(picture, tolerance)).raw().toBuffer({ resolveWithObject: true });
  expect(read.info).toMatchObject({ width: 90, height: 40, channels: 4 });
  let worst = 0;
  for (let i = 0; i < picture.data.length; i += 4) {
    const [was, is] = [picture.data.subarray(i, i + 4), read.data.subarray(i, i + 4)];
    // Fully transparent and fully opaque pixels stay so.
    if (was[3]! % 255 === 0) expect(is[3]).toBe(was[3]);
    const isSmooth = (i / 4) % 90 > 45;
    for (let c = 0; c < 4; c++)
      if (isSmooth || tolerance === 0) worst = Math.max(worst, was[3]! && Math.abs(was[c]! - is[c]!));
  }
  // A gradient counts as slightly busy, so a little more than the tolerance is allowed.
  expect(worst).toBeLessThanOrEqual(tolerance * 2);
});
