import { type Context, newCanvas } from '../base/canvas.ts';
import type { AtlasFrame } from '../recipe.ts';
import { figure, type Shape, shadow, TALL } from './figure.ts';

/** Space below the feet for the shadow, as a share of the picture's height. */
const BELOW = 0.035;
const ABOVE = 8;

interface Hero extends Omit<Shape, 'px' | 'density' | 'w' | 'h' | 'middle' | 'above'> {
  /** Size of the picture, and height of a standing figure in it, in pixels. */
  w: number;
  h: number;
  px: number;
  /** Strength of the shadow. 0: no shadow. */
  shade?: number;
  /** Draws something behind the figure. The origin is between its feet. */
  behind?: (context: Context) => void;
}

/** A person for a title or a result. The feet are in the middle, a little above the picture's lower edge. */
export const hero = ({ w, h, px, shade = 0.5, behind, ...shape }: Hero): AtlasFrame => ({
  w,
  h,
  draw() {
    const [canvas, g] = newCanvas(w, h);
    const middle = (h * (0.5 - BELOW) * TALL) / px / Math.cos((ABOVE * Math.PI) / 180);
    // Use the proportions of a figure 150 px high. They include a larger head, which players look at most.
    const size = { px: 150, density: px / 150, w: w / px, h: h / px, middle: [0, middle] as [number, number] };
    const person = figure({ ...shape, ...size, above: ABOVE });
    const [x, y] = person.foot;
    if (shade) shadow(g, person.joints, x, y, px, shade);
    g.translate(x, y);
    behind?.(g);
    g.translate(-x, -y);
    g.drawImage(person, 0, 0);
    return canvas;
  },
});
