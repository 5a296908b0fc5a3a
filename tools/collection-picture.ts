import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import sharp from 'sharp';
import { openCollection } from './bed/collection.ts';
import { wayInto } from './bed/way.ts';
import { ROOT } from './games.ts';

// npm run picture: all games in play on one picture, for the README.

/** Minimum height of a row, in pixels. */
const ROW = 150;
const GAP = 14;
const WIDTH = 1440;

const collection = await openCollection();
const shots: { buffer: Buffer; shape: number }[] = [];
for (const game of collection.games) {
  const { way, width, height } = await wayInto(game);
  const open = await collection.open(game.folder, { width, height, query: 'ads=none', frame: 1 / 30 });
  await open.until(way.ready, 60);
  await way.toPlay(open);
  await open.wait(1.5);
  shots.push({ buffer: await open.shot(), shape: width / height });
  await open.close();
}
await collection.close();

// Portrait pictures first, then landscape ones. The pictures of a row have one height and fill the width; the last row
// may be shorter.
shots.sort((a, b) => a.shape - b.shape);
const heightOf = (row: typeof shots) =>
  (WIDTH - GAP * (row.length + 1)) / row.reduce((sum, { shape }) => sum + shape, 0);
const rows: (typeof shots)[] = [[]];
for (const shot of shots) {
  if (heightOf([...rows.at(-1)!, shot]) < ROW) rows.push([]);
  rows.at(-1)!.push(shot);
}
const heights = rows.map((row) => Math.round(Math.min(heightOf(row), ROW * 1.5)));
const canvas = createCanvas(
  WIDTH,
  heights.reduce((sum, h) => sum + h + GAP, GAP),
);
const context = canvas.getContext('2d');
context.drawImage(await loadImage(join(ROOT, 'shell/assets/bg.png')), 0, 0, canvas.width, canvas.height);
let y = GAP;
for (const [i, row] of rows.entries()) {
  const h = heights[i]!;
  let x = GAP;
  for (const { buffer, shape } of row) {
    context.save();
    context.beginPath();
    context.roundRect(x, y, h * shape, h, 14);
    context.clip();
    context.drawImage(await loadImage(buffer), x, y, h * shape, h);
    context.restore();
    x += h * shape + GAP;
  }
  y += h + GAP;
}
mkdirSync(join(ROOT, 'docs'), { recursive: true });
await sharp(canvas.toBuffer('image/png'))
  .jpeg({ quality: 82, mozjpeg: true })
  .toFile(join(ROOT, 'docs/collection.jpg'));
