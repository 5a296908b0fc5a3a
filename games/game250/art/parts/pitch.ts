import { type Canvas, drawFine, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Vec3 } from '../../../../art/base/maths.ts';
import { layeredNoise } from '../../../../art/base/noise.ts';
import { goalPicture, stadium } from '../../../../art/world/index.ts';

// The game places flat pictures one behind the other: each is seen straight from the front, from far away.

/** A level view that shows so many metres of a thing at z, from the ground up. */
function front(w: number, h: number, metres: number, z = 0) {
  const away = 150;
  const eye: Vec3 = [0, metres / 2, z + away];
  return { eye, at: [0, metres / 2, z] as Vec3, fov: (Math.atan(metres / 2 / away) * 360) / Math.PI, w, h };
}

/** Width of the goal with its posts: it fills its picture. */
const GOAL = { half: 3.66, height: 2.42, post: 0.09 };
export const goalFrame = (): Canvas => goalPicture(front(950, 316, 2.51), GOAL, { only: 'frame' });

/** The back of the net, flat: the game hangs it up and lets it swing. */
export const net = (): Canvas =>
  drawFine(475, 158, (g) => {
    const cell = 475 / 30;
    g.strokeStyle = 'rgba(246,249,255,.86)';
    g.lineWidth = 1.25;
    g.beginPath();
    for (let x = 0; x <= 475.1; x += cell) {
      g.moveTo(x, 0);
      g.lineTo(x, 158);
    }
    for (let y = 0; y <= 158.1; y += 158 / 11) {
      g.moveTo(0, y);
      g.lineTo(475, y);
    }
    g.stroke();
    // Knots, and the hem along the ground.
    g.fillStyle = '#ffffff';
    for (let x = 0; x <= 475.1; x += cell) for (let y = 0; y <= 158.1; y += 158 / 11) g.fillRect(x - 1, y - 1, 2, 2);
    g.fillStyle = 'rgba(255,255,255,.9)';
    g.fillRect(0, 155.4, 475, 2.6);
  });

/** The stands from the wall to the edge of the roof; `k` times as fine as the game's own picture. */
export const stands = (k = 1): Canvas =>
  stadium(800 * k, 257 * k, {
    ...front(800 * k, 257 * k, 17, -110),
    goal: false,
    behind: 110,
    boards: 109,
    words: 'above',
  }).canvas;

/** The wall around the pitch with its plain boards; above it the stands are seen. */
export const board = (): Canvas =>
  drawFine(640, 50, (g) => {
    const top = 15;
    const wall = g.createLinearGradient(0, top, 0, 50);
    wall.addColorStop(0, '#eef2fb');
    wall.addColorStop(0.2, '#d5dcea');
    wall.addColorStop(0.21, '#173a94');
    wall.addColorStop(0.9, '#2450b8');
    wall.addColorStop(1, '#132c70');
    g.fillStyle = wall;
    g.fillRect(0, top, 640, 35);
    for (let i = 0; i < 16; i++) {
      g.fillStyle = i % 2 ? 'rgba(255,255,255,.05)' : 'rgba(6,14,60,.08)';
      g.fillRect(i * 40, top + 7.4, 40, 27.6);
      g.fillStyle = 'rgba(6,14,60,.4)';
      g.fillRect(i * 40 - 0.4, top + 7.4, 0.8, 27.6);
      if (i % 4) continue;
      g.fillStyle = 'rgba(255,255,255,.85)';
      for (let bar = 0; bar < 3; bar++) g.fillRect(i * 40 + 65 + bar * 5, top + 14, 3, 14);
    }
  });

/** A mown stripe, seen flat; the game stretches it over its part of the ground. `line` is a white one along its front. */
export function lawn(h: number, colour: string, line = 0): Canvas {
  const w = 640;
  const [canvas, g] = newCanvas(w, h);
  const next = chance(`lawn ${colour}`);
  g.fillStyle = colour;
  g.fillRect(0, 0, w, h);
  const dark = mix(colour, '#0d4a1e', 0.5);
  const light = mix(colour, '#e6f58a', 0.42);
  for (let y = 0; y < h; y += 4)
    for (let x = 0; x < w; x += 8) {
      g.fillStyle = rgba(layeredNoise(x * 0.02, y * 0.05) > 0.5 ? light : dark, 0.045);
      g.fillRect(x, y, 8, 4);
    }
  for (let i = 0; i < w * h * 0.1; i++) {
    const blade = 1 + next() * 2.4;
    g.fillStyle = rgba(i % 2 ? dark : light, 0.12 + 0.2 * next());
    g.fillRect(next() * w, next() * h, 0.8 + next() * 0.7, blade);
  }
  if (line) {
    g.fillStyle = '#f6f9ff';
    g.fillRect(0, h - line, w, line);
    g.fillStyle = 'rgba(40,80,60,.25)';
    g.fillRect(0, h - line, w, 1.5);
  }
  return canvas;
}

/** A soft round shadow on the ground that fills its picture. */
export function groundShadow(w: number, h: number, strength: number): Canvas {
  const [canvas, g] = newCanvas(w, h);
  g.scale(1, h / w);
  const soft = g.createRadialGradient(w / 2, w / 2, 0, w / 2, w / 2, w / 2);
  soft.addColorStop(0, `rgba(8,34,24,${strength})`);
  soft.addColorStop(0.45, `rgba(8,34,24,${strength * 0.75})`);
  soft.addColorStop(1, 'rgba(8,34,24,0)');
  g.fillStyle = soft;
  g.fillRect(0, 0, w, w);
  return canvas;
}
