import type { Canvas } from '../../base/canvas.ts';
import { render } from '../render/march.ts';
import type { Model } from '../render/model.ts';
import { paint } from '../render/paint.ts';
import type { Camera } from '../render/surface.ts';
import type { Who } from '../who.ts';

interface OwnEyes {
  w: number;
  h: number;
  /** Height of the picture in units, and the point in its centre. */
  span: number;
  middle?: [x: number, y: number];
  density?: number;
}

/** Draws hands as their owner sees them, for example `gloves()`. */
export function ownEyes(model: Model, who: Who, { w, h, span, middle = [0, 0], density = 1 }: OwnEyes): Canvas {
  const fine = 3;
  const camera: Camera = { at: [...middle, -60], eye: 60, scale: (h * fine) / span };
  const surface = render(model, w * fine, h * fine, camera, { reach: 6, coarse: fine });
  return paint(surface, who, { fine, line: 1.4 * density, innerLine: 0.9 * density, step: 2 });
}
