import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, enlarged, type Paper } from '../../../../art/ui/index.ts';
import { type RoadsideLook, roadside } from '../../../../art/world/places/roadside.ts';
import { drawBands, type RoadLook, roadBands } from '../../../../art/world/places/side-road.ts';

export const [W, H] = [700, 450];
const K = 2;

interface Scene {
  arena: RoadsideLook;
  road: RoadLook;
  /** Y at which the road begins. */
  horizon: number;
  scroll?: number;
  blur?: number;
  /** Darkness from 0 to 1. */
  shade?: number;
}

/** A race track as the background of a menu. */
export function scene({ arena, road, horizon, scroll = 120, blur = 0, shade = 0 }: Scene): Canvas {
  const [large, context] = newCanvas(W * K, H * K);
  const scale = horizon / 180;
  context.scale(K * scale, K * scale);
  drawBands(context, roadBands(road, K), scroll, K);
  context.drawImage(roadside(arena, K), scroll * K, 0, W * K, 203 * K, 0, -23, W, 203);
  const [out, painter] = newCanvas(W, H);
  painter.filter = blur ? `blur(${blur}px)` : 'none';
  const margin = 2 * blur;
  painter.drawImage(large, -margin, -margin, W + 2 * margin, H + 2 * margin);
  painter.filter = 'none';
  painter.fillStyle = rgba('#10144A', shade);
  painter.fillRect(0, 0, W, H);
  return out;
}

/** Draws something over a picture. */
export const over =
  (ground: () => Canvas, paint: (paper: Paper) => void): Draw =>
  () => {
    const below = ground();
    const [canvas, context] = newCanvas(W, H);
    context.drawImage(below, 0, 0);
    context.drawImage(enlarged(drawing(W, H, paint))() as Canvas, 0, 0);
    return canvas;
  };
