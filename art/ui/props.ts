import type { Context } from '../base/canvas.ts';
import { mix, rgba } from '../base/colour.ts';
import { INK } from './palette.ts';
import type { Paper, Place } from './paper.ts';
import { circle, cut, ellipse, grow, type Path, polygon, roundRect, soften, union } from './path.ts';
import { dished, MATERIAL } from './relief.ts';
import { solid } from './solid.ts';
import { glyphs } from './text.ts';

// Sports equipment for titles, cards and buttons. It has dark outlines, unlike the objects in the games themselves.

const dots = (context: Context, colour: string, gap: number, r: number, box: [number, number, number, number]) => {
  context.fillStyle = colour;
  for (let y = box[1], row = 0; y < box[3]; y += gap, row++)
    for (let x = box[0] + ((row % 2) * gap) / 2; x < box[2]; x += gap) context.fill(circle(x, y, r));
};

/** A table tennis bat with its handle at the bottom. It is about 127 units high, or more with a longer `handle`. */
export function bat(
  paper: Paper,
  at: Place,
  rubber: readonly string[] = ['#FF7A5C', '#E63B34', '#B7213A'],
  handle = 44,
): void {
  const neck = polygon([
    [-26, 10],
    [26, 10],
    [10, 34],
    [-10, 34],
  ]);
  solid(paper, roundRect(-9.5, 20, 19, handle, 7), {
    at,
    fill: ['#F3BE77', '#D08A42', '#9A5A2A'],
    inkWidth: 4,
    depth: 3,
    wall: '#6E3B1C',
    edge: 8,
    paint: (context) => {
      if (paper.bold) return;
      const end = 22 + handle;
      context.strokeStyle = 'rgba(110,55,20,.35)';
      context.lineWidth = 1.4;
      for (const x of [-4, 0, 4]) {
        context.beginPath();
        context.moveTo(x, 20);
        context.bezierCurveTo(x + 1.5, 36, x - 1.5, end - 16, x, end);
        context.stroke();
      }
    },
  });
  solid(paper, soften(union(circle(0, -14, 38), neck), 3), {
    at,
    fill: rubber,
    inkWidth: 4,
    depth: 4,
    wall: '#E9BE82',
    edge: 7,
    high: 0.55,
    soft: 0.6,
    paint: (context) => {
      if (!paper.bold) dots(context, 'rgba(90,8,40,.16)', 4.6, 1.1, [-44, -56, 44, 30]);
      context.fillStyle = '#F1C98E';
      context.fillRect(-40, 17, 80, 43);
      context.fillStyle = 'rgba(120,60,20,.5)';
      context.fillRect(-40, 16, 80, 1.6);
    },
  });
}

export interface SphereLook {
  /** Colours of the light, middle and dark parts. */
  fill: readonly string[];
  inkWidth?: number;
  paint?: (context: Context) => void;
  glow?: string;
  /** Strength of the sharp white highlight. */
  window?: number;
  /** Strength of the shadow on the dark side. White balls need less. */
  shade?: number;
  /** Colour of the light that the floor reflects. */
  bounce?: string;
}

/** A ball. It has no raised border, but painted shadow, a sharp highlight and a crescent of light from below. */
export function sphere(paper: Paper, at: Place, r: number, o: SphereLook): void {
  const { fill, inkWidth = 4, glow = '#FFFFFF', window = 0.85, shade = 0.55, bounce = '#BFE6D0' } = o;
  const unit = (at[2] ?? 1) * paper.k;
  const cover = (context: Context, stops: readonly string[], ball: [number, number, number, number, number]) => {
    const [x, y, from, outerX, outerY] = ball;
    const gradient = context.createRadialGradient(r * x, r * y, r * from, r * outerX, r * outerY, r * 1.14);
    stops.forEach((colour, i) => {
      gradient.addColorStop(i / (stops.length - 1), colour);
    });
    context.fillStyle = gradient;
    context.fillRect(-r - 2, -r - 2, 2 * r + 4, 2 * r + 4);
  };
  solid(paper, circle(0, 0, r), {
    at,
    fill: fill[1],
    inkWidth,
    edge: r,
    high: 0.2,
    material: { ...MATERIAL.matte, light: 0, shade: 0, bounce: 0 },
    paint: (context) => {
      cover(context, fill, [-0.34, -0.44, 0.05, -0.1, -0.12]);
      o.paint?.(context);
      cover(context, [rgba('#100C3A', 0), rgba('#100C3A', shade)], [-0.26, -0.34, 0.55, -0.12, -0.16]);
    },
    after: (context) => {
      context.filter = `blur(${r * 0.03 * unit}px)`;
      context.fillStyle = rgba(bounce, 0.5);
      context.fill(cut(circle(0, 0, r * 0.93), circle(-r * 0.13, -r * 0.15, r * 0.92)));
      context.rotate(-0.72);
      context.translate(0, -r * 0.66);
      context.filter = `blur(${r * 0.012 * unit}px)`;
      context.fillStyle = rgba(glow, window);
      context.fill(ellipse(0, 0, r * 0.3, r * 0.13));
      context.fillStyle = rgba(glow, window * 0.8);
      context.fill(circle(r * 0.42, r * 0.07, r * 0.055));
    },
  });
}

