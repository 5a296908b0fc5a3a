import { pathToFileURL } from 'node:url';
import type { Draw, Recipe } from '../../art/recipe.ts';

/** A recipe of a file, one frame of it, or a sample: a picture drawn by a function that the file exports. */
export type Job = { file: string; recipe: number; frame?: number } | { file: string; sample: string };

/** A drawn picture: RGBA, four bytes per pixel, not premultiplied. */
export interface Pixels {
  w: number;
  h: number;
  data: Uint8Array;
}

export type Made = Pixels | Uint8Array;

/** A picture of a recipe: its name there, the size it must have, and how it is drawn. */
export interface Frame {
  name: string;
  w: number;
  h: number;
  draw: Draw;
  /** See `Storing`. Each picture of an atlas may have its own tolerance. */
  tolerance?: number;
}

/** The pictures of a recipe; none for sounds and data. */
export function framesOf(recipe: Recipe): Frame[] {
  switch (recipe.kind) {
    case 'picture':
      return [{ name: '', w: recipe.w, h: recipe.h, draw: recipe.draw }];
    case 'grid':
      return recipe.frames.map((draw, i) => ({ name: String(i), w: recipe.w, h: recipe.h, draw }));
    case 'atlas':
      return Object.entries(recipe.frames).map(([name, frame]) => ({ name, ...frame }));
    default:
      return [];
  }
}

type Module = Record<string, unknown>;

/** The recipes of a file; empty for a helper module. */
export async function recipesOf(file: string): Promise<Recipe[]> {
  const { default: found } = (await import(pathToFileURL(file).href)) as Module;
  return Array.isArray(found) ? (found as Recipe[]) : [];
}

/** The functions that a file exports, each of which draws a picture. */
export async function samplesOf(file: string): Promise<[name: string, draw: Draw][]> {
  const found = Object.entries((await import(pathToFileURL(file).href)) as Module);
  return found.filter((entry): entry is [string, Draw] => typeof entry[1] === 'function');
}

// Imports modules of `art/` only when a job needs them: a process that waits (standby.ts) would use an old version.

async function drawn(draw: Draw): Promise<Pixels> {
  const { useFonts } = await import('../../art/base/fonts.ts');
  useFonts();
  const canvas = await draw();
  const { width: w, height: h } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, w, h);
  return { w, h, data: new Uint8Array(data.buffer) };
}

/** Makes a sound in all its formats, a data file, or one picture. */
export async function makeJob(job: Job): Promise<Made[]> {
  if ('sample' in job) return [await drawn(Object.fromEntries(await samplesOf(job.file))[job.sample]!)];
  const recipe = (await recipesOf(job.file))[job.recipe]!;
  if (recipe.kind === 'sound') {
    const { encode } = await import('../../art/sound/encode.ts');
    const channels = await recipe.make();
    return Promise.all(recipe.formats.map((format) => encode(channels, format, { music: recipe.music })));
  }
  if (recipe.kind === 'data') {
    const made = await recipe.make();
    return [typeof made === 'string' ? Buffer.from(made) : made];
  }
  const { name, w, h, draw } = framesOf(recipe)[job.frame ?? 0]!;
  const picture = await drawn(draw);
  if (picture.w !== w || picture.h !== h)
    throw new Error(`${recipe.file} ${name}: ${picture.w} × ${picture.h} drawn, ${w} × ${h} wanted`);
  return [picture];
}
