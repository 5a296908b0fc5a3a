import type { Canvas } from '../../../../art/base/canvas.ts';
import { type Draw, grid, picture, type Recipe, type Storing } from '../../../../art/recipe.ts';
import { drawing, type Paper } from '../../../../art/ui/index.ts';
import { type PictureName, pictureInfo } from '../../picture-list.ts';

/** One of the game's listed pictures; a sheet takes one drawing for each frame. */
export function file(name: PictureName, draw: Draw | Draw[], storing: Storing = {}): Recipe {
  const { w, h, frames, columns, file: path } = pictureInfo(name);
  if (!Array.isArray(draw)) return picture(path, w, h, draw, storing);
  if (draw.length !== frames) throw new Error(`${name} has ${frames} frames`);
  return grid({ file: path, w, h, columns, frames: draw, ...storing });
}

/** The same, drawn by a function in units from the upper left corner. */
export const sheet = (
  name: PictureName,
  count: number,
  paint: (paper: Paper, frame: number, size: { w: number; h: number }) => void,
  storing?: Storing,
): Recipe => {
  const { w, h } = pictureInfo(name);
  const frames = Array.from({ length: count }, (_, frame) => drawing(w, h, (paper) => paint(paper, frame, { w, h })));
  return file(name, frames, storing);
};
export const single = (
  name: PictureName,
  paint: (paper: Paper, size: { w: number; h: number }) => void,
  storing?: Storing,
): Recipe => {
  const { w, h } = pictureInfo(name);
  return file(
    name,
    drawing(w, h, (paper) => paint(paper, { w, h })),
    storing,
  );
};

/** Lays a finished picture with its middle at x, y, in units. */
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
