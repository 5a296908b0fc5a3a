import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, polygon, roundRect, shaded } from '../../../../art/ui/index.ts';
import { project, strip, TABLE } from './view.ts';

const HALF = TABLE.width / 2;
const WHITE = '#F4F6FC';
const STEEL = ['#3D4668', '#1E2440'];

/** The playing surface alone, a trapezoid from edge to edge. `colour` is its near end. */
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
    // Lamps mirrored in the lacquer: three broad, faint streaks.
    for (const [x, width] of [
      [-0.46, 0.2],
      [0.1, 0.24],
      [0.55, 0.12],
    ])
      fill(
        'rgba(255,255,255,.07)',
        polygon([project(x, 0), project(x + width, 0), project(x * 0.9 + width, length), project(x * 0.9, length)]),
      );
    // The net's shadow.
    fill('rgba(10,14,50,.2)', strip(-HALF, length / 2 + 0.02, HALF, length / 2 + 0.13));
    const line = 0.028;
    for (const side of [-1, 1]) fill(WHITE, strip(side * HALF, 0, side * (HALF - line), length));
    fill(WHITE, strip(-HALF, 0, HALF, line * 2));
    fill(WHITE, strip(-HALF, length - line, HALF, length));
    fill(rgba(WHITE, 0.9), strip(-0.006, 0, 0.006, length));
  });

/** The near edge of the board and the frame beneath it. */
export const tableEdge: Draw = drawing(589, 28, (paper) => {
  const context = paper.at();
  context.fillStyle = shaded(context, 8, 28, ['#171C36', '#2B3354']);
  context.fill(roundRect(16, 6, 557, 21, [0, 0, 5, 5]));
  context.fillStyle = shaded(context, 0, 13, ['#FFFFFF', '#DCE3F2', '#A9B5D2']);
  context.fill(roundRect(0, 0, 589, 13, [0, 0, 3, 3]));
});

/** Two legs with their feet, seen below the edge. */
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

const NET = { w: 414, h: 41 };

/** The net between its posts; its foot is the picture's lower edge. */
export const net: Draw = drawing(NET.w, NET.h, (paper) => {
  const context = paper.at();
  const [left, right, top] = [12, NET.w - 12, 5];
  context.strokeStyle = 'rgba(226,234,250,.62)';
  context.lineWidth = 0.9;
  context.beginPath();
  for (let x = left; x <= right; x += 6) {
    context.moveTo(x, top);
    context.lineTo(x, NET.h);
  }
  for (let y = top + 7; y < NET.h; y += 5.4) {
    context.moveTo(left, y);
    context.lineTo(right, y);
  }
  context.stroke();
  context.fillStyle = 'rgba(16,22,60,.16)';
  context.fillRect(left, top, right - left, NET.h - top);
  context.fillStyle = shaded(context, top - 2, top + 5, ['#FFFFFF', '#D9E0F0']);
  context.fill(roundRect(left - 2, top - 2, right - left + 4, 7, 2));
  for (const x of [4, NET.w - 12]) {
    context.fillStyle = shaded(context, 0, 0, ['#59658E', '#2A3154', '#171C36'], x, x + 8);
    context.fill(roundRect(x, 1, 8, 44, 3));
  }
});

/** The clamps that hold the net's posts; the table hides all between them. */
export const tableClip: Draw = drawing(404, 9, (paper) => {
  const context = paper.at();
  context.fillStyle = shaded(context, 0, 9, ['#4A5680', '#1B2140']);
  for (const x of [0, 364]) context.fill(roundRect(x, 1, 40, 7.5, 3));
});
