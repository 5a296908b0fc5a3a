import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { AtlasRecipe, Recipe } from '../../art/recipe.ts';
import { recipesOf } from './jobs.ts';
import { tableOf } from './sheets.ts';

interface Shown {
  name: string;
  image: Image;
  x: number;
  y: number;
  w: number;
  h: number;
}

const WIDTH = 1600;
const TALLEST = 260;
const LABEL = 15;

/** Where the frames of an atlas lie, read back from its table. */
function places(recipe: AtlasRecipe, assets: string): [string, number[]][] {
  const table = readFileSync(join(assets, tableOf(recipe)), 'utf8');
  if (recipe.form === 'table') return Object.entries(JSON.parse(table) as Record<string, number[]>);
  const rows = table.matchAll(/name="([^"]+)" x="(\d+)" y="(\d+)" width="(\d+)" height="(\d+)"/g);
  return [...rows].map(([, name, ...place]) => [name!, place.map(Number)]);
}

async function picturesOf(recipe: Recipe, assets: string): Promise<Shown[]> {
  const file = join(assets, recipe.file);
  if (recipe.kind === 'sound' || recipe.kind === 'data' || !existsSync(file)) return [];
  const image = await loadImage(file);
  if (recipe.kind === 'picture') return [{ name: recipe.file, image, x: 0, y: 0, w: image.width, h: image.height }];
  if (recipe.kind === 'atlas')
    return places(recipe, assets).map(([name, [x, y, w, h]]) => ({ name, image, x: x!, y: y!, w: w!, h: h! }));
  return recipe.frames.map((_, i) => ({
    name: i ? String(i) : recipe.file,
    image,
    x: (i % recipe.columns) * recipe.w,
    y: Math.floor(i / recipe.columns) * recipe.h,
    w: recipe.w,
    h: recipe.h,
  }));
}

/** One picture with all pictures of a game and their names, for a person to look over. */
export async function contactSheet(art: string, assets: string): Promise<Buffer> {
  const record = JSON.parse(readFileSync(join(art, 'made.json'), 'utf8')) as Record<string, unknown>;
  const shown: Shown[] = [];
  for (const name of Object.keys(record))
    for (const recipe of await recipesOf(join(art, name))) shown.push(...(await picturesOf(recipe, assets)));
  const { canvas, place } = layOut(shown);
  const context = canvas.getContext('2d');
  context.fillStyle = '#7d9bb5';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.font = '11px sans-serif';
  shown.forEach((s, i) => {
    const { x, y, scale } = place[i]!;
    context.drawImage(s.image, s.x, s.y, s.w, s.h, x, y, s.w * scale, s.h * scale);
    context.fillStyle = '#101430';
    context.fillText(s.name, x, y + s.h * scale + 11);
  });
  return canvas.encode('png');
}

/** Rows from left to right; what is very large is shown smaller. */
function layOut(shown: readonly Shown[]): { canvas: Canvas; place: { x: number; y: number; scale: number }[] } {
  let x = 8;
  let y = 8;
  let row = 0;
  const place = shown.map(({ name, w, h }) => {
    const scale = Math.min(1, TALLEST / h, (WIDTH - 16) / w);
    const room = Math.max(w * scale, Math.min(name.length * 6, 120)) + 10;
    if (x + room > WIDTH) {
      x = 8;
      y += row;
      row = 0;
    }
    const at = { x, y, scale };
    x += room;
    row = Math.max(row, h * scale + LABEL + 6);
    return at;
  });
  return { canvas: createCanvas(WIDTH, Math.ceil(y + row + 8)), place };
}
