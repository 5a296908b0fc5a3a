import { readFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test, vi } from 'vitest';
import { frame, sprites_2x } from '../rules/atlas.ts';
import { loadedPictures, put } from './pictures.ts';

test("the atlas has a picture of the disc and of each goalkeeper's poses, because hits are found in them", async () => {
  const contexts = await Promise.all(
    ['', '-1', '-2'].map(async (n) => {
      const sheet = await loadImage(readFileSync(new URL(`../assets/images/sprites_2x${n}.webp`, import.meta.url)));
      const context = createCanvas(sheet.width, sheet.height).getContext('2d');
      context.drawImage(sheet, 0, 0);
      return context;
    }),
  );
  const coverOf = (name: string) => {
    const { file, x, y, w, h } = sprites_2x[name]!;
    const { data } = contexts[file]!.getImageData(x, y, w, h);
    return data.filter((alpha, i) => i % 4 === 3 && alpha > 0).length / (w * h);
  };
  const keepers = Object.keys(sprites_2x).filter((name) => /^(gruen|blau|gelb|rot|grau)_/.test(name));
  expect(keepers).toHaveLength(70);
  for (const name of [...keepers, 'zielscheibe']) expect([name, coverOf(name) > 0.2]).toEqual([name, true]);
  expect(Object.keys(sprites_2x)).toHaveLength(189);
});

test('a goalkeeper wears the first kit until the right one has loaded', () => {
  const drawImage = vi.fn();
  const drawn = () => {
    put({ drawImage } as unknown as CanvasRenderingContext2D, frame('blau_hecht2'), 0, 0, 1, 1);
    return drawImage.mock.lastCall?.[0];
  };
  const [first, round, later] = [{}, {}, {}] as CanvasImageSource[];
  loadedPictures.sprites = [first!, round!, null, null];
  expect(drawn()).toBe(round);
  loadedPictures.sprites = [first!, round!, later!, null];
  expect(drawn()).toBe(later);
});
