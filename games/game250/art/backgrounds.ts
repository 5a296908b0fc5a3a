import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { chance } from '../../../art/base/chance.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { stadium } from '../../../art/world/index.ts';
import { stands } from './parts/pitch.ts';

/** A flat cumulus with its middle at x, standing on y. */
function cloud(g: ReturnType<typeof newCanvas>[1], x: number, y: number, wide: number, seed: string): void {
  const next = chance(seed);
  const puffs = Array.from({ length: 9 }, (_, i) => {
    const u = (i / 8 - 0.5) * 2;
    return [x + (u * wide) / 2, (0.18 + 0.2 * next()) * wide * (1 - 0.72 * u * u)] as const;
  });
  g.save();
  g.beginPath();
  g.rect(0, 0, 1000, y);
  g.clip();
  for (const [colour, up] of [
    ['#c9e4fb', 0],
    ['#ffffff', 0.12],
  ] as const)
    for (const [at, r] of puffs) {
      g.fillStyle = colour;
      g.beginPath();
      g.arc(at, y - r * up * 2, r * (1 - up), 0, 2 * Math.PI);
      g.fill();
    }
  g.restore();
}

/** The sky, and below it the clouds that pass before it. */
function skies(): Canvas {
  const [canvas, g] = newCanvas(1000, 550);
  const blue = g.createLinearGradient(0, 0, 0, 300);
  blue.addColorStop(0, '#2b7fe0');
  blue.addColorStop(0.6, '#67b6f7');
  blue.addColorStop(1, '#c4e6fd');
  g.fillStyle = blue;
  g.fillRect(0, 0, 1000, 300);
  const [soft, c] = newCanvas(1000, 240);
  cloud(c, 300, 128, 250, 'a');
  cloud(c, 720, 168, 330, 'b');
  cloud(c, 520, 62, 130, 'c');
  cloud(c, 930, 84, 150, 'd');
  g.filter = 'blur(1.6px)';
  g.drawImage(soft, 0, 310);
  return canvas;
}

/** What wide windows show beside the game: the same stadium, far out of focus. */
function beside(): Canvas {
  const [w, h] = [640, 360];
  const { canvas } = stadium(w, h, { eye: [0, 3.4, 13], at: [0, 1.4, -11], fov: 46, goal: false, words: false });
  const [out, g] = newCanvas(w, h);
  g.filter = 'blur(7px)';
  g.drawImage(canvas, -14, -14, w + 28, h + 28);
  g.filter = 'none';
  g.fillStyle = 'rgba(14,20,70,.34)';
  g.fillRect(0, 0, w, h);
  return out;
}

export default [
  picture('images/hintergrund_2x.png', 1000, 550, skies, { colours: 'all', tolerance: 3 }),
  picture('images/hintergrund_kachel.png', 640, 360, beside, { colours: 'all', tolerance: 5 }),
  picture('images/stadion.webp', 1600, 514, () => stands(2), { quality: 74 }),
] satisfies Recipe[];
