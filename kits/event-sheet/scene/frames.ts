import type { Outline } from '../geometry/outline.ts';

/** How large a frame is, in the screen's units, and what else it has of its own. */
export interface Frame {
  width: number;
  height: number;
  originX?: number;
  originY?: number;
  outline?: Outline;
  /** Places on it by name, from its top left corner, in the units of its size. */
  points?: Record<string, readonly [x: number, y: number]>;
}

/** The frames of an object by the names of its animations; '' for one without a name. */
export type Frames = Record<string, readonly Frame[]>;

/** What a picture's name in a sheet tells: `object`, `object/NN` or `object/animation/NN`. */
export function partsOf(name: string): { object: string; animation: string } {
  const [object = '', ...rest] = name.split('/');
  return { object, animation: rest.length > 1 ? rest[0]! : '' };
}

/** An animation's frames; without its name, or one of that name, those of the first one. */
export const animationOf = <T>(animations: ReadonlyMap<string, T> | undefined, name: string): T | undefined =>
  animations?.get(name) ?? animations?.values().next().value;

/**
 * The sizes that an object's frames have in the table of their sheet, for pictures that differ in size.
 * `unit` is how many of the screen's units a pixel of the sheet is.
 */
export function framesOf(table: Record<string, readonly number[]>, object: string, unit = 1): Frames {
  const frames: Record<string, Frame[]> = {};
  for (const name of Object.keys(table).sort()) {
    const parts = partsOf(name);
    if (parts.object !== object) continue;
    // By their places: WebKit's compiler trips over a list of six and more that is taken apart in a busy loop's rare branch.
    const { 2: w = 0, 3: h = 0, 6: width = w, 7: height = h } = table[name]!;
    const list = (frames[parts.animation] ??= []);
    list.push({ width: width * unit, height: height * unit });
  }
  return frames;
}
