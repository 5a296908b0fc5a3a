import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, polygon, roundRect, shaded } from '../../../../art/ui/index.ts';
import { project, strip, TABLE } from './view.ts';

const HALF = TABLE.width / 2;
const WHITE = '#F4F6FC';
const STEEL = ['#3D4668', '#1E2440'];

/** The playing surface, a trapezoid as wide as the picture. `colour` is the colour of its near end. */
export const tableTop = (colour: string): Draw =>
  drawing(590, 234, (paper) => {
    const context = paper.at([295, 0]);
    const { length } = TABLE;
    const fill = (style: string, path: ReturnType<typeof strip>) => {
      context.fillStyle = style;
      context.fill(path);
    };
    context.fillStyle = shaded(context, 0, 234, [mix(colour, '#BFE0FF', 0.3), mix(colour, '#BFE0FF', 0.1), colour]);
    context.fill(strip(-HALF, 0, HALF, length));
    // Lamps reflected in the surface: three broad, faint streaks with soft edges.
    context.save();
    context.clip(strip(-HALF, 0, HALF, length));
    context.filter = `blur(${5 * paper.k}px)`;
    for (const [x, width] of [
      [-0.46, 0.2],
      [0.1, 0.24],
      [0.55, 0.12],
    ])
      fill(
        'rgba(255,255,255,.085)',
        polygon([project(x, 0), project(x + width, 0), project(x * 0.9 + width, length), project(x * 0.9, length)]),
      );
    context.restore();
    // The net's shadow.
    fill('rgba(10,14,50,.2)', strip(-HALF, length / 2 + 0.02, HALF, length / 2 + 0.13));
    const line = 0.028;
    for (const side of [-1, 1]) fill(WHITE, strip(side * HALF, 0, side * (HALF - line), length));
    fill(WHITE, strip(-HALF, 0, HALF, line * 2));
    fill(WHITE, strip(-HALF, length - line, HALF, length));
    fill(rgba(WHITE, 0.9), strip(-0.006, 0, 0.006, length));
  });

/** The near edge of the table top and the frame below it. */
export const tableEdge: Draw = drawing(589, 28, (paper) => {
  const context = paper.at();
  context.fillStyle = shaded(context, 8, 28, ['#171C36', '#2B3354']);
  context.fill(roundRect(16, 6, 557, 21, [0, 0, 5, 5]));
  context.fillStyle = shaded(context, 0, 13, ['#FFFFFF', '#DCE3F2', '#A9B5D2']);
  context.fill(roundRect(0, 0, 589, 13, [0, 0, 3, 3]));
});

/** Two legs with their feet, as they show below the near edge. */
export const tableLegs: Draw = drawing(432, 188, (paper) => {
  const context = paper.at();
  const tube = (x: number, y: number, w: number, h: number, upright: boolean) => {
    const tones = [STEEL[1], '#5A668F', STEEL[0], STEEL[1]];
    context.fillStyle = upright ? shaded(context, 0, 0, tones, x, x + w) : shaded(context, y, y + h, tones);
    context.fill(roundRect(x, y, w, h, 5));
  };
  tube(28, 96, 376, 15, false);
  for (const x of [18, 390]) {
    tube(x, -8, 24, 184, true);
    context.fillStyle = '#12162E';
    context.fill(roundRect(x - 7, 172, 38, 15, 6));
  }
});

const NET = { w: 414, h: 41, top: 10, mesh: 4.4 };
/** X of the table's left and right edge in the picture of the net. */
const EDGES = [40, 374] as const;

/** The net between its posts. It touches the table at the lower edge of the picture. */
export const net: Draw = drawing(NET.w, NET.h, (paper) => {
  const context = paper.at();
  const { w, h, top, mesh } = NET;
  const [left, right] = [5, w - 5];
  context.strokeStyle = 'rgba(230,237,252,.6)';
  context.lineWidth = 0.7;
  context.beginPath();
  for (let x = left + mesh; x < right; x += mesh) {
    context.moveTo(x, top);
    context.lineTo(x, h);
  }
  for (let y = top + 2 + mesh; y < h; y += mesh) {
    context.moveTo(left, y);
    context.lineTo(right, y);
  }
  context.stroke();
  context.fillStyle = 'rgba(16,22,60,.2)';
  context.fillRect(left, top, right - left, h - top);
  // The net is half transparent where it reaches beyond the table.
  context.globalCompositeOperation = 'destination-out';
  for (const [from, to] of [
    [left, EDGES[0]],
    [right, EDGES[1]],
  ] as const) {
    context.fillStyle = shaded(context, 0, 0, ['rgba(0,0,0,.6)', 'rgba(0,0,0,.45)'], from, to);
    context.fillRect(Math.min(from, to), top, Math.abs(to - from), h - top);
  }
  context.globalCompositeOperation = 'source-over';
  context.fillStyle = shaded(context, top - 2, top + 3, ['#FFFFFF', '#D9E0F0']);
  context.fill(roundRect(left - 1, top - 2, right - left + 2, 5, 2));
  const steel = (x: number, y: number, width: number, height: number, upright: boolean) => {
    const tones = ['#6B78A6', '#2A3154', '#171C36'];
    context.fillStyle = upright ? shaded(context, 0, 0, tones, x, x + width) : shaded(context, y, y + height, tones);
    context.fill(roundRect(x, y, width, height, 1.5));
  };
  for (const x of [3, w - 7]) steel(x, top - 4, 4, h, true);
  // The upper jaws of the clamps, which lie on the table.
  for (const x of [3, EDGES[1] - 14]) steel(x, h - 5, w - EDGES[1] + 11, 5, false);
});

/** The lower jaws of the clamps that hold the posts of the net. The table hides the part between them. */
export const tableClip: Draw = drawing(404, 9, (paper) => {
  const context = paper.at();
  context.fillStyle = shaded(context, 0, 9, ['#4A5680', '#1B2140']);
  for (const x of [0, 364]) context.fill(roundRect(x, 1, 40, 7.5, 3));
});
