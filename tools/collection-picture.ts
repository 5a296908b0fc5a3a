import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import sharp from 'sharp';
import { openCollection } from './bed/collection.ts';
import type { Way } from './bed/way.ts';
import { ROOT } from './games.ts';

// npm run picture: all games in play on one picture, for the README.

const ROW = 300;
const GAP = 14;
const WIDTH = 1440;

const collection = await openCollection();
const shots: { buffer: Buffer; w: number }[] = [];
for (const game of collection.games) {
  const { default: way } = (await import(join(game.path, 'way.ts'))) as { default: Way };
  const [width, height] = game.orientation === 'portrait' ? [390, 844] : [844, 390];
  const open = await collection.open(game.folder, { width, height, query: 'ads=none' });
  await open.until(way.ready, 60);
  await way.toPlay(open);
  await open.wait(1.5);
  shots.push({ buffer: await open.page.screenshot(), w: Math.round((ROW * width!) / height!) });
  await open.close();
}
await collection.close();

// Upright ones first, then the wide ones, each row in the middle.
shots.sort((a, b) => a.w - b.w);
const rows: { shots: typeof shots; w: number }[] = [];
for (const shot of shots) {
  let row = rows.at(-1);
  if (!row || row.w + shot.w + GAP > WIDTH) rows.push((row = { shots: [], w: GAP }));
  row.shots.push(shot);
  row.w += shot.w + GAP;
}
const canvas = createCanvas(WIDTH, rows.length * (ROW + GAP) + GAP);
const context = canvas.getContext('2d');
context.drawImage(await loadImage(join(ROOT, 'shell/assets/bg.png')), 0, 0, canvas.width, canvas.height);
for (const [i, row] of rows.entries()) {
  let x = (WIDTH - row.w) / 2 + GAP;
  const y = GAP + i * (ROW + GAP);
  for (const { buffer, w } of row.shots) {
    context.save();
    context.beginPath();
    context.roundRect(x, y, w, ROW, 14);
    context.clip();
    context.drawImage(await loadImage(buffer), x, y, w, ROW);
    context.restore();
    x += w + GAP;
  }
}
mkdirSync(join(ROOT, 'docs'), { recursive: true });
await sharp(canvas.toBuffer('image/png'))
  .jpeg({ quality: 82, mozjpeg: true })
  .toFile(join(ROOT, 'docs/collection.jpg'));
