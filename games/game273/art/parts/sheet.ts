import type { Canvas } from '../../../../art/base/canvas.ts';
import { type AtlasRecipe, atlas } from '../../../../art/recipe.ts';

/**
 * Frames of one size, named by their number. As WebP: 24 balls in all colours would have ten shades each in a palette,
 * and weigh five times as much without one.
 */
export const sheet = (name: string, object: string, w: number, h: number, draws: (() => Canvas)[]): AtlasRecipe =>
  atlas({
    file: `images/${name}.webp`,
    trim: false,
    quality: 84,
    frames: Object.fromEntries(draws.map((draw, i) => [`${object}/${String(i).padStart(2, '0')}`, { w, h, draw }])),
  });
