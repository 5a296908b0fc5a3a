import type { Draw } from '../../../../art/recipe.ts';
import {
  drawing,
  ellipse,
  ICONS,
  moved,
  type Paper,
  SIGN,
  solid,
  star,
  TONES,
  target,
} from '../../../../art/ui/index.ts';
import { balloons } from './balloons.ts';

// Signs of the levels on the map. The game draws each kind of sign at a fixed distance from the level's position. So
// the foot of a sign is at the same distance from the middle of its picture.

/** The base under a sign, with its middle at (x, y). */
function base(paper: Paper, x: number, y: number, r: number, tone: (typeof TONES)[keyof typeof TONES]): void {
  solid(paper, ellipse(0, 0, r, r * 0.5), {
    at: [x, y],
    fill: [tone.light, tone.face, tone.low],
    wall: tone.wall,
    inkWidth: 3.4,
    depth: 5,
    edge: r * 0.18,
    shadow: 0.35,
  });
}

const thing = (paper: Paper, balloon: boolean, x: number, y: number, k: number) =>
  balloon ? balloons(paper, x, y, k) : target(paper, [x, y, k]);

const locked = (w: number, h: number): Draw =>
  drawing(w, h, (paper) => {
    const x = w / 2 - 10;
    const y = h / 2 - 4;
    base(paper, x, y, 29, TONES.grey);
    solid(paper, moved(ICONS.lock(), 0, 0, 0.3), {
      at: [x, y - 2],
      fill: SIGN,
      inkWidth: 0,
      shadow: 0.3,
      depth: 1.4,
      wall: TONES.grey.wall,
      edge: 2,
    });
  });

const open = (balloon: boolean): Draw =>
  drawing(108, 104, (paper) => {
    base(paper, 50, 60, 44, TONES.green);
    thing(paper, balloon, 50, balloon ? 47 : 40, balloon ? 0.98 : 0.74);
  });

const done = (stars: number, balloon: boolean): Draw =>
  drawing(185, 149, (paper) => {
    const x = 92.5;
    const foot = 74.5 + 40;
    base(paper, x, foot, 32, TONES.amber);
    thing(paper, balloon, x, foot - (balloon ? 16 : 17), balloon ? 0.8 : 0.52);
    for (const [i, [dx, dy, k]] of [
      [-29, -57, 0.31],
      [0, -67, 0.37],
      [29, -57, 0.31],
    ].entries())
      star(paper, [x + dx!, foot + dy!, k!], i < stars);
  });

/**
 * The signs in order: locked, open, won with one, two and three stars. The same five for levels with balloons follow.
 */
export const MAP_ICONS: Draw[] = [
  locked(87, 70),
  open(false),
  done(1, false),
  done(2, false),
  done(3, false),
  locked(86, 68),
  open(true),
  done(1, true),
  done(2, true),
  done(3, true),
];
