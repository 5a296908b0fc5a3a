import { type Context, newCanvas } from '../base/canvas.ts';
import type { AtlasFrame } from '../recipe.ts';
import { figure, type Shape, shadow, TALL } from './figure.ts';

/** Of the picture's height, from its lower edge to the feet: there is room for the shadow. */
const BELOW = 0.035;
const ABOVE = 8;

interface Hero extends Omit<Shape, 'px' | 'density' | 'w' | 'h' | 'middle' | 'above'> {
  /** Size of the picture, and how tall a standing figure is in it, in pixels. */
  w: number;
  h: number;
  px: number;
  /** 0: it stands on nothing. */
  shade?: number;
  /** Drawn behind the figure, its origin at the feet. */
  behind?: (context: Context) => void;
}

/** Somebody for a title or a result, whom a screen places by the feet: they stand in the middle, a little above the lower edge. */
export const hero = ({ w, h, px, shade = 0.5, behind, ...shape }: Hero): AtlasFrame => ({
  w,
  h,
  draw() {
    const [canvas, g] = newCanvas(w, h);
    const middle = (h * (0.5 - BELOW) * TALL) / px / Math.cos((ABOVE * Math.PI) / 180);
    // Its build is that of a figure half as tall: what is looked at most has a larger head.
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
