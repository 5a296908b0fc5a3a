import { expect, test } from 'vitest';
import { atlas } from '../../art/recipe.ts';
import type { Pixels } from './jobs.ts';
import { makeAtlas, sheetFiles, tableOf } from './sheets.ts';

/** A square of one colour with a transparent border of one pixel. */
function drawn(size: number, colour: number): Pixels {
  const data = new Uint8Array(size * size * 4);
  for (let y = 1; y < size - 1; y++)
    for (let x = 1; x < size - 1; x++) data.set([colour, colour, colour, 255], (y * size + x) * 4);
  return { w: size, h: size, data };
}

test('an atlas split into two files has one table with the file, place and size of each picture', () => {
  const draw = () => {
    throw new Error('drawn already');
  };
  const sizes = { button: 8, board1: 20, sign: 6, board2: 24 };
  const recipe = atlas({
    file: 'img/all.png',
    form: 'table',
    apart: [/^board/],
    frames: Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, { w: size, h: size, draw }])),
  });
  const frames = Object.entries(recipe.frames).map(([name, frame]) => ({ name, ...frame }));
  const { sheets, table } = makeAtlas(
    recipe,
    frames,
    Object.values(sizes).map((size) => drawn(size, size)),
  );
  expect([sheetFiles(recipe), tableOf(recipe)]).toEqual([['img/all.png', 'img/all-1.png'], 'tables/all.json']);
  for (const [name, place] of Object.entries(JSON.parse(table) as Record<string, number[]>)) {
    const [x, y, w, h, trimX, trimY, fullW, fullH, sheet = 0] = place as [number, number, ...number[]];
    const size = sizes[name as keyof typeof sizes];
    expect([w, h, trimX, trimY, fullW, fullH, sheet]).toEqual([
      size - 2,
      size - 2,
      1,
      1,
      size,
      size,
      name.startsWith('board') ? 1 : 0,
    ]);
    const { pixels } = sheets[sheet]!;
    expect(pixels.data[(y * pixels.w + x) * 4]).toBe(size);
  }
});
