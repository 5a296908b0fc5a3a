import { type Context, newCanvas } from '../../../base/canvas.ts';
import type { Texture } from '../../body/face.ts';

// A mouth is painted on the skin. Coordinates go from −1 to 1 in both directions, y up, with 0, 0 in its middle.

const SIZE = 384;
const INSIDE = '#4a0f2c';
const EDGE = '#2b0d2c';
const TONGUE = '#ff5d78';
const IVORY = '#fffaf0';

type Teeth = readonly (readonly [x: number, width: number, length: number])[];
interface Shape {
  /** How far the lower lip hangs down, and how far the corners are raised. */
  open: number;
  smile: number;
  upper?: Teeth;
  lower?: Teeth;
}

const row = (count: number, reach: number, length: number): Teeth =>
  Array.from({ length: count }, (_, i) => [((i + 0.5) / count - 0.5) * 2 * reach, (reach / count) * 0.98, length]);

const MOUTHS = {
  fangs: {
    open: 0.62,
    smile: 0.2,
    upper: [
      [-0.56, 0.16, 0.42],
      [0.56, 0.16, 0.42],
    ],
  },
  jagged: { open: 0.56, smile: 0.22, upper: row(6, 0.84, 0.25), lower: row(5, 0.7, 0.22) },
  tusks: {
    open: 0.34,
    smile: -0.1,
    lower: [
      [-0.62, 0.17, 0.66],
      [0.62, 0.17, 0.66],
    ],
  },
  buck: {
    open: 0.52,
    smile: 0.24,
    upper: [
      [-0.17, 0.17, 0.4],
      [0.17, 0.17, 0.4],
    ],
  },
  roar: {
    open: 0.98,
    smile: 0.1,
    upper: [
      [-0.6, 0.17, 0.4],
      [-0.22, 0.13, 0.22],
      [0.22, 0.13, 0.22],
      [0.6, 0.17, 0.4],
    ],
    lower: row(4, 0.56, 0.2),
  },
  grin: { open: 0.4, smile: 0.34, upper: row(7, 0.9, 0.2) },
  oneTooth: { open: 0.5, smile: 0.26, upper: [[0.34, 0.19, 0.36]] },
} satisfies Record<string, Shape>;
export type MouthName = keyof typeof MOUTHS;

export function mouth(name: MouthName, hurt: boolean): Texture {
  const [, c] = newCanvas(SIZE, SIZE);
  c.translate(SIZE / 2, SIZE / 2);
  c.scale(SIZE / 2, -SIZE / 2);
  c.lineJoin = c.lineCap = 'round';
  if (hurt) wail(c, MOUTHS[name]);
  else laugh(c, MOUTHS[name]);
  return { data: c.getImageData(0, 0, SIZE, SIZE).data, size: SIZE };
}

function laugh(c: Context, { open, smile, upper = [], lower = [] }: Shape): void {
  const lip = () => {
    c.beginPath();
    c.moveTo(-0.92, smile);
    c.quadraticCurveTo(0, smile * -0.5, 0.92, smile);
    c.bezierCurveTo(0.86, smile - open * 1.2, 0.4, -open, 0, -open);
    c.bezierCurveTo(-0.4, -open, -0.86, smile - open * 1.2, -0.92, smile);
    c.closePath();
  };
  const upperLip = (x: number) => smile * (1.5 * x * x - 0.5 + 0.25 * (1 - x * x));
  const lowerLip = (x: number) => -open + (smile + open * 0.4) * x ** 4;
  hole(c, lip, open);
  c.save();
  lip();
  c.clip();
  for (const [x, half, long] of upper) tooth(c, x, upperLip(x) + 0.1, half, -long - 0.1);
  c.restore();
  // Lower teeth cover the lip.
  for (const [x, half, long] of lower) tooth(c, x, lowerLip(x) - 0.02, half, long);
}

/** The mouth of a hurt monster: a crooked arch. */
function wail(c: Context, { upper = [] }: Shape): void {
  const lip = () => {
    c.beginPath();
    c.moveTo(-0.7, -0.42);
    c.bezierCurveTo(-0.74, 0.5, 0.62, 0.62, 0.74, -0.3);
    c.quadraticCurveTo(0.4, -0.62, 0.1, -0.4);
    c.quadraticCurveTo(-0.3, -0.2, -0.7, -0.42);
    c.closePath();
  };
  hole(c, lip, 0.62);
  c.save();
  lip();
  c.clip();
  for (const [x, half, long] of upper) tooth(c, x * 0.7, 0.42 - x * x * 0.5, half * 0.9, -long * 0.8);
  c.restore();
}

function hole(c: Context, lip: () => void, open: number): void {
  lip();
  c.fillStyle = INSIDE;
  c.fill();
  c.save();
  c.clip();
  c.fillStyle = TONGUE;
  c.beginPath();
  c.ellipse(0.08, -open * 1.02, 0.5, open * 0.5, 0, 0, Math.PI * 2);
  c.fill();
  c.restore();
  lip();
  c.lineWidth = 0.13;
  c.strokeStyle = EDGE;
  c.stroke();
}

function tooth(c: Context, x: number, y: number, half: number, long: number): void {
  c.beginPath();
  c.moveTo(x - half, y);
  c.quadraticCurveTo(x - half * 0.9, y + long * 0.7, x, y + long);
  c.quadraticCurveTo(x + half * 0.9, y + long * 0.7, x + half, y);
  c.closePath();
  c.fillStyle = IVORY;
  c.fill();
  c.lineWidth = 0.05;
  c.strokeStyle = EDGE;
  c.stroke();
}
