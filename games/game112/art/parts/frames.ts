import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { enlarged } from '../../../../art/ui/index.ts';

/** A drawing of the interface, which phones show enlarged. */
export const drawn = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw: enlarged(draw), tolerance: 4 });
/** A picture of something in the world, or one that is put together from such. */
export const seen = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });

/** Frames of one kind, numbered. */
export const numbered = (name: string, numbers: readonly number[], frame: (i: number) => AtlasFrame) =>
  Object.fromEntries(numbers.map((i) => [`${name}${i}`, frame(i)])) as Record<string, AtlasFrame>;
