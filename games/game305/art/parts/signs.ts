import { moved, type Path, polyline, stroke, together } from '../../../../art/ui/index.ts';

/** One corner of a screen, in a box of 100. */
const corner = (size: number) =>
  polyline([
    [-size, size * 0.1],
    [-size, -size],
    [size * 0.1, -size],
  ]);

/** Four corners that point outwards: the game may fill the screen. */
function corners(away: number, turn: number): Path {
  const one = stroke(moved(corner(15), 0, 0, 1, turn), 15);
  return together([0, 1, 2, 3].map((k) => moved(moved(one, -away, -away), 0, 0, 1, (k * Math.PI) / 2)));
}

export const expand = (): Path => corners(21, 0);
/** … and inwards: it fills the screen, and may shrink again. */
export const shrinkBack = (): Path => corners(24, Math.PI);
