import { pathToFileURL } from 'node:url';
import type { Draw, Recipe } from '../../art/recipe.ts';

/** One thing to make: a recipe of a file, or one frame of it. */
export interface Job {
  /** Path of the recipes' file. */
  file: string;
  recipe: number;
  frame?: number;
}

/** A drawn picture: four bytes a pixel, not premultiplied. */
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

/** The recipes of a file; none for a module that only helps others. */
export async function recipesOf(file: string): Promise<Recipe[]> {
  const found = (await import(pathToFileURL(file).href)) as { default?: unknown };
  return Array.isArray(found.default) ? (found.default as Recipe[]) : [];
}
