import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { AtlasRecipe, Recipe } from '../../art/recipe.ts';
import type { ArtFolder } from './recipes.ts';
import { sheetFiles, tableOf } from './sheets.ts';

export interface Shown {
  name: string;
  image: Image | Canvas;
  x: number;
  y: number;
  w: number;
  h: number;
}

const WIDTH = 1600;
const LABEL = 15;

/** Where the pictures of an atlas lie, read back from its table: left, top, width, height, index of the file. */
function places(recipe: AtlasRecipe, assets: string): [string, number[]][] {
  const table = readFileSync(join(assets, tableOf(recipe)), 'utf8');
  if (recipe.form === 'table')
    return Object.entries(JSON.parse(table) as Record<string, number[]>).map(([name, place]) => [
      name,
      [...place.slice(0, 4), place[8] ?? 0],
    ]);
  const rows = table.matchAll(/name="([^"]+)" x="(\d+)" y="(\d+)" width="(\d+)" height="(\d+)"(?:.* sheet="(\d+)")?/g);
  return [...rows].map(([, name, ...place]) => [name!, place.map((value) => Number(value ?? 0))]);
}

/** An entry that shows a whole picture. */
export const whole = (name: string, image: Image | Canvas): Shown => {
  const { width: w, height: h } = image;
  return { name, image, x: 0, y: 0, w, h };
};

async function picturesOf(recipe: Recipe, assets: string): Promise<Shown[]> {
  if (recipe.kind === 'sound' || recipe.kind === 'data' || !existsSync(join(assets, recipe.file))) return [];
  if (recipe.kind === 'atlas') {
    const images = await Promise.all(sheetFiles(recipe).map((file) => loadImage(join(assets, file))));
    return places(recipe, assets).map(([name, [x, y, w, h, sheet]]) => {
      return { name, image: images[sheet!]!, x: x!, y: y!, w: w!, h: h! };
    });
  }
  const image = await loadImage(join(assets, recipe.file));
  if (recipe.kind === 'picture') return [whole(recipe.file, image)];
  return recipe.frames.map((_, i) => ({
    name: i ? String(i) : recipe.file,
    image,
    x: (i % recipe.columns) * recipe.w,
    y: Math.floor(i / recipe.columns) * recipe.h,
    w: recipe.w,
    h: recipe.h,
  }));
}

/** All pictures of a game. */
export async function picturesIn({ assets, recipes }: ArtFolder): Promise<Shown[]> {
  return (await Promise.all(recipes.map(({ recipe }) => picturesOf(recipe, assets)))).flat();
}

/** Draws all given pictures with their names on one sheet, for a person to look over. */
export async function contactSheet(shown: readonly Shown[], tallest = 260): Promise<Buffer> {
  const { canvas, place } = layOut(shown, tallest);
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

/** Places the pictures in rows; very large ones are scaled down. */
function layOut(shown: readonly Shown[], tallest: number) {
  let x = 8;
  let y = 8;
  let row = 0;
  const place = shown.map(({ name, w, h }) => {
    const scale = Math.min(1, tallest / h, (WIDTH - 16) / w);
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
