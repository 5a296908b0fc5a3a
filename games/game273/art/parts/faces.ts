import { linear } from '../../../../art/base/colour.ts';
import { smooth, type Vec3 } from '../../../../art/base/maths.ts';
import type { BallSkin } from '../../../../art/world/balls/skin.ts';
import { lay, set } from '../../../../art/world/paint.ts';

// Balls with a face. It is painted on the side towards positive z.

const ELLIPSE_EDGE = 0.05;
/** How much an oval around `cx`, `cy` covers the point `x`, `y`: from 0 to 1. */
const oval = (x: number, y: number, cx: number, cy: number, rx: number, ry: number) =>
  1 - smooth(1 - ELLIPSE_EDGE, 1 + ELLIPSE_EDGE, Math.hypot((x - cx) / rx, (y - cy) / ry));

const BLACK = linear('#22202e');
const WHITE = linear('#ffffff');

export function smiley(): BallSkin {
  const [yellow, amber, mouth, tongue] = ['#ffd81f', '#ffb400', '#6e1420', '#ff5a70'].map(linear) as Vec3[];
  return {
    rough: 0.12,
    mirror: 0.045,
    paint(s, x, y, z) {
      set(s.colour, yellow!);
      lay(s.colour, amber!, smooth(0.3, 1, -y) * 0.7);
      if (z < 0) return;
      for (const side of [-0.3, 0.3]) {
        lay(s.colour, BLACK, oval(x, y, side, 0.27, 0.12, 0.2));
        lay(s.colour, WHITE, oval(x, y, side - 0.035, 0.35, 0.042, 0.06));
      }
      const grin = Math.min(oval(x, y, 0, -0.08, 0.56, 0.52), smooth(-0.09, -0.12, y));
      lay(s.colour, mouth!, grin);
      lay(s.colour, tongue!, Math.min(grin, oval(x, y, 0, -0.62, 0.32, 0.24)));
      lay(s.colour, WHITE, Math.min(grin, smooth(-0.2, -0.17, y)));
    },
  };
}

export function panda(): BallSkin {
  const [fur, blush] = ['#f8f8fb', '#ff9db0'].map(linear) as Vec3[];
  return {
    rough: 0.5,
    mirror: 0.03,
    paint(s, x, y, z) {
      set(s.colour, fur!);
      for (const side of [-1, 1]) {
        const ear = Math.hypot(x - side * 0.66, y - 0.72, z - 0.1);
        lay(s.colour, BLACK, 1 - smooth(0.3, 0.33, ear));
      }
      // The panda's arms, which it has folded in front of itself.
      if (y < 0) lay(s.colour, BLACK, smooth(0.64, 0.67, Math.hypot(x, z - 0.5) - 0.2 * y) * smooth(-0.42, -0.45, y));
      if (z < 0) return;
      for (const side of [-1, 1]) {
        const px = x - side * 0.33;
        const py = y - 0.12;
        lay(s.colour, BLACK, oval(px * 0.85 + side * py * 0.5, py * 0.85 - side * px * 0.5, 0, 0, 0.17, 0.24));
        lay(s.colour, WHITE, oval(x, y, side * 0.31, 0.16, 0.085, 0.1));
        lay(s.colour, BLACK, oval(x, y, side * 0.3, 0.15, 0.055, 0.07));
        lay(s.colour, blush!, oval(x, y, side * 0.5, -0.2, 0.13, 0.08) * 0.8);
      }
      lay(s.colour, BLACK, oval(x, y, 0, -0.1, 0.1, 0.065));
      for (const side of [-1, 1]) {
        const ring = Math.abs(Math.hypot(x - side * 0.09, y + 0.2) - 0.09);
        if (y < -0.2) lay(s.colour, BLACK, 1 - smooth(0.018, 0.03, ring));
      }
    },
  };
}

export function ladybird(): BallSkin {
  const [red, dark] = ['#f5161c', '#b00a20'].map(linear) as Vec3[];
  const spots: Vec3[] = [
    [0.42, 0.15, 0.89],
    [0.75, -0.3, 0.6],
    [0.35, -0.62, 0.7],
    [0.85, 0.35, 0.1],
    [0.7, -0.6, -0.35],
    [0.5, 0.2, -0.84],
    [0.3, -0.5, -0.8],
  ];
  return {
    rough: 0.06,
    mirror: 0.05,
    height: (x, y) => (y < 0.5 ? -0.05 * (1 - smooth(0.01, 0.05, Math.abs(x))) : 0),
    paint(s, x, y, z) {
      set(s.colour, red!);
      lay(s.colour, dark!, smooth(0.2, 1, -y) * 0.6);
      lay(s.colour, BLACK, 1 - smooth(0.012, 0.024, Math.abs(x)));
      const near = Math.max(...spots.map((p) => Math.abs(x) * p[0] + y * p[1] + z * p[2]));
      lay(s.colour, BLACK, smooth(0.968, 0.974, near));
      lay(s.colour, BLACK, smooth(0.5, 0.52, y + 0.12 * x * x));
      if (z < 0) return;
      for (const side of [-1, 1]) {
        lay(s.colour, WHITE, oval(x, y, side * 0.25, 0.69, 0.14, 0.13));
        lay(s.colour, BLACK, oval(x, y, side * 0.22, 0.67, 0.065, 0.075));
      }
    },
  };
}