/** A plain small ball, 60 units wide. */
export const ball = (paper: Paper, at: Place, fill: readonly string[] = ['#FFFFFF', '#FFF3DC', '#E8CFA6']) =>
  sphere(paper, at, 30, { fill, shade: 0.4, bounce: '#FFE9B8' });

/** A billiard ball with its number, 92 units wide. */
export const poolBall = (
  paper: Paper,
  at: Place,
  number = '8',
  fill: readonly string[] = ['#5B6180', '#2A2D49', '#0E0F26'],
) =>
  sphere(paper, at, 46, {
    fill,
    bounce: '#57C79A',
    paint: (context) => {
      context.fillStyle = '#FFF8E6';
      context.fill(ellipse(0, 3, 26, 25));
      const size = number.length > 1 ? 38 : 46;
      const digits = glyphs(number, { size });
      context.save();
      context.fillStyle = '#14152F';
      context.translate(-digits.width / 2, 3 + size * 0.357);
      for (const digit of digits.shapes) context.fill(digit);
      context.restore();
    },
  });

/** An air hockey mallet from above, 88 units wide. */
export function mallet(paper: Paper, at: Place, fill: readonly string[] = ['#FF8A6A', '#F4513F', '#C3233F']): void {
  solid(paper, circle(0, 0, 44), {
    at,
    fill,
    inkWidth: 4,
    depth: 6,
    wall: mix(fill[2], INK, 0.45),
    soft: 0.6,
    profile: dished(9, 6, 5, 9, 15),
  });
  solid(paper, circle(0, -2, 19), {
    at,
    fill: [mix(fill[0], '#FFFFFF', 0.15), fill[0], fill[1]],
    inkWidth: 0,
    depth: 4,
    wall: fill[2],
    edge: 17,
    high: 0.7,
    soft: 0.8,
    material: MATERIAL.gloss,
    shadow: 0.5,
  });
}

/** An air hockey puck from above, 80 units wide. */
export const puck = (paper: Paper, at: Place, fill: readonly string[] = ['#EAFF9C', '#A9EC45', '#62C236']) =>
  solid(paper, circle(0, 0, 40), {
    at,
    fill,
    inkWidth: 5.5,
    depth: 8,
    wall: mix(fill[2], INK, 0.45),
    soft: 0.6,
    profile: dished(9, 6, 5, 9, 14),
  });

/** An arrow that flies to the right. Without `head`, its tip is hidden in a target. */
export function arrow(paper: Paper, at: Place, length = 150, head = true): void {
  const half = length / 2;
  const feather = (side: number): Path =>
    grow(
      polygon([
        [-half + 2, 0],
        [-half - 12, side * 15],
        [-half + 16, side * 15],
        [-half + 32, 0],
      ]),
      1.5,
    );
  const common = { at, inkWidth: 3.4 };
  solid(paper, feather(-1), { ...common, fill: ['#FF9A7A', '#F4513F'], edge: 3, high: 0.6 });
  solid(paper, feather(1), { ...common, fill: ['#E23C3C', '#A81F3F'], edge: 3, high: 0.6 });
  solid(paper, roundRect(-half, -3, length, 6, 3), {
    ...common,
    fill: ['#FFE6B0', '#C98A45', '#8A5127'],
    edge: 3,
    high: 0.9,
  });
  if (!head) return;
  const point = polygon([
    [half + 24, 0],
    [half - 4, -9],
    [half + 2, 0],
    [half - 4, 9],
  ]);
  solid(paper, grow(point, 1.5), { ...common, fill: ['#FFFFFF', '#BFD0E6', '#7F93B5'], edge: 6, high: 0.7 });
}

/** A billiard cue with its tip on the left. */
export function cue(paper: Paper, at: Place, length = 300): void {
  const half = length / 2;
  const shape = polygon([
    [-half, -3.2],
    [half, -6.5],
    [half, 6.5],
    [-half, 3.2],
  ]);
  solid(paper, shape, {
    at,
    fill: ['#FFE9BE', '#E0A559', '#A3652D'],
    inkWidth: 3.6,
    depth: 1.5,
    wall: '#6E3B1C',
    paint: (context) => {
      const band = (x: number, width: number, colour: string) => {
        context.fillStyle = colour;
        context.fillRect(x, -9, width, 18);
      };
      band(-half - 1, 6, '#2B7FE0');
      band(-half + 5, 9, '#FFF8E6');
      band(half * 0.28, half, '#2A1B3D');
      band(half * 0.28, 4, '#F3BC3A');
      band(half * 0.42, 4, '#F3BC3A');
      band(half - 14, 14, '#F3BC3A');
    },
  });
}

/** An archery target, 92 units wide. */
export function target(paper: Paper, at: Place): void {
  const rings = [
    [46, '#FFFBEF'],
    [37.5, '#2E3158'],
    [29, '#3FA7F2'],
    [20, '#F4513F'],
    [11, '#FFC93A'],
  ] as const;
  solid(paper, circle(0, 0, 46), {
    at,
    fill: '#FFFFFF',
    inkWidth: 4,
    depth: 6,
    wall: '#B9783C',
    edge: 5,
    high: 0.6,
    paint: (context) => {
      for (const [r, colour] of rings) {
        context.fillStyle = colour;
        context.fill(circle(0, 0, r));
      }
    },
  });
}
