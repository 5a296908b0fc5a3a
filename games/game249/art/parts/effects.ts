import type { Canvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import { circle, type Paper, solid, starShape, union } from '../../../../art/ui/index.ts';
import { hitFlash } from '../../../../art/world/effects/hit-flash.ts';

// Short effects. The last frame of each animation is empty, because the game keeps showing it for a while.

/** Dust from a hard kick, 80 × 80. It grows and breaks up while `age` goes from 0 to 1. */
export function dust(paper: Paper, age: number): void {
  if (age >= 1) return;
  const puffs = [
    [0, -4, 15],
    [-13, 5, 11],
    [13, 4, 12],
    [3, 12, 10],
    [-5, -15, 8],
  ] as const;
  const far = 0.8 + age * 0.9;
  const cloud = puffs.map(([x, y, r]) => circle(x * far, y * far, r * (1.1 - 0.95 * age)));
  solid(paper, union(cloud[0]!, ...cloud.slice(1)), {
    at: [40, 40],
    fill: ['#ffffff', '#e4eefc'],
    wall: '#9fb6dc',
    inkWidth: 2.2 * (1 - age * 0.6),
    edge: 8,
    high: 0.9,
    shadow: 0,
  });
}

const SPARKS = ['#ffd426', '#ff7a14', '#58d7ff', '#ffffff', '#ff4f8b'];

/** An explosion, 80 × 80: a flash, then sparks in all colours that fly apart. */
export function burst(paper: Paper, age: number): void {
  if (age >= 1) return;
  const c = paper.at([40, 40]);
  const out = 1 - (1 - age) ** 2;
  const glow = c.createRadialGradient(0, 0, 0, 0, 0, 36);
  glow.addColorStop(0, `rgba(255,255,240,${Math.max(0, 1 - age * 1.7)})`);
  glow.addColorStop(0.5, `rgba(255,226,110,${Math.max(0, 0.7 - age * 1.2)})`);
  glow.addColorStop(1, 'rgba(255,200,60,0)');
  c.fillStyle = glow;
  c.fillRect(-40, -40, 80, 80);
  for (let i = 0; i < 14; i++) {
    const a = (i / 14) * TAU + 0.3;
    const far = (i % 2 ? 31 : 21) * out + 3;
    const size = (i % 2 ? 0.085 : 0.11) * (1.25 - age * 0.95);
    solid(paper, starShape(), {
      at: [40 + Math.cos(a) * far, 40 + Math.sin(a) * far, size, a],
      fill: SPARKS[i % SPARKS.length]!,
      inkWidth: 11,
      edge: 10,
      shadow: 0,
    });
  }
}

/** The flash when a goal is scored, 166 × 166. */
export const flash = (paper: Paper): void => {
  const picture: Canvas = hitFlash(Math.round(166 * paper.k));
  paper.at().drawImage(picture, 0, 0, 166, 166);
};

/** The trail behind the ball, 66 × 66. */
export function trail(paper: Paper, colour: string, strength: number): void {
  const c = paper.at([33, 33]);
  const disc = c.createRadialGradient(0, 0, 0, 0, 0, 32);
  disc.addColorStop(0, `rgba(255,255,246,${strength})`);
  disc.addColorStop(0.34, `rgba(${colour},${strength})`);
  disc.addColorStop(0.66, `rgba(${colour},${strength * 0.6})`);
  disc.addColorStop(1, `rgba(${colour},0)`);
  c.fillStyle = disc;
  c.fillRect(-33, -33, 66, 66);
}

/** Colour and strength of the trail after 0, 1, 2 and 3 headers in a row. */
export const TRAILS = [
  ['220,236,255', 0.5],
  ['255,226,90', 0.8],
  ['255,160,40', 0.92],
  ['255,84,36', 1],
] as const;

/** The streak behind a power shot, 160 × 44. Its hot end is on the right. */
export function fireTail(paper: Paper): void {
  const c = paper.at([140, 22]);
  for (const [half, reach, colour, alpha] of [
    [18, 138, '255,90,16', 0.7],
    [12, 110, '255,176,40', 0.9],
    [6.5, 84, '255,250,210', 1],
  ] as const) {
    const fill = c.createLinearGradient(0, 0, -reach, 0);
    fill.addColorStop(0, `rgba(${colour},${alpha})`);
    fill.addColorStop(1, `rgba(${colour},0)`);
    c.fillStyle = fill;
    c.filter = `blur(${1.4 * paper.k}px)`;
    c.beginPath();
    c.moveTo(0, -half);
    c.quadraticCurveTo(-reach * 0.5, -half * 0.7, -reach, 0);
    c.quadraticCurveTo(-reach * 0.5, half * 0.7, 0, half);
    c.arc(0, 0, half, TAU / 4, -TAU / 4, true);
    c.fill();
  }
  c.filter = 'none';
}
