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

export async function encodePicture(file: string, pixels: Pixels, { quality, colours = 256, tolerance = 0 }: Storing) {
  const image = sharp(pixels.data, { raw: { width: pixels.w, height: pixels.h, channels: 4 } });
  if (/\.jpe?g$/.test(file))
    return image
      .flatten()
      .jpeg({ quality: quality ?? 82, mozjpeg: true })
      .toBuffer();
  if (/\.webp$/.test(file))
    return image.webp({ quality: quality ?? 82, alphaQuality: 90, effort: 6, smartSubsample: true }).toBuffer();
  if (colours === 'all') return encodePng(pixels, tolerance);
  return image.png({ palette: true, colours, quality: quality ?? 100, effort: 10, dither: 0.6 }).toBuffer();
}

export function makeGrid({ w, h, columns }: GridRecipe, frames: Pixels[]): Pixels {
  const sheet = blank(w * Math.min(columns, frames.length), h * Math.ceil(frames.length / columns));
  for (const [i, frame] of frames.entries()) copy(sheet, frame, (i % columns) * w, Math.floor(i / columns) * h);
  return sheet;
}

/** The file of an atlas's table, below the game's assets. */
export function tableOf({ file, form }: AtlasRecipe): string {
  const stem = file.replace(/\.\w+$/, '');
  return form === 'table' ? `tables/${basename(stem)}.json` : `${stem}.xml`;
}

/** The packed sheet, and the text of its table. */
export function makeAtlas(recipe: AtlasRecipe, frames: Frame[], drawn: Pixels[]): { sheet: Pixels; table: string } {
  const parts = drawn.map((d) => (recipe.trim === false ? { x: 0, y: 0, w: d.w, h: d.h } : visiblePart(d)));
  const { w, h, at } = pack(parts);
  const sheet = blank(w, h);
  for (const [i, pixels] of drawn.entries()) copy(sheet, pixels, at[i]!.x, at[i]!.y, parts[i]);
  const places = frames.map((frame, i) => ({ name: frame.name, at: at[i]!, part: parts[i]!, full: drawn[i]! }));
  if (recipe.form === 'table') {
    const rows = places.map(({ name, at, part, full }) => {
      const trimmed = part.w !== full.w || part.h !== full.h;
      const place = [at.x, at.y, part.w, part.h, ...(trimmed ? [part.x, part.y, full.w, full.h] : [])];
      return `  ${JSON.stringify(name)}: [${place.join(', ')}]`;
    });
    return { sheet, table: `{\n${rows.join(',\n')}\n}\n` };
  }
  const rows = places.map(({ name, at, part, full }) => {
    const trimmed = part.w !== full.w || part.h !== full.h;
    const frame = `frameX="${-part.x}" frameY="${-part.y}" frameWidth="${full.w}" frameHeight="${full.h}"`;
    return `  <SubTexture name="${name}" x="${at.x}" y="${at.y}" width="${part.w}" height="${part.h}"${trimmed ? ` ${frame}` : ''}/>`;
  });
  const atlas = `<TextureAtlas imagePath="${basename(recipe.file)}">\n${rows.join('\n')}\n</TextureAtlas>`;
  return { sheet, table: `<?xml version="1.0" encoding="UTF-8"?>\n${atlas}\n` };
}
