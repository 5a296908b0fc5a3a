import table from '../assets/tables/sprites_2x.json';
import { WORD_PLACES } from './word-places.ts';

/**
 * Numbers of the atlas files: 0 for the first screen, 1 for a round, 2 for the goalkeepers of later levels, and this
 * one for words.
 */
export const WORDS = 3;

/** A rectangle of an atlas picture. */
export interface Frame {
  /** Number of the file that contains the picture. */
  file: number;
  x: number;
  y: number;
  w: number;
  h: number;
  /** The game doesn't use these four values. Scripts of the page may read them. */
  r: number;
  o: number;
  b: number;
  t: number;
}

// biome-ignore format: one line for the place, one for its edges
const frameOf = (x: number, y: number, w: number, h: number, file: number): Frame => ({
  file, x, y, w, h,
  r: 0, o: 0, b: w, t: h,
});

/** All pictures of the game by name. */
export const sprites_2x: Record<string, Frame> = Object.fromEntries([
  ...Object.entries(table as Record<string, number[]>).map(([name, [x, y, w, h, , , , , file]]) => [
    name,
    frameOf(x!, y!, w!, h!, file ?? 0),
  ]),
  ...Object.entries(WORD_PLACES).map(([name, { x, y, w, h }]) => [name, frameOf(x, y, w, h, WORDS)]),
]);
// Two classes of points have the same picture.
sprites_2x.punkteKlasse1 = sprites_2x.punkteKlasse0!;

/** Returns a picture by name, and throws if it doesn't exist. */
export function frame(name: string): Frame {
  const found = sprites_2x[name];
  if (!found) throw new Error(`no picture ${name}`);
  return found;
}

/** Copies a frame, so that the same picture in a second place has its own record. */
export const copyFrame = (frame: Frame): Frame => ({ ...frame, r: 0, o: 0, b: 0, t: 0 });

/** Whether two frames show the same picture. A copy is the same as its original. */
export const isSame = (a: Frame, b: Frame): boolean => a.file === b.file && a.x === b.x && a.y === b.y;

const VEHICLE = frame('normal_normal_geradeaus');
const SECOND = copyFrame(VEHICLE);
/** Frames of a vehicle that trembles while it drives and then stops. The game itself has no vehicle. */
export const fahrer_states: readonly Frame[] = Array.from({ length: 18 }, (_, i) =>
  i < 12 && i % 2 ? VEHICLE : SECOND,
);
