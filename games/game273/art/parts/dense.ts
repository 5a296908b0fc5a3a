import type { Draw } from '../../../../art/recipe.ts';
import { type ButtonLook, buttonPicture, drawing, type Paper } from '../../../../art/ui/index.ts';

/** Pixels of a picture for each unit of the screen. Tablets and large phones show at least this many. */
const DENSE = 1.5;
export const dense = (size: number) => Math.round(size * DENSE);

type Frame = { w: number; h: number; draw: Draw };

const sized = (w: number, h: number, draw: (w: number, h: number) => Draw): Frame => ({
  w: dense(w),
  h: dense(h),
  draw: draw(dense(w), dense(h)),
});

/** A button, or a drawing by `paint`, for an object of this size. */
export const key = (width: number, height: number, look: ButtonLook) =>
  sized(width, height, (w, h) => buttonPicture(w, h, look));
export const painted = (width: number, height: number, paint: (paper: Paper) => void) =>
  sized(width, height, (w, h) => drawing(w, h, paint, DENSE));
