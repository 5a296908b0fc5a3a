import { basename } from 'node:path';
import sharp from 'sharp';
import type { AtlasRecipe, GridRecipe, Storing } from '../../art/recipe.ts';
import type { Frame, Pixels } from './jobs.ts';
import { pack } from './pack.ts';
import { encodePng } from './png.ts';

const blank = (w: number, h: number): Pixels => ({ w, h, data: new Uint8Array(w * h * 4) });

/** Copies a part of `from` to a place in `to`. */
function copy(to: Pixels, from: Pixels, x: number, y: number, part = { x: 0, y: 0, w: from.w, h: from.h }): void {
  for (let row = 0; row < part.h; row++) {
    const start = ((part.y + row) * from.w + part.x) * 4;
    to.data.set(from.data.subarray(start, start + part.w * 4), ((y + row) * to.w + x) * 4);
  }
}

/** The smallest part that holds everything visible; one pixel for an empty picture. */
function visiblePart({ w, h, data }: Pixels): { x: number; y: number; w: number; h: number } {
  let left = w;
  let top = h;
  let right = -1;
  let bottom = -1;
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++)
      if (data[(y * w + x) * 4 + 3]! > 2) {
        left = Math.min(left, x);
        right = Math.max(right, x);
        top = Math.min(top, y);
        bottom = y;
      }
  return right < 0 ? { x: 0, y: 0, w: 1, h: 1 } : { x: left, y: top, w: right - left + 1, h: bottom - top + 1 };
}

/** `tolerances`: one for each pixel, if the pictures of an atlas have different ones. */
export async function encodePicture(
  file: string,
  pixels: Pixels,
  { quality, colours = 256, tolerance = 0 }: Storing,
  tolerances?: Uint8Array,
) {
  const image = sharp(pixels.data, { raw: { width: pixels.w, height: pixels.h, channels: 4 } });
  if (/\.jpe?g$/.test(file))
    return image
      .flatten()
      .jpeg({ quality: quality ?? 82, mozjpeg: true })
      .toBuffer();
  if (/\.webp$/.test(file))
    return image.webp({ quality: quality ?? 82, alphaQuality: 90, effort: 6, smartSubsample: true }).toBuffer();
  if (colours === 'all') return encodePng(pixels, tolerances ?? tolerance);
  return image.png({ palette: true, colours, quality: quality ?? 100, effort: 10, dither: 0.6 }).toBuffer();
}

export function makeGrid({ w, h, columns }: GridRecipe, frames: Pixels[]): Pixels {
  const sheet = blank(w * Math.min(columns, frames.length), h * Math.ceil(frames.length / columns));
  for (const [i, frame] of frames.entries()) copy(sheet, frame, (i % columns) * w, Math.floor(i / columns) * h);
  return sheet;
}

/** The files that an atlas is packed into. */
export function sheetFiles({ file, apart = [] }: AtlasRecipe): string[] {
  return [file, ...apart.map((_, i) => file.replace(/\.\w+$/, `-${i + 1}$&`))];
}

/** The file of an atlas's table, below the game's assets. */
export function tableOf({ file, form }: AtlasRecipe): string {
  const stem = file.replace(/\.\w+$/, '');
  return form === 'table' ? `tables/${basename(stem)}.json` : `${stem}.xml`;
}

interface Sheet {
  pixels: Pixels;
  /** The tolerance of each pixel. */
  tolerances: Uint8Array;
}

interface Placed {
  name: string;
  sheet: number;
  at: { x: number; y: number };
  /** What is left of the picture when its transparent border is cut away. */
  part: { x: number; y: number; w: number; h: number };
  full: Pixels;
  tolerance: number;
}

function makeSheet(placed: Placed[]): Sheet {
  const { w, h, at } = pack(placed.map(({ part }) => part));
  const pixels = blank(w, h);
  const tolerances = new Uint8Array(w * h);
  for (const [i, picture] of placed.entries()) {
    const { x, y } = (picture.at = at[i]!);
    const { part, full, tolerance } = picture;
    copy(pixels, full, x, y, part);
    for (let row = y; row < y + part.h; row++) tolerances.fill(tolerance, row * w + x, row * w + x + part.w);
  }
  return { pixels, tolerances };
}

/** The packed sheets in the order of their files, and the text of their table. */
export function makeAtlas(recipe: AtlasRecipe, frames: Frame[], drawn: Pixels[]): { sheets: Sheet[]; table: string } {
  const { apart = [], trim = true } = recipe;
  const placed = frames.map(({ name, tolerance = recipe.tolerance ?? 0 }, i): Placed => {
    const full = drawn[i]!;
    const part = trim ? visiblePart(full) : { x: 0, y: 0, w: full.w, h: full.h };
    return { name, sheet: 1 + apart.findIndex((names) => names.test(name)), at: { x: 0, y: 0 }, part, full, tolerance };
  });
  const sheets = sheetFiles(recipe).map((file, i) => {
    const inside = placed.filter(({ sheet }) => sheet === i);
    if (inside.length === 0) throw new Error(`${file} has no pictures`);
    return makeSheet(inside);
  });
  return { sheets, table: recipe.form === 'table' ? jsonTable(placed) : xmlTable(recipe.file, placed) };
}

const isTrimmed = ({ part, full }: Placed) => part.w !== full.w || part.h !== full.h;

function jsonTable(placed: Placed[]): string {
  const rows = placed.map((picture) => {
    const { name, sheet, at, part, full } = picture;
    const place = [at.x, at.y, part.w, part.h];
    if (isTrimmed(picture) || sheet) place.push(part.x, part.y, full.w, full.h);
    if (sheet) place.push(sheet);
    return `  ${JSON.stringify(name)}: [${place.join(', ')}]`;
  });
  return `{\n${rows.join(',\n')}\n}\n`;
}

function xmlTable(file: string, placed: Placed[]): string {
  const rows = placed.map((picture) => {
    const { name, sheet, at, part, full } = picture;
    const frame = `frameX="${-part.x}" frameY="${-part.y}" frameWidth="${full.w}" frameHeight="${full.h}"`;
    const more = `${isTrimmed(picture) ? ` ${frame}` : ''}${sheet ? ` sheet="${sheet}"` : ''}`;
    return `  <SubTexture name="${name}" x="${at.x}" y="${at.y}" width="${part.w}" height="${part.h}"${more}/>`;
  });
  const atlas = `<TextureAtlas imagePath="${basename(file)}">\n${rows.join('\n')}\n</TextureAtlas>`;
  return `<?xml version="1.0" encoding="UTF-8"?>\n${atlas}\n`;
}
