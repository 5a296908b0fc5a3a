import type { Canvas } from '../../../art/base/canvas.ts';
import { filmEdges } from '../../../art/base/film-edges.ts';
import { type AtlasFrame, atlas, data, type Recipe } from '../../../art/recipe.ts';
import { aimFrame, FRAME, muzzle, reloadFrame, turnFrame } from './parts/shooter.ts';

/** Pixels per canvas unit. */
const FINE = 1.15;
const [w, h] = [Math.round(FRAME.w * FINE), Math.round(FRAME.h * FINE)];

const frames = (name: string, count: number, draw: (index: number) => Canvas): Record<string, AtlasFrame> =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i) => [`${name}_${i}`, { w, h, draw: () => filmEdges(draw(i)) }]),
  );
const rows = [0, 1, 2];

export default [
  atlas({
    file: 'sprites/shooter.webp',
    quality: 76,
    apart: [/recharge/, /turn/],
    frames: {
      ...frames('mss_goto_aim', 10, (i) => aimFrame(i, FINE)),
      ...frames('mss_recharge', 25, (i) => reloadFrame(i, FINE)),
      ...Object.assign({}, ...rows.map((row) => frames(`mss_turn${row}`, 8, (i) => turnFrame(row, i, FINE)))),
    },
  }),
  // Canvas positions of the muzzle, by row and column of the canvas part at which the shooter aims.
  data('tables/muzzles.json', () =>
    JSON.stringify(rows.map((row) => Array.from({ length: 8 }, (_, column) => muzzle(row, column).map(Math.round)))),
  ),
] satisfies Recipe[];
