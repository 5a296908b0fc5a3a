import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { INK, roundRect } from '../../../../art/ui/index.ts';
import { trackPicture } from '../../../../art/world/track/track-picture.ts';
import { DESIGNS, type TrackDesign } from './designs.ts';
import { PREVIEW } from './level-board.ts';

const TURN = Math.PI / 4;

/**
 * A track from above, as the player sees it in a race. One unit of the track is `scale` pixels wide and half as high.
 */
export function fromAbove(
  w: number,
  h: number,
  design: TrackDesign,
  scale: number,
  [x, y] = [400, 400],
  density = 1,
): Canvas {
  const [canvas, context] = newCanvas(w, h);
  context.fillStyle = design.scenery.beyond;
  context.fillRect(0, 0, w, h);
  context.translate(w / 2, h / 2);
  context.scale(scale, scale / 2);
  context.rotate(-TURN);
  context.drawImage(trackPicture(design, density), -x, -y, 800, 800);
  return canvas;
}

/** The preview of a whole track, in a frame. */
export const preview =
  (track: number): Draw =>
  () => {
    const { w, h } = PREVIEW;
    const fine = 3;
    const [canvas, context] = newCanvas(w * fine, h * fine);
    context.scale(fine, fine);
    const edge = roundRect(2.5, 2.5, w - 5, h - 5, 15);
    context.save();
    context.clip(edge);
    context.drawImage(fromAbove(w * fine, h * fine, DESIGNS[track]!, 0.31 * fine), 0, 0, w, h);
    context.restore();
    context.strokeStyle = INK;
    context.lineWidth = 4;
    context.stroke(edge);
    const [small, out] = newCanvas(w, h);
    out.drawImage(canvas, 0, 0, w, h);
    return small;
  };
