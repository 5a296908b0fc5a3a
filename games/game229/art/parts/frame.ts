import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { enlarged } from '../../../../art/ui/index.ts';

/** A frame for a picture of the interface, which phones show enlarged. */
export const shown = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw: enlarged(draw), tolerance: 4 });

/** A frame for an object on the range. */
export const thing = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });

/** Frames of one kind, numbered from 0. */
export const numbered = (name: string, count: number, frame: (i: number) => AtlasFrame): Record<string, AtlasFrame> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${name}${i}`, frame(i)]));
