import { type Canvas, drawFine, newCanvas } from '../../../base/canvas.ts';
import { rgba } from '../../../base/colour.ts';
import { newPath } from '../../../ui/path.ts';

// Flags for monster trucks. They stream back from a flexible pole, whose foot is in the picture's lower right corner.

interface FlagDesign {
  ground: string;
  /** A symbol as an SVG path in a box of 100 × 100, and its colour. */
  sign: string;
  colour: string;
  /** Colour of squares or of slanting stripes on the flag. */
  squares?: string;
  stripes?: string;
}

const STAR = 'M50 8 62 37 93 39 69 59 77 90 50 73 23 90 31 59 7 39 38 37Z';
const BOLT = 'M58 4 20 56 45 56 38 96 80 40 54 40Z';
const PAW =
  'M50 48C68 48 80 66 76 80 72 92 60 86 50 86S28 92 24 80C20 66 32 48 50 48ZM14 34A9 12 0 1 0 32 34 9 12 0 1 0 14 34ZM33 18A9 13 0 1 0 51 18 9 13 0 1 0 33 18ZM52 18A9 13 0 1 0 70 18 9 13 0 1 0 52 18ZM70 34A9 12 0 1 0 88 34 9 12 0 1 0 70 34Z';
const CROWN = 'M10 78 6 26 30 50 50 14 70 50 94 26 90 78ZM12 84H88V94H12Z';
const HEART = 'M50 90C10 60 6 38 14 24 24 8 44 12 50 30 56 12 76 8 86 24 94 38 90 60 50 90Z';
const FLAME =
  'M52 4C58 26 84 38 84 66 84 84 68 96 50 96S16 84 16 64C16 50 26 42 30 28 38 34 40 40 40 46 50 36 54 22 52 4Z';
const ONE = 'M34 28 56 10H68V78H82V92H34V78H48V34L34 42Z';
const SMILE =
  'M50 6A44 44 0 1 0 50 94 44 44 0 1 0 50 6ZM26 34H40V50H26ZM60 34H74V50H60ZM22 60H78C74 78 62 84 50 84S26 78 22 60Z';
const CLOVER =
  'M50 46C30 50 10 44 12 28 14 14 32 14 38 24 30 8 42 2 50 6S70 8 62 24C68 14 86 14 88 28 90 44 70 50 50 46ZM50 48C66 50 84 58 78 72 72 82 58 74 54 62L60 96H44L47 62C42 74 28 82 22 72 16 58 34 50 50 48Z';
const PEAKS = 'M2 90 34 26 50 54 66 10 98 90ZM34 26 26 43 34 48 42 41ZM66 10 56 38 66 46 77 37Z';
const WHEEL =
  'M50 6A44 44 0 1 0 50 94 44 44 0 1 0 50 6ZM50 24A26 26 0 1 1 50 76 26 26 0 1 1 50 24ZM50 40A10 10 0 1 0 50 60 10 10 0 1 0 50 40Z';
const CHEVRONS = 'M10 14H36L62 50 36 86H10L36 50ZM44 14H66L92 50 66 86H44L70 50Z';
const HORNS = 'M6 16C10 40 26 44 50 44S90 40 94 16C100 50 82 62 66 62L60 92H40L34 62C18 62 0 50 6 16Z';

