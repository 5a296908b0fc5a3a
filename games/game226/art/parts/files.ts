import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { drawing, type Paper } from '../../../../art/ui/index.ts';
import { type PictureName, pictureInfo } from '../../picture-list.ts';

/** A picture of `picture-list.ts`, with all its frames in one drawing. */
export type Drawn = readonly [PictureName, AtlasFrame];

/** Makes a listed picture from one drawing for each frame. */
export function file(name: PictureName, draw: Draw | Draw[]): Drawn {
  const { w, h, frames, columns } = pictureInfo(name);
  if (!Array.isArray(draw)) return [name, { w, h, draw }];
  if (draw.length !== frames) throw new Error(`${name} has ${frames} frames`);
  const width = w * columns;
  const height = h * Math.ceil(frames / columns);
  const all = async () => {
    const [canvas, g] = newCanvas(width, height);
    for (const [i, one] of draw.entries())
      g.drawImage(await one(), (i % columns) * w, Math.floor(i / columns) * h, w, h);
    return canvas;
  };
  return [name, { w: width, h: height, draw: all }];
}

/** Makes a picture of `count` frames. `paint` draws each frame. */
export const sheet = (
  name: PictureName,
  count: number,
  paint: (paper: Paper, frame: number, size: { w: number; h: number }) => void,
): Drawn => {
  const { w, h } = pictureInfo(name);
  const frames = Array.from({ length: count }, (_, frame) => drawing(w, h, (paper) => paint(paper, frame, { w, h })));
  return file(name, frames);
};
export const single = (name: PictureName, paint: (paper: Paper, size: { w: number; h: number }) => void): Drawn => {
  const { w, h } = pictureInfo(name);
  return file(
    name,
    drawing(w, h, (paper) => paint(paper, { w, h })),
  );
};

/** Draws a finished picture with its middle at x, y. All measures are in the paper's units. */
export function lay(
  paper: Paper,
  canvas: Canvas,
  x: number,
  y: number,
  w: number,
  h = (w * canvas.height) / canvas.width,
) {
  paper.at().drawImage(canvas, x - w / 2, y - h / 2, w, h);
}
