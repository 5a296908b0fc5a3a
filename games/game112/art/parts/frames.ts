import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { enlarged } from '../../../../art/ui/index.ts';

/** A picture of the interface. Its lines are thicker, because phones show it enlarged. */
export const drawn = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw: enlarged(draw), tolerance: 4 });
/** A picture that shows objects of the game's world. */
export const seen = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });

/** Frames of one kind, named with numbers. */
export const numbered = (name: string, numbers: readonly number[], frame: (i: number) => AtlasFrame) =>
  Object.fromEntries(numbers.map((i) => [`${name}${i}`, frame(i)])) as Record<string, AtlasFrame>;
