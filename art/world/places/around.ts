import { type Canvas, newCanvas } from '../../base/canvas.ts';
import { rgba } from '../../base/colour.ts';

// Tall phones and wide windows show more than a game's canvas. The area around the canvas shows a larger picture of the
// same place, blurred and darkened towards its edges. The canvas lies in the middle of that picture.

/** Area that a picture shows: the canvas, and this many units beyond each of its edges. `k` is the pixels per unit. */
export interface Frame {
  beyondX: number;
  beyondY: number;
  k: number;
}

export interface Surroundings extends Omit<Frame, 'k'> {
  /** Size of the canvas. */
  w: number;
  h: number;
  /** Draws the place for this area. Everything in it must be as large as on the canvas. */
  draw: (frame: Frame) => Canvas;
}

/** Pixels per unit. Half a pixel is enough, because the surroundings are blurred. */
const K = 0.5;

/** Colour at the outer edges of the surroundings. `CMain` of the class-per-file kit fills larger windows with it. */
const EVENING = '#0c1034';

/** The `fov` of a place for a picture that is `times` as high, so that everything in it keeps its size. */
export const widerFov = (fov: number, times: number): number =>
  (Math.atan(Math.tan((fov * Math.PI) / 360) * times) * 360) / Math.PI;

/** Extra pixels at each edge, for the blur. */
const MARGIN = 8;

/** The place changes from sharp to blurred within this many units beyond the canvas. */
const SHARP = 70;

/** Size of the picture that `around` draws. */
export const aroundSize = ({ w, h, beyondX, beyondY }: Omit<Surroundings, 'draw'>): readonly [w: number, h: number] => [
  Math.round((w + 2 * beyondX) * K),
  Math.round((h + 2 * beyondY) * K),
];

/**
 * The part of the place that the canvas shows. It is cut out of a larger picture, so that lamps, haze and shade
 * continue beyond the edges of the canvas.
 */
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
  // The blur fades towards the edges of its picture, so it needs a wider picture. A stretched copy of the place fills
  // the extra pixels. The place itself keeps its position, so that it fits the sharp picture on top.
  const [wider, more] = newCanvas(w + 2 * MARGIN, h + 2 * MARGIN);
  more.drawImage(place, 0, 0, wider.width, wider.height);
  more.drawImage(place, MARGIN, MARGIN);
  g.filter = 'blur(3px)';
  g.drawImage(wider, -MARGIN, -MARGIN);
  g.filter = 'none';
  g.drawImage(sharpNear(place, plan), 0, 0);
  // The dark colour begins gently, so that no edge shows where the canvas ends, and most of the place stays bright.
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

/** The sharp place near the canvas. Farther out it becomes transparent. */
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

/** Pixels over which a picture fades out: `sides` at the left and right edge, `ends` at the upper and lower edge. */
interface Edges {
  sides: number;
  ends: number;
}

/** Fades a picture of the canvas' size into the surroundings that `around` has drawn, so that no seam shows. */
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
