import table from '../assets/tables/sprites_2x.json';

/** A rectangle of an atlas picture. */
export interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
  r: number;
  o: number;
  b: number;
  t: number;
}

const frameOf = ([x = 0, y = 0, w = 0, h = 0]: readonly number[]): Frame => ({ x, y, w, h, r: 0, o: 0, b: w, t: h });

/** All pictures of the game by name. */
export const sprites_2x: Record<string, Frame> = Object.fromEntries(
  Object.entries(table as Record<string, number[]>).map(([name, place]) => [name, frameOf(place)]),
);
// Two classes of points look the same.
sprites_2x.punkteKlasse1 = sprites_2x.punkteKlasse0!;

/** One picture by name; a game without it would be at fault. */
export function frame(name: string): Frame {
  const found = sprites_2x[name];
  if (!found) throw new Error(`no picture ${name}`);
  return found;
}

/** A record of its own for a second place of the same picture. */
export const dupliziereSprite = ({ x, y, w, h }: Frame): Frame => ({ x, y, w, h, r: 0, o: 0, b: 0, t: 0 });

/** Records are compared by where their picture lies, so that a copy matches what it was copied from. */
export const isSame = (a: Frame, b: Frame): boolean => a.x === b.x && a.y === b.y;
