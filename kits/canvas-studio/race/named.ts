import type { Frame, Picture } from '../frames.ts';

/** Pictures by name, as a game's `Pictures` has them. */
export interface Named<Name> {
  readonly ctx: CanvasRenderingContext2D;
  sheet(name: Name): { img: Picture };
  frame(name: Name): Frame;
}
