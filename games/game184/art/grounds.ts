import type { Canvas } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { crowd } from './parts/pixels/crowd.ts';
import { Pixels } from './parts/pixels/pixels.ts';
import { stadium } from './parts/pixels/stadium.ts';

const ground = (file: string, options: Parameters<typeof stadium>[0]): Recipe => {
  const made = stadium(options);
  return picture(`images/${file}.png`, made.w, made.h, () => made.canvas());
};

/**
 * Stands that tall windows show above and below the ground. They get darker with the distance. The lower half is seen
 * from behind.
 */
function stands(w: number, h: number): Canvas {
  const made = new Pixels(w, h);
  const plan = { rows: Math.ceil(h / 12), middle: w / 2, joy: 0.05 };
  made.put(crowd(w, plan), 0, 0);
  made.put(crowd(w, { ...plan, behind: true }), 0, h / 2);
  const canvas = made.canvas();
  const g = canvas.getContext('2d');
  const row = 6;
  for (let y = 0; y < h; y += row) {
    const far = Math.min(1, Math.abs(y / h - 0.5) * 2.2);
    g.fillStyle = `rgba(20, 20, 56, ${0.35 + 0.6 * far})`;
    g.fillRect(0, y, w, row);
  }
  return canvas;
}

export default [
  // Four frames of the cheering crowd.
  ...[0, 1, 2, 3].map((beat) => ground(`ground${beat}`, { beat, joy: 0.5 })),
  picture('images/stands.png', 360, 780, () => stands(360, 780)),
  ground('menu', { joy: 0.1, empty: true }),
] satisfies Recipe[];
