import { type Context, shrinkTo } from '../../../../art/base/canvas.ts';
import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { Paper, type Path, type Point, polygon, polyline } from '../../../../art/ui/index.ts';

// The table, measured in pixels of the game: its walls are painted exactly where the puck bounces.

export const LEFT = 32;
export const RIGHT = 688;
export const TOP_END = 128;
export const BOTTOM_END = 1152;
export const MOUTH = [215, 506] as const;
export const CENTRE = { x: 360, y: 640 };

/** The outline of the ice. Both lower corners are cut off. */
export const field = (): Path =>
  polygon([
    [LEFT, TOP_END],
    [RIGHT, TOP_END],
    [RIGHT, 1123],
    [659, BOTTOM_END],
    [58, BOTTOM_END],
    [LEFT, 1126],
  ]);

/** The tube of light along the walls of one quarter, from the goal round the corner to the middle line. */
export function tube(quarter: number): Path {
  const right = quarter % 2 === 1;
  const low = quarter > 1;
  const out = 2.5;
  const x = right ? RIGHT + out : LEFT - out;
  const y = low ? BOTTOM_END + out : TOP_END - out;
  const mouth = MOUTH[right ? 1 : 0];
  const corner: Point[] = low
    ? [
        [right ? 660 : 57, y],
        [x, right ? 1124 : 1127],
      ]
    : [[x, y]];
  return polyline([[mouth + (right ? 5 : -5), y], ...corner, [x, CENTRE.y]]);
}

/** A picture of `w` × `h` pixels that shows the table around the point `x`, `y`. */
export const tablePart =
  (x: number, y: number, w: number, h: number, paint: (paper: Paper) => void, fine = 2): Draw =>
  () => {
    const paper = new Paper(fine, w * fine, h * fine, (x - w / 2) * fine, (y - h / 2) * fine);
    paint(paper);
    return shrinkTo(paper.canvas, w, h);
  };

/** The glow around a line, `reach` pixels wide, without the line itself. */
export function halo(context: Context, path: Path, colour: string, reach: number, strength: number, k: number): void {
  context.save();
  context.globalCompositeOperation = 'lighter';
  context.lineCap = context.lineJoin = 'round';
  for (const [share, alpha] of [
    [1, 0.3],
    [0.45, 0.4],
    [0.16, 0.55],
  ] as const) {
    context.filter = `blur(${reach * share * 0.5 * k}px)`;
    context.strokeStyle = rgba(colour, alpha * strength);
    context.lineWidth = Math.max(3, reach * share * 0.5);
    context.stroke(path);
  }
  context.restore();
}

/** The glass tube itself, which is white in its middle. */
export function glass(context: Context, path: Path, colour: string, width: number): void {
  context.lineCap = context.lineJoin = 'round';
  for (const [share, tint] of [
    [1, mix(colour, '#1a1d42', 0.25)],
    [0.72, colour],
    [0.36, mix(colour, '#ffffff', 0.85)],
  ] as const) {
    context.strokeStyle = tint;
    context.lineWidth = width * share;
    context.stroke(path);
  }
}
