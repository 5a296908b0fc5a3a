import { type Draw, grid, picture, type Recipe } from '../../../art/recipe.ts';
import { burst, sparks } from '../../../art/ui/firework.ts';
import { drawing, ellipse, newPath } from '../../../art/ui/index.ts';
import { drifting } from './parts/drifters.ts';
import { flare } from './parts/glow.ts';
import { scraps } from './parts/scraps.ts';

const frames = (count: number, frame: (i: number) => Draw) => Array.from({ length: count }, (_, i) => frame(i));

/** A small burst for balloons, and a large one that spreads in three rings. */
const SMALL = sparks('small', [
  [9, 34, 3, '#FFFFFF'],
  [13, 62, 3.6, '#FFC93A'],
]);
const LARGE = sparks('large', [
  [10, 32, 3, '#4CC7F4'],
  [14, 54, 3.3, '#FF5D9E'],
  [18, 71, 3.6, '#FFC93A'],
]);

/** A distant bird from behind. `i` moves its wings from up to down. */
const bird = (i: number): Draw =>
  drawing(12, 10, (paper) => {
    const lift = Math.cos((i / 9) * Math.PI);
    const context = paper.at([6, 5.4]);
    context.strokeStyle = '#2E3A63';
    context.lineWidth = 1.5;
    context.lineCap = 'round';
    const tip = -3.4 * lift;
    context.stroke(newPath(`M-5 ${tip} Q-2.6 ${tip - 1.4} 0 0 Q2.6 ${tip - 1.4} 5 ${tip}`));
    context.fillStyle = '#2E3A63';
    context.fill(ellipse(0, 0.3, 1.2, 0.9));
  });

export default [
  picture('images/flare.webp', 420, 420, flare, { quality: 84 }),
  grid({
    file: 'images/firework0_150x150.png',
    w: 150,
    h: 150,
    columns: 4,
    frames: frames(16, (i) => burst(150, SMALL, i, 16)),
  }),
  grid({
    file: 'images/firework1_175x175.png',
    w: 175,
    h: 175,
    columns: 6,
    frames: frames(30, (i) => burst(175, LARGE, i, 30)),
  }),
  grid({
    file: 'images/balloonPop_86x85.png',
    w: 86,
    h: 85,
    columns: 5,
    frames: frames(35, (i) => scraps(86, 85, Math.floor(i / 5), i % 5)),
  }),
  grid({
    file: 'images/drifters_210x194.png',
    w: 210,
    h: 194,
    columns: 6,
    frames: frames(18, (i) => drifting(210, 194, i / 17)),
  }),
  grid({ file: 'images/bird_12x10.png', w: 12, h: 10, columns: 10, frames: frames(10, bird) }),
] satisfies Recipe[];
