import type { AtlasFrame } from '../recipe.ts';
import { type ButtonLook, buttonPicture } from './button.ts';
import { drawing, type Paper } from './paper.ts';

// Pictures of an atlas, each in its own size.

export const moulded = (size: { w: number; h: number }, look: ButtonLook): AtlasFrame => ({
  ...size,
  draw: buttonPicture(size.w, size.h, look),
});

export const drawn = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame => ({
  w,
  h,
  draw: drawing(w, h, paint),
});
