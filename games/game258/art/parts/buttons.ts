import type { AtlasFrame } from '../../../../art/recipe.ts';
import { strip } from '../../../../art/strip.ts';
import { type ButtonLook, buttonPicture } from '../../../../art/ui/index.ts';

// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
export const SMALL = { w: 96, h: 103 };
export const LARGE = { w: 140, h: 150 };

/** Two states side by side; the left one stands for on. */
export const toggle = (on: ButtonLook, off: ButtonLook): AtlasFrame =>
  strip({ ...SMALL, frames: [on, off].map((look) => buttonPicture(SMALL.w, SMALL.h, look)) });
