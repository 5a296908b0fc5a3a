import { newCanvas } from '../../../art/base/canvas.ts';
import { chance } from '../../../art/base/chance.ts';
import { rgba } from '../../../art/base/colour.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { stadium } from '../../../art/world/index.ts';

/** The stadium as a player sees it from the pitch; the game's ball lies at a height of 1167. */
function ground() {
  const [w, h] = [720, 1280];
  return stadium(w, h, { eye: [0, 1.5, 34], at: [0, 6.1, 0], fov: 62 }).canvas;
}

const NIGHT = { w: 870, h: 475 };
/** Lies over the day's sky and ends above the roof of the stand. Rows of one colour keep the file small. */
function night() {
  const { w, h } = NIGHT;
  const [canvas, context] = newCanvas(w, h);
  const next = chance('stars over the stadium');
  const sky = context.createLinearGradient(0, 0, 0, h);
  for (const [at, colour] of [
    [0, '#060b2c'],
    [0.5, '#15246a'],
    [1, '#4a62c4'],
  ] as const)
    sky.addColorStop(at, colour);
  context.fillStyle = sky;
  context.fillRect(0, 0, w, h);
  for (let i = 0; i < 170; i++) {
    const r = next.range(0.5, 1.7);
    context.fillStyle = rgba('#ffffff', next.range(0.3, 1));
    context.beginPath();
    context.arc(next() * w, next() ** 1.4 * h * 0.85, r, 0, 7);
    context.fill();
  }
  moon(context, 650, 92, 40);
  context.globalCompositeOperation = 'destination-in';
  const fade = context.createLinearGradient(0, h - 60, 0, h - 22);
  fade.addColorStop(0, '#000000');
  fade.addColorStop(1, rgba('#000000', 0));
  context.fillStyle = fade;
  context.fillRect(0, 0, w, h);
  return canvas;
}

function moon(context: ReturnType<typeof newCanvas>[1], x: number, y: number, r: number): void {
  const halo = context.createRadialGradient(x, y, r * 0.8, x, y, r * 2.2);
  halo.addColorStop(0, rgba('#cfe0ff', 0.4));
  halo.addColorStop(1, rgba('#cfe0ff', 0));
  context.fillStyle = halo;
  context.fillRect(x - r * 3, y - r * 3, r * 6, r * 6);
  context.fillStyle = '#f4f1e2';
  context.beginPath();
  context.arc(x, y, r, 0, 7);
  context.fill();
  context.fillStyle = '#d9dae0';
  for (const [dx, dy, size] of [
    [-0.3, -0.25, 0.22],
    [0.25, 0.1, 0.28],
    [-0.2, 0.42, 0.16],
    [0.35, -0.45, 0.12],
  ] as const) {
    context.beginPath();
    context.arc(x + dx * r, y + dy * r, size * r, 0, 7);
    context.fill();
  }
}

export default [
  picture('images/bg.jpg', 720, 1280, ground, { quality: 80 }),
  picture('images/nightsky.png', NIGHT.w, NIGHT.h, night, { colours: 'all' }),
] satisfies Recipe[];
