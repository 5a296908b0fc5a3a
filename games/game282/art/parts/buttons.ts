import type { AtlasFrame } from '../../../../art/recipe.ts';
import { strip } from '../../../../art/strip.ts';
import { type ButtonLook, buttonPicture } from '../../../../art/ui/index.ts';

// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
export const SMALL = { w: 104, h: 111 };
export const LARGE = { w: 150, h: 160 };

/** Two states side by side; the left one stands for on. */
export const toggle = (on: ButtonLook, off: ButtonLook): AtlasFrame =>
  strip({ ...SMALL, frames: [on, off].map((look) => buttonPicture(SMALL.w, SMALL.h, look)) });
