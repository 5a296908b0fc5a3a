import type { Frame, Picture } from '../frames.ts';

/** The part of a game's `Pictures` that the drawing functions of this folder need. */
export interface Named<Name> {
  readonly ctx: CanvasRenderingContext2D;
  sheet(name: Name): { img: Picture };
  frame(name: Name): Frame;
}
