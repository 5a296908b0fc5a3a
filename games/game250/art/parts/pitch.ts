import { type Canvas, drawFine, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Vec3 } from '../../../../art/base/maths.ts';
import { glyphs, moved } from '../../../../art/ui/index.ts';
import { goalPicture, stadium } from '../../../../art/world/index.ts';

// The game places flat pictures one behind the other. So each of them is seen straight from the front and from far
// away.

export const GRASS = { dark: '#3f9a34', light: '#55ae36' };

/** A horizontal view of something at the distance `z`. It shows this many metres, from the ground up. */
function front(w: number, h: number, metres: number, z = 0) {
  const away = 150;
  const eye: Vec3 = [0, metres / 2, z + away];
  return { eye, at: [0, metres / 2, z] as Vec3, fov: (Math.atan(metres / 2 / away) * 360) / Math.PI, w, h };
}

/** Measures of the goal in metres. With its posts it fills its picture. */
const GOAL = { half: 3.66, height: 2.42, post: 0.09 };
export const goalFrame = (): Canvas => goalPicture(front(950, 316, 2.51), GOAL, { only: 'frame' });

/** The back of the net, flat. The game hangs it up and lets it swing. */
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
    // Draw the knots, and the lower edge on the ground.
    g.fillStyle = '#ffffff';
    for (let x = 0; x <= 475.1; x += cell) for (let y = 0; y <= 158.1; y += 158 / 11) g.fillRect(x - 1, y - 1, 2, 2);
    g.fillStyle = 'rgba(255,255,255,.9)';
    g.fillRect(0, 155.4, 475, 2.6);
  });

/**
 * The stands, from the wall up to the roof. With `k` = 2 the picture is twice as wide and high as in the main sheet.
 */
export const stands = (k = 1): Canvas =>
  stadium(800 * k, 257 * k, {
    ...front(800 * k, 257 * k, 17, -110),
    goal: false,
    behind: 110,
    boards: 109,
    words: 'above',
  }).canvas;

/** The wall around the pitch with its boards. The stands are visible above it. */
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
    }
    g.fillStyle = 'rgba(255,255,255,.8)';
    const name = glyphs('TOP CORNER', { size: 21, track: 1 });
    for (const middle of [112, 528])
      for (const letter of name.shapes) g.fill(moved(letter, middle - name.width / 2, top + 28.5));
  });

/**
 * A mown stripe in one colour. The game stretches it over its part of the ground. `line` is the height of a white line
 * at the front.
 */
export function lawn(h: number, colour: string, line = 0): Canvas {
  const w = 640;
  const [canvas, g] = newCanvas(w, h);
  g.fillStyle = colour;
  g.fillRect(0, 0, w, h);
  g.fillStyle = '#f6f9ff';
  g.fillRect(0, h - line, w, line);
  return canvas;
}

/** The same stripe with blades of grass, for the ground near the camera. */
export function blades(w: number, h: number, colour: string, line = 0): Canvas {
  const next = chance(`lawn ${colour}`);
  const dark = mix(colour, '#0c4a1c', 0.55);
  const light = mix(colour, '#dff07a', 0.45);
  return drawFine(
    w,
    h,
    (g) => {
      g.fillStyle = colour;
      g.fillRect(0, 0, w, h);
      for (let i = 0; i < 90; i++) {
        const [x, y, r] = [next() * w, next() * h, 30 + 60 * next()];
        const spot = g.createRadialGradient(x, y, 0, x, y, r);
        const shade = i % 2 ? dark : light;
        spot.addColorStop(0, rgba(shade, 0.09));
        spot.addColorStop(1, rgba(shade, 0));
        g.fillStyle = spot;
        g.fillRect(x - r, y - r, 2 * r, 2 * r);
      }
      g.lineCap = 'round';
      for (let i = 0; i < (w * h) / 26; i++) {
        const [x, y, long] = [next() * w, next() * h, 3 + 5 * next()];
        g.strokeStyle = rgba(i % 5 < 3 ? dark : light, 0.1 + 0.2 * next());
        g.lineWidth = 0.9 + 0.7 * next();
        g.beginPath();
        g.moveTo(x, y);
        g.lineTo(x + (next() - 0.5) * 2.4, y - long);
        g.stroke();
      }
      g.fillStyle = '#f6f9ff';
      g.fillRect(0, h - line, w, line);
    },
    2,
  );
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
