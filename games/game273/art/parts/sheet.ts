import type { Canvas } from '../../../../art/base/canvas.ts';
import { type AtlasRecipe, atlas } from '../../../../art/recipe.ts';

/**
 * A sheet of frames with the same size, named by their number. It is a WebP file, because the 24 balls have too many
 * colours for a palette. Without a palette, a PNG file would be five times as large.
 */
export const sheet = (name: string, object: string, w: number, h: number, draws: (() => Canvas)[]): AtlasRecipe =>
  atlas({
    file: `images/${name}.webp`,
    trim: false,
    quality: 84,
    frames: Object.fromEntries(draws.map((draw, i) => [`${object}/${String(i).padStart(2, '0')}`, { w, h, draw }])),
  });
