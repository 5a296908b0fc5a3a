import { mix } from '../../../../art/base/colour.ts';
import { lerp, smooth, TAU } from '../../../../art/base/maths.ts';
import type { Paper } from '../../../../art/ui/index.ts';

/** The place of the net, from the ring to its lower end at rest. */
export interface NetPlace {
  x: number;
  top: number;
  bottom: number;
  topRadius: number;
  bottomRadius: number;
  /** The net's circles look like flat ovals. This is their height as a share of their width. */
  flat: number;
}

/** The shape of the moving net at one moment. All numbers are 0 at rest. */
export interface Swing {
  /** How far the ball inside pushes the net out, and where: `at` is a share of the net's length, from the top. */
  bulge: number;
  at: number;
  /** How much longer (+) or shorter (−) the net is, as a share of its length. */
  stretch: number;
  /** The lower end opens (+) or closes (−), as a share of its radius. */
  flare: number;
  /** How far the lower end swings to the side. */
  sway: number;
}
export const STILL: Swing = { bulge: 0, at: 0, stretch: 0, flare: 0, sway: 0 };

interface Spot {
  x: number;
  y: number;
}

const CORDS = 11;
/** Knots from top to bottom. */
const ROWS = 6;
const STEPS = 30;

/**
 * Draws two sets of slanted cords that cross in knots. The back of the net shows through the front, darker and thinner.
 */
export function net(paper: Paper, place: NetPlace, swing: Swing): void {
  const { x, top, bottom, topRadius, bottomRadius, flat } = place;
  const point = (turn: number, t: number) => {
    const waist = -0.07 * Math.sin(Math.PI * t);
    const open = swing.flare * smooth(0.35, 1, t);
    const pushed = swing.bulge * Math.exp(-(((t - swing.at) / 0.24) ** 2));
    const r = lerp(topRadius, bottomRadius, t) * (1 + waist + open) + pushed;
    const down = (bottom - top) * (t + swing.stretch * t ** 1.6);
    return {
      x: x + r * Math.cos(turn) + swing.sway * t * t,
      y: top + down + r * flat * Math.sin(turn),
      front: Math.sin(turn),
    };
  };
  const strands: { front: number; path: Spot[] }[] = [];
  for (const lean of [-1, 1]) {
    for (let cord = 0; cord < CORDS; cord++) {
      for (let row = 0; row < ROWS; row++) {
        // The piece of a cord from one knot to the next.
        const path: Spot[] = [];
        let front = 0;
        for (let i = 0; i <= STEPS / ROWS; i++) {
          const part = i / (STEPS / ROWS);
          const t = (row + part) / ROWS;
          const turn = ((cord + lean * 0.5 * (row + part)) / CORDS) * TAU + 0.14;
          const p = point(turn, t);
          front += p.front / (STEPS / ROWS + 1);
          path.push(p);
        }
        strands.push({ front, path });
      }
    }
  }
  const context = paper.at();
  context.lineCap = 'round';
  const draw = (path: Spot[], colour: string, width: number, dy = 0) => {
    context.beginPath();
    for (const [i, p] of path.entries()) i ? context.lineTo(p.x, p.y + dy) : context.moveTo(p.x, p.y + dy);
    context.strokeStyle = colour;
    context.lineWidth = width;
    context.stroke();
  };
  const behind = strands.filter(({ front }) => front < 0);
  const before = strands.filter(({ front }) => front >= 0);
  context.globalAlpha = 0.34;
  for (const { path } of behind) draw(path, '#A3AEDF', 2.6);
  context.globalAlpha = 1;
  for (const { path } of before) draw(path, '#4A5796', 5.4, 1.1);
  for (const { path, front } of before) {
    const away = smooth(-0.2, 1, (path[path.length >> 1]!.x - x) / topRadius); // the right side is in the shade
    draw(path, mix(mix('#BCC7F0', '#FFFFFF', smooth(0, 0.5, front)), '#B4BFE8', away * 0.75), 4.3);
  }
}
