import { type Canvas, type Context, drawFine, newCanvas } from '../../../../art/base/canvas.ts';
import { linear, mix, rgba } from '../../../../art/base/colour.ts';
import { useFonts } from '../../../../art/base/fonts.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { circle } from '../../../../art/ui/index.ts';
import {
  box,
  chain,
  checker,
  dieShowing,
  move,
  type Part,
  planView,
  shadowGround,
  turnY,
} from '../../../../art/world/index.ts';
import { lay } from '../../../../art/world/paint.ts';
import { texture } from '../../../../art/world/texture.ts';
import { FINE, UNIT } from './place.ts';
import { SETS } from './sets.ts';

// Pieces from above. They are a little to the left of and above the centre of their pictures, to leave room for the
// shadow.

export type Side = 'white' | 'black';
const SMALL = { fine: 4, skySize: 128, sunSize: 256 };

/** Draws parts from above in a square picture. Its size and the centre of the parts are in game units. */
const above = (parts: Part[], size: number, [x, y]: readonly [number, number], options = {}) =>
  planView(parts, size * FINE, size * FINE, { unit: UNIT * FINE, origin: [x * FINE, y * FINE], ...SMALL, ...options });

/** Size of a checker's picture, and the checker's radius and centre in it. Stacked checkers touch each other. */
export const CHIP = { size: 52, r: 24, x: 25.2, y: 25 };

export const checkerFrom = (set: number, side: Side, r: number): Part => {
  const { ring, cover, ...look } = SETS[set - 1]![side];
  return checker(r, r * 0.36, { ring, cover, ...look });
};

const NIGHT = '#0b0e33';

export const chip =
  (set: number, side: Side): Draw =>
  () => {
    const checker = [checkerFrom(set, side, CHIP.r / UNIT), shadowGround(1, 0.7)];
    const canvas = above(checker, CHIP.size, [CHIP.x, CHIP.y + 1.3], { tilt: 0.15 });
    shadeChecker(canvas, SETS[set - 1]![side].colour, CHIP.x * FINE, CHIP.y * FINE, CHIP.r * FINE);
    return canvas;
  };

/** Paints light and shade on the flat faces of a checker: the rim looks raised, and the middle hollow. */
export function shadeChecker(canvas: Canvas, colour: string, x: number, y: number, r: number): void {
  const g = canvas.getContext('2d');
  const dark = mix(colour, NIGHT, 0.6);
  const face = (part: number, from: string, to: string) => {
    const reach = r * part;
    const fill = g.createLinearGradient(x - reach * 0.5, y - reach * 0.8, x + reach * 0.5, y + reach * 0.8);
    fill.addColorStop(0, rgba(from, 0.34));
    fill.addColorStop(0.45, rgba(from, 0));
    fill.addColorStop(0.55, rgba(to, 0));
    fill.addColorStop(1, rgba(to, 0.34));
    g.fillStyle = fill;
    g.fill(circle(x, y, reach));
  };
  face(0.98, '#ffffff', dark);
  face(0.6, dark, '#ffffff');
}

/** The shadow of a checker on the board or in flight, in the middle of its picture. */
export const chipShadow: Draw = () =>
  drawFine(76 * FINE, 76 * FINE, (g, k) => {
    g.scale(FINE, FINE);
    g.filter = `blur(${4 * k * FINE}px)`;
    g.fillStyle = NIGHT;
    g.fill(circle(38, 38, CHIP.r));
  });

/** Colours of a checker's round side from left to right, for a checker in a tray. */
function roundSide(g: Context, colour: string): CanvasGradient {
  const fill = g.createLinearGradient(1, 0, 47, 0);
  fill.addColorStop(0, mix(colour, NIGHT, 0.25));
  fill.addColorStop(0.25, mix(colour, '#ffffff', 0.25));
  fill.addColorStop(0.6, colour);
  fill.addColorStop(1, mix(colour, NIGHT, 0.4));
  return fill;
}

/** A checker in a tray, seen from the side. It is 14 units high, but stacked checkers are only 12 units apart. */
export const chipFromSide =
  (set: number, side: Side): Draw =>
  () => {
    const { colour, ring = colour } = SETS[set - 1]![side];
    return drawFine(48 * FINE, 14 * FINE, (g) => {
      g.scale(FINE, FINE);
      const bar = (x: number, y: number, h: number, round: number, fill: string | CanvasGradient) => {
        g.fillStyle = fill;
        g.beginPath();
        g.roundRect(x, y, 48 - 2 * x, h, round);
        g.fill();
      };
      bar(0, 0, 14, 4.5, mix(colour, NIGHT, 0.62));
      bar(1, 0.8, 11.4, 4, roundSide(g, colour));
      bar(1, 5.4, 2.4, 0, roundSide(g, ring));
      bar(4, 1.6, 1.6, 0.8, rgba('#ffffff', 0.35));
    });
  };

/** Radians by which each number's picture is turned, so that a rolling die seems to tumble. */
const ASKEW = [0, -0.13, 0.1, 0.16, -0.08, 0.05, -0.17];

/** A die from above. Used dice are dark. */
export const die =
  (number: number, isUsed: boolean): Draw =>
  () => {
    const edge = 0.6;
    const at = chain(move(0, edge / 2, 0), turnY(ASKEW[number]!));
    const canvas = above([dieShowing(number, edge, at), shadowGround(2, 0.6)], 86, [40, 45], { skySize: 192 });
    if (!isUsed) return canvas;
    const g = canvas.getContext('2d');
    g.globalCompositeOperation = 'source-atop';
    g.fillStyle = 'rgba(24,28,72,.56)';
    g.fillRect(0, 0, canvas.width, canvas.height);
    return canvas;
  };

/** The doubling cube with its number on top. */
export function cubePart(text: string, edge: number, colour = '#d81f2c'): Part {
  useFonts();
  const [drawn, g] = newCanvas(128, 128);
  g.font = `${text.length > 1 ? 92 : 112}px "Lilita One"`;
  g.textAlign = 'center';
  g.fillStyle = '#fff';
  g.fillText(text, 64, text.length > 1 ? 97 : 104);
  const letters = texture(drawn);
  const ink = linear('#fff6e0');
  const half = edge / 2;
  return {
    mesh: box(edge, edge, edge, edge * 0.14, 5),
    at: move(0, half, 0),
    material: {
      colour: linear(colour),
      rough: 0.12,
      mirror: 0.05,
      selfLight: 0.05,
      paint(s) {
        const [x, y, z] = s.local;
        if (y < half * 0.9) return;
        lay(s.colour, ink, letters(0.5 + x / edge, 0.5 + z / edge, s.pixel > edge / 100 ? 1 : 0)[3]!);
      },
    },
  };
}

export const cube =
  (value: number): Draw =>
  () =>
    above([cubePart(String(value), 0.36), shadowGround(1.4, 0.6)], 56, [26, 31], { skySize: 192 });
