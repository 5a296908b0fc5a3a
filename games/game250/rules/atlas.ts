import table from '../assets/tables/sprites_2x.json';
import { WORD_PLACES } from './word-places.ts';

/** The files of the atlas: what the first screen shows, the round, the keepers of later levels, and the words. */
export const WORDS = 3;

/** A rectangle of an atlas picture. */
export interface Frame {
  /** Which of the files it lies in. */
  file: number;
  x: number;
  y: number;
  w: number;
  h: number;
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
// Two classes of points look the same.
sprites_2x.punkteKlasse1 = sprites_2x.punkteKlasse0!;

/** One picture by name; a game without it would be at fault. */
export function frame(name: string): Frame {
  const found = sprites_2x[name];
  if (!found) throw new Error(`no picture ${name}`);
  return found;
}

/** A record of its own for a second place of the same picture. */
export const copyFrame = (frame: Frame): Frame => ({ ...frame, r: 0, o: 0, b: 0, t: 0 });

/** Records are compared by where their picture lies, so that a copy matches what it was copied from. */
export const isSame = (a: Frame, b: Frame): boolean => a.file === b.file && a.x === b.x && a.y === b.y;

const VEHICLE = frame('normal_normal_geradeaus');
const SECOND = copyFrame(VEHICLE);
/** A vehicle that trembles while it drives, and then stands. No pitch has one. */
export const fahrer_states: readonly Frame[] = Array.from({ length: 18 }, (_, i) =>
  i < 12 && i % 2 ? VEHICLE : SECOND,
);