export const TRUCK_FLAGS: readonly FlagDesign[] = [
  { ground: '#ffffff', squares: '#20243a', sign: '', colour: '' },
  { ground: '#f5161c', sign: FLAME, colour: '#ffdc2e' },
  { ground: '#1f5cf0', sign: STAR, colour: '#ffffff' },
  { ground: '#20243a', sign: BOLT, colour: '#ffdc2e' },
  { ground: '#ff7a14', sign: PAW, colour: '#ffffff' },
  { ground: '#7a3fe0', sign: CROWN, colour: '#ffd23c' },
  { ground: '#18a35c', sign: CLOVER, colour: '#e6ffd0' },
  { ground: '#ffdc2e', sign: SMILE, colour: '#20243a' },
  { ground: '#ffffff', sign: HEART, colour: '#f5161c' },
  { ground: '#ffc21f', stripes: '#20243a', sign: '', colour: '' },
  { ground: '#e0202c', sign: ONE, colour: '#ffffff' },
  { ground: '#28b8f0', sign: PEAKS, colour: '#ffffff' },
  { ground: '#2b2f4a', sign: WHEEL, colour: '#ff7a14' },
  { ground: '#ff4f8b', sign: STAR, colour: '#ffe14a' },
  { ground: '#ffffff', stripes: '#1f5cf0', sign: '', colour: '' },
  { ground: '#12b5a6', sign: CHEVRONS, colour: '#fff6d0' },
  { ground: '#8e2f26', sign: HORNS, colour: '#ffe9c0' },
];

/** The flat cloth, before it gets its waves. */
function cloth({ ground, sign, colour, squares, stripes }: FlagDesign, w: number, h: number): Canvas {
  const [canvas, g] = newCanvas(w, h);
  g.fillStyle = ground;
  g.fillRect(0, 0, w, h);
  if (squares) {
    g.fillStyle = squares;
    for (let i = 0; i < 15; i++) if (i % 2) g.fillRect(((i % 5) * w) / 5, (Math.floor(i / 5) * h) / 3, w / 5, h / 3);
  }
  if (stripes) {
    g.fillStyle = stripes;
    for (let x = -h; x < w + h; x += w / 2.5) {
      g.beginPath();
      g.moveTo(x, h);
      g.lineTo(x + w / 5, h);
      g.lineTo(x + w / 5 + h * 0.7, 0);
      g.lineTo(x + h * 0.7, 0);
      g.fill();
    }
  }
  if (sign) {
    const k = (h * 0.82) / 100;
    g.translate(w / 2 - 50 * k, h / 2 - 50 * k);
    g.scale(k, k);
    g.fillStyle = colour;
    g.fill(newPath(sign), 'evenodd');
  }
  return canvas;
}

/** Draws a flag of `w` × `h` units, with `k` pixels per unit. */
export const truckFlag = (design: FlagDesign, w: number, h: number, k = 1): Canvas =>
  drawFine(w * k, h * k, (g, fine) => {
    g.scale(k, k);
    const pole = w - 2.5;
    const long = w - 6;
    const high = h * 0.56;
    const flat = cloth(design, long * k * fine, high * k * fine);
    const wave = (x: number) => Math.sin(((pole - x) / long) * 6.4) * 2.6 * Math.min(1, (pole - x) / 12);
    const step = 1 / (k * fine);
    for (let x = pole - long; x < pole; x += step) {
      const y = 5 + wave(x);
      g.fillStyle = '#1a1d42';
      g.fillRect(x - 0.6, y - 1.2, step + 1.2, high + 2.4);
    }
    for (let x = pole - long + 1.2; x < pole; x += step) {
      const y = 5 + wave(x);
      const slope = wave(x + 1) - wave(x);
      const at = ((x - pole + long) / long) * flat.width;
      g.drawImage(flat, Math.min(flat.width - 1, at), 0, 1, flat.height, x, y, step * 1.5, high);
      g.fillStyle = slope > 0 ? rgba('#ffffff', slope * 0.22) : rgba('#10143c', -slope * 0.36);
      g.fillRect(x, y, step, high);
    }
    const metal = g.createLinearGradient(pole - 1.5, 0, pole + 2, 0);
    metal.addColorStop(0, '#f4f6fb');
    metal.addColorStop(1, '#7d88a8');
    g.fillStyle = '#1a1d42';
    g.fillRect(pole - 1.4, 1, 3.9, h);
    g.fillStyle = metal;
    g.fillRect(pole - 0.6, 2, 2.3, h);
  });
