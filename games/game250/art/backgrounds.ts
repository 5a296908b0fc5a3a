import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { chance } from '../../../art/base/chance.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { circle, newPath, roundRect } from '../../../art/ui/index.ts';
import { GRASS, stands } from './parts/pitch.ts';

/** A flat white cloud. Its middle is at `x`, and its lower edge at `y`. */
function cloud(g: ReturnType<typeof newCanvas>[1], x: number, y: number, wide: number, seed: string): void {
  const next = chance(seed);
  const shape = newPath();
  shape.addPath(roundRect(x - wide / 2, y - wide * 0.15, wide, wide * 0.15, wide * 0.075));
  for (let i = 0; i < 6; i++) {
    const u = (i / 5 - 0.5) * 1.3;
    const r = wide * (0.1 + 0.05 * next()) * (1.35 - u * u * 1.5);
    shape.addPath(circle(x + (u * wide) / 2, y - wide * 0.08 - r * 0.55, r));
  }
  const light = g.createLinearGradient(0, y - wide * 0.4, 0, y);
  light.addColorStop(0, '#ffffff');
  light.addColorStop(0.62, '#f4faff');
  light.addColorStop(1, '#bcdcf8');
  g.fillStyle = light;
  g.fill(shape);
}

/** The sky, and below it in the same picture the clouds, which the game draws as a separate layer. */
function skies(): Canvas {
  const [canvas, g] = newCanvas(1000, 550);
  const blue = g.createLinearGradient(0, 0, 0, 300);
  blue.addColorStop(0, '#2b7fe0');
  blue.addColorStop(0.6, '#67b6f7');
  blue.addColorStop(1, '#c4e6fd');
  g.fillStyle = blue;
  g.fillRect(0, 0, 1000, 300);
  const [soft, c] = newCanvas(1000, 240);
  cloud(c, 290, 120, 210, 'a');
  cloud(c, 742, 132, 250, 'b');
  cloud(c, 500, 58, 120, 'c');
  cloud(c, 925, 70, 110, 'd');
  g.filter = 'blur(1px)';
  g.drawImage(soft, 0, 310);
  return canvas;
}

/**
 * The y of the ground at a distance of this many segments, as a part of the picture's height. It matches
 * `rules/camera.ts`.
 */
const groundAt = (segments: number) => 0.4 + 3.8 / segments;

/** The blurred surroundings that wide windows show beside the game. */
function beside(): Canvas {
  const [w, h] = [936, 360];
  const [sharp, g] = newCanvas(w, h);
  const crowd = stands();
  const [wide, high] = [h * 2.096, h * 0.673];
  const foot = groundAt(68) * h;
  for (const turn of [-1, 0, 1]) {
    // Mirror the outer copies, so that the edges of the crowd match.
    g.save();
    g.translate(w / 2 + turn * wide, foot - high);
    if (turn) g.scale(-1, 1);
    g.drawImage(crowd, -wide / 2, 0, wide, high);
    g.restore();
  }
  const wall = groundAt(48) * h;
  g.fillStyle = '#e6ebf6';
  g.fillRect(0, wall - h * 0.097, w, h * 0.03);
  g.fillStyle = '#2149ab';
  g.fillRect(0, wall - h * 0.077, w, h * 0.08);
  for (let stripe = 7; stripe >= 0; stripe--) {
    g.fillStyle = stripe % 2 ? GRASS.dark : GRASS.light;
    const top = groundAt(6 * (stripe + 1)) * h;
    g.fillRect(0, top, w, h - top);
  }
  const [out, soft] = newCanvas(w, h);
  soft.filter = 'blur(3.4px)';
  soft.drawImage(sharp, -10, -4, w + 20, h + 8);
  soft.filter = 'none';
  soft.fillStyle = 'rgba(16,24,88,.12)';
  soft.fillRect(0, 0, w, h);
  return out;
}

export default [
  picture('images/hintergrund_2x.webp', 1000, 550, skies, { quality: 84 }),
  picture('images/hintergrund_kachel.webp', 936, 360, beside, { quality: 78 }),
  picture('images/stadium.webp', 1600, 514, () => stands(2), { quality: 74 }),
] satisfies Recipe[];
