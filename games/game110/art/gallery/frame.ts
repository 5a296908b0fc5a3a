import type { AtlasFrame } from '../../../../art/recipe.ts';
import { drawn, type Paper, type Place } from '../../../../art/ui/index.ts';

/** Pixels per unit in the gallery's pictures. */
export const DENSITY = 2;

export type Frames = Record<string, AtlasFrame>;

/** Converts coordinates that are measured from the middle of a picture. */
type At = (x?: number, y?: number, scale?: number, turn?: number) => Place;

/** A picture of w × h units, painted around its middle. */
export const centred = (w: number, h: number, paint: (paper: Paper, at: At) => void): AtlasFrame =>
  drawn(
    w * DENSITY,
    h * DENSITY,
    (paper) => paint(paper, (x = 0, y = 0, scale = 1, turn = 0) => [w / 2 + x, h / 2 + y, scale, turn]),
    DENSITY,
  );
