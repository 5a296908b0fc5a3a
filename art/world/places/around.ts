import { type Canvas, newCanvas } from '../../base/canvas.ts';
import { rgba } from '../../base/colour.ts';

// Tall phones and wide windows show more than a game's canvas. Around it the place goes on, out of focus and into the
// evening, in a picture of its own: the canvas lies in its middle.

/** What a picture shows: the canvas and this many units beyond each of its edges, `k` pixels a unit. */
export interface Frame {
  beyondX: number;
  beyondY: number;
  k: number;
}

export interface Surroundings extends Omit<Frame, 'k'> {
  /** Size of the canvas. */
  w: number;
  h: number;
  /** Draws the place for a frame, everything as large as on the canvas. */
  draw: (frame: Frame) => Canvas;
}

/** Pixels a unit: out of focus nobody misses the others. */
const K = 0.5;

/** Where a place ends. Windows that show even more have this ground (`CMain` of the class-per-file kit), never black. */
const EVENING = '#0c1034';

/** The same view for a picture that is `times` as high: all in it keeps its size. For the `fov` of places. */
export const widerFov = (fov: number, times: number): number =>
  (Math.atan(Math.tan((fov * Math.PI) / 360) * times) * 360) / Math.PI;

/** Pixels that the blur gets at each edge. */
const MARGIN = 8;

/** So far beyond the canvas, in units, the place is still sharp, and then ever less so. */
const SHARP = 70;

/** Size of the picture that `around` draws. */
export const aroundSize = ({ w, h, beyondX, beyondY }: Omit<Surroundings, 'draw'>): readonly [w: number, h: number] => [
  Math.round((w + 2 * beyondX) * K),
  Math.round((h + 2 * beyondY) * K),
];

/** What the canvas itself shows, cut out of the whole: so lamps, haze and shade go on beyond its edges. */
export function onCanvas({ w, h, beyondX, beyondY, draw }: Surroundings): Canvas {
  const [canvas, g] = newCanvas(w, h);
  g.drawImage(draw({ beyondX, beyondY, k: 1 }), -beyondX, -beyondY);
  return canvas;
}

export function around(plan: Surroundings): Canvas {
  const { beyondX, beyondY, draw } = plan;
  const [w, h] = aroundSize(plan);
  const [canvas, g] = newCanvas(w, h);
  const place = draw({ beyondX, beyondY, k: K });
  // A blur pales towards the edges of what it has: it gets more, but nothing may shift against what is sharp.
  const [wider, more] = newCanvas(w + 2 * MARGIN, h + 2 * MARGIN);
  more.drawImage(place, 0, 0, wider.width, wider.height);
  more.drawImage(place, MARGIN, MARGIN);
  g.filter = 'blur(3px)';
  g.drawImage(wider, -MARGIN, -MARGIN);
  g.filter = 'none';
  g.drawImage(sharpNear(place, plan), 0, 0);
  // It begins so gently that no edge is seen where the canvas ends, and most of the place keeps its light.
  const darken = (along: CanvasGradient, reach: number) => {
    for (let i = 0; i <= 8; i++)
      for (const at of [(reach * i) / 8, 1 - (reach * i) / 8])
        along.addColorStop(at, rgba(EVENING, (1 - i / 8) ** 2.4));
    g.fillStyle = along;
    g.fillRect(0, 0, w, h);
  };
  if (beyondX) darken(g.createLinearGradient(0, 0, w, 0), (beyondX * K) / w);
  if (beyondY) darken(g.createLinearGradient(0, 0, 0, h), (beyondY * K) / h);
  return canvas;
}

/** The place as it is seen where the canvas ends: farther out it fades away. */
function sharpNear(place: Canvas, { w, h }: Surroundings): Canvas {
  const [near, g] = newCanvas(place.width, place.height);
  const [left, top] = [(place.width - w * K) / 2, (place.height - h * K) / 2];
  const reach = SHARP * K;
  g.filter = `blur(${reach / 2.5}px)`;
  g.fillRect(left - reach / 2, top - reach / 2, w * K + reach, h * K + reach);
  g.filter = 'none';
  g.globalCompositeOperation = 'source-in';
  g.drawImage(place, 0, 0);
  return near;
}

/** How far from its sides and from its ends a picture begins to pass into its surroundings. */
interface Edges {
  sides: number;
  ends: number;
}

/** Lets a picture of the canvas' size pass into what `around` has drawn, without a seam. */
export function blendOut(canvas: Canvas, surroundings: Canvas, { sides, ends }: Edges): Canvas {
  const { width: w, height: h } = canvas;
  const [edges, g] = newCanvas(w, h);
  const fade = (gradient: CanvasGradient) => {
    gradient.addColorStop(0, '#000');
    gradient.addColorStop(1, 'rgba(0,0,0,0)');
    g.fillStyle = gradient;
    g.fillRect(0, 0, w, h);
  };
  if (sides) {
    fade(g.createLinearGradient(0, 0, sides, 0));
    fade(g.createLinearGradient(w, 0, w - sides, 0));
  }
  if (ends) {
    fade(g.createLinearGradient(0, 0, 0, ends));
    fade(g.createLinearGradient(0, h, 0, h - ends));
  }
  g.globalCompositeOperation = 'source-in';
  const left = (surroundings.width - w * K) / 2;
  const top = (surroundings.height - h * K) / 2;
  g.drawImage(surroundings, left, top, w * K, h * K, 0, 0, w, h);
  canvas.getContext('2d').drawImage(edges, 0, 0);
  return canvas;
}
