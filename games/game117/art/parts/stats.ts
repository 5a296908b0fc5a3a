import {
  arc,
  circle,
  grow,
  moved,
  newPath,
  type Paper,
  type Place,
  polygon,
  solid,
  stroke,
  together,
  union,
} from '../../../../art/ui/index.ts';

/** A lightning bolt, for seconds of boost. */
export function bolt(paper: Paper, at: Place): void {
  const shape = grow(
    polygon([
      [6, -38],
      [-22, 6],
      [-3, 6],
      [-9, 38],
      [22, -9],
      [3, -9],
    ]),
    5,
  );
  solid(paper, shape, { at, fill: ['#FFF6B0', '#FFD23C', '#FF9A1E'], wall: '#C4570F', depth: 5, inkWidth: 6, edge: 8 });
}

/** Two arrow heads that point ahead, for a close pass. */
export function passing(paper: Paper, at: Place): void {
  const one = grow(
    polygon([
      [0, -16],
      [28, 10],
      [28, 22],
      [0, -2],
      [-28, 22],
      [-28, 10],
    ]),
    4,
  );
  solid(paper, together([moved(one, 0, -17), moved(one, 0, 15)]), {
    at,
    fill: ['#C6F77A', '#5FD03A', '#2FA03A'],
    wall: '#1C7A3C',
    depth: 5,
    inkWidth: 6,
    edge: 7,
  });
}

/** A dial. Its needle points at this share of the scale. */
function dial(paper: Paper, at: Place, share: number): void {
  solid(paper, stroke(arc(0, 12, 36, 180, 360), 13), {
    at,
    fill: ['#9FE3FF', '#2E9DF2'],
    inkWidth: 5,
    edge: 5,
    shadow: 0,
  });
  const a = Math.PI * (1 + share);
  solid(paper, union(stroke(newPath(`M0 12 L${30 * Math.cos(a)} ${12 + 30 * Math.sin(a)}`), 9), circle(0, 12, 10)), {
    at,
    fill: ['#FF8A6A', '#F4513F'],
    inkWidth: 5,
    edge: 4,
    shadow: 0,
  });
}

/** Two arrows, one to each side. */
function turning(paper: Paper, at: Place): void {
  const head = (side: number) =>
    grow(
      polygon([
        [side * 42, 0],
        [side * 20, -20],
        [side * 20, 20],
      ]),
      4,
    );
  solid(paper, union(head(-1), head(1), stroke(newPath('M-24 0 L24 0'), 13)), {
    at,
    fill: ['#FFD84A', '#FFB422', '#F8931A'],
    wall: '#C9620F',
    depth: 4,
    inkWidth: 5,
    edge: 6,
    shadow: 0,
  });
}

const SIGNS = {
  speed: (paper: Paper, at: Place) => dial(paper, at, 0.42),
  top: bolt,
  pull: passing,
  turn: turning,
};
export type StatSign = keyof typeof SIGNS;
export const sign = (paper: Paper, name: StatSign, at: Place): void => SIGNS[name](paper, at);
