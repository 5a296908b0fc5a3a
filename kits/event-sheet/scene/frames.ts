import type { Outline } from '../geometry/outline.ts';

/** A frame's size in the screen's units, and its own origin, outline and points, if it has any. */
export interface Frame {
  width: number;
  height: number;
  originX?: number;
  originY?: number;
  outline?: Outline;
  /** Named points of the frame, measured from its top left corner in the same units as its size. */
  points?: Record<string, readonly [x: number, y: number]>;
}

/** An object's frames by the name of their animation. An animation without a name has the key ''. */
export type Frames = Record<string, readonly Frame[]>;

/** Splits the name of a picture in a sheet: `object`, `object/NN` or `object/animation/NN`. */
export function partsOf(name: string): { object: string; animation: string } {
  const [object = '', ...rest] = name.split('/');
  return { object, animation: rest.length > 1 ? rest[0]! : '' };
}

/** Returns the animation with this name, or the first animation if there is none. */
export const animationOf = <T>(animations: ReadonlyMap<string, T> | undefined, name: string): T | undefined =>
  animations?.get(name) ?? animations?.values().next().value;

/**
 * Returns the sizes of an object's frames from the table of their sheet, for pictures that differ in size. `unit` is
 * the size of one pixel of the sheet, in the screen's units.
 */
export function framesOf(table: Record<string, readonly number[]>, object: string, unit = 1): Frames {
  const frames: Record<string, Frame[]> = {};
  for (const name of Object.keys(table).sort()) {
    const parts = partsOf(name);
    if (parts.object !== object) continue;
    // Read by index, because WebKit's compiler can fail on array patterns of six or more values.
    const { 2: w = 0, 3: h = 0, 6: width = w, 7: height = h } = table[name]!;
    const list = (frames[parts.animation] ??= []);
    list.push({ width: width * unit, height: height * unit });
  }
  return frames;
}
