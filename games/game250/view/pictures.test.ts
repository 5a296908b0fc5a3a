import { readFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { sprites_2x } from '../rules/atlas.ts';

test('whatever is seen of the goalkeepers has some red, and of the disc some green: saves and hits are found by it', async () => {
  const sheet = await loadImage(readFileSync(new URL('../assets/images/sprites_2x.png', import.meta.url)));
  const context = createCanvas(sheet.width, sheet.height).getContext('2d');
  context.drawImage(sheet, 0, 0);
  const holes = (name: string, colour: number) => {
    const { x, y, w, h } = sprites_2x[name]!;
    const { data } = context.getImageData(x, y, w, h);
    let count = 0;
    for (let i = 0; i < data.length; i += 4) if (data[i + 3]! > 20 && !data[i + colour]) count++;
    return count;
  };
  const keepers = Object.keys(sprites_2x).filter((name) => /^(gruen|blau|gelb|rot|grau)_/.test(name));
  expect(keepers).toHaveLength(70);
  expect(keepers.filter((name) => holes(name, 0))).toEqual([]);
  expect(holes('zielscheibe', 1)).toBe(0);
  expect(Object.keys(sprites_2x)).toHaveLength(189);
});
