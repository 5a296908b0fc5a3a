import { type Context, newCanvas } from '../../base/canvas.ts';
import { TAU } from '../../base/maths.ts';
import type { Mood, Person } from '../who.ts';

/** A square picture that is painted on a surface. */
export interface Texture {
  data: Uint8ClampedArray;
  size: number;
}

const SIZE = 512;
const INSIDE = '#5b1220';
const TONGUE = '#ee5f70';

/** The painted parts of a face: mouth, blush, freckles. Coordinates go from −1 to 1 in both directions, y up. */
export function face(person: Person, mood: Mood): Texture {
  const [, c] = newCanvas(SIZE, SIZE);
  c.translate(SIZE / 2, SIZE / 2);
  c.scale(SIZE / 2, -SIZE / 2);
  c.lineCap = c.lineJoin = 'round';
  for (const k of [-1, 1]) glow(c, k * 0.47, -0.16, 0.24, person.blush ?? '#ff5a4a4a');
  if (person.freckles) freckles(c);
  mouth(c, person, mood);
  return { data: c.getImageData(0, 0, SIZE, SIZE).data, size: SIZE };
}

/** A soft round spot. `colour` includes its opacity: '#rrggbbaa'. */
function glow(c: Context, x: number, y: number, r: number, colour: string): void {
  const fade = c.createRadialGradient(x, y, 0, x, y, r);
  fade.addColorStop(0, colour);
  fade.addColorStop(1, `${colour.slice(0, 7)}00`);
  c.fillStyle = fade;
  dot(c, x, y, r);
}

function dot(c: Context, x: number, y: number, r: number): void {
  c.beginPath();
  c.arc(x, y, r, 0, TAU);
  c.fill();
}

function freckles(c: Context): void {
  c.fillStyle = '#b8623a99';
  const spots = [
    [0.34, -0.06],
    [0.42, -0.13],
    [0.5, -0.05],
    [0.38, -0.2],
    [0.52, -0.17],
    [0.28, -0.15],
  ] as const;
  for (const [x, y] of spots) for (const k of [-1, 1]) dot(c, x * k, y, 0.017);
}

/** The y coordinate of the mouth. */
const Y = -0.37;

function mouth(c: Context, person: Person, mood: Mood): void {
  const smile = mood.smile ?? 0.3;
  const open = mood.mouth ?? 0;
  const half = (person.mouth ?? 1) * (0.25 + 0.05 * smile);
  const edge = person.lips ? `${person.lips}bb` : '#5a1a1c';
  if (open > 0 && smile >= 0) laugh(c, half, Y + smile * 0.12, 0.1 + open * 0.24, edge);
  else if (open > 0) wail(c, half, 0.14 + open * 0.2, edge);
  else if (mood.teeth) clenched(c, half, person.lips ?? edge);
  else closed(c, half, smile * 0.12, mood.smirk ?? 0, person.lips);
}

/** An open, laughing mouth: flat at the top, round at the bottom, with a bar of teeth and a tongue. */
function laugh(c: Context, half: number, top: number, h: number, edge: string): void {
  const outline = () => {
    c.beginPath();
    c.moveTo(-half, top);
    c.quadraticCurveTo(0, top - 0.05, half, top);
    c.bezierCurveTo(half * 0.97, top - h * 1.1, half * 0.5, top - h * 1.35, 0, top - h * 1.35);
    c.bezierCurveTo(-half * 0.5, top - h * 1.35, -half * 0.97, top - h * 1.1, -half, top);
    c.closePath();
  };
  inside(c, outline, edge, () => {
    tongue(c, top - h * 1.35, half * 0.66, h * 0.5);
    c.fillStyle = '#ffffff';
    c.beginPath();
    c.moveTo(-half, Y + 0.2);
    c.lineTo(half, Y + 0.2);
    c.lineTo(half * 0.9, top - 0.085);
    c.quadraticCurveTo(0, top - 0.165, -half * 0.9, top - 0.085);
    c.fill();
  });
}

/** An open, crying mouth: an arch with the lower lip pushed up. */
function wail(c: Context, half: number, h: number, edge: string): void {
  const outline = () => {
    c.beginPath();
    c.moveTo(-half, Y - h * 0.55);
    c.bezierCurveTo(-half * 0.8, Y + h * 0.7, half * 0.8, Y + h * 0.7, half, Y - h * 0.55);
    c.quadraticCurveTo(0, Y - h * 0.15, -half, Y - h * 0.55);
    c.closePath();
  };
  inside(c, outline, edge, () => tongue(c, Y - h * 0.5, half * 0.7, h * 0.42));
}

function inside(c: Context, outline: () => void, edge: string, draw: () => void): void {
  outline();
  c.fillStyle = INSIDE;
  c.fill();
  c.save();
  outline();
  c.clip();
  draw();
  c.restore();
  outline();
  c.strokeStyle = edge;
  c.lineWidth = 0.03;
  c.stroke();
}

function tongue(c: Context, y: number, rx: number, ry: number): void {
  c.fillStyle = TONGUE;
  c.beginPath();
  c.ellipse(0, y, rx, ry, 0, 0, TAU);
  c.fill();
}

function clenched(c: Context, half: number, edge: string): void {
  c.beginPath();
  c.roundRect(-half, Y - 0.07, half * 2, 0.15, 0.07);
  c.fillStyle = '#fff';
  c.fill();
  c.strokeStyle = edge;
  c.lineWidth = 0.035;
  c.stroke();
  c.lineWidth = 0.014;
  c.beginPath();
  c.moveTo(-half, Y);
  c.lineTo(half, Y);
  for (const k of [-0.5, 0, 0.5]) {
    c.moveTo(k * half, Y - 0.06);
    c.lineTo(k * half, Y + 0.07);
  }
  c.stroke();
}

function closed(c: Context, half: number, curve: number, smirk: number, lips?: string): void {
  const left = Y + curve * 0.75 - smirk * 0.04;
  const right = Y + curve * 0.75 + smirk * 0.06;
  const middle = Y - curve * 1.35;
  if (lips) {
    c.fillStyle = `${lips}b0`;
    c.beginPath();
    c.moveTo(-half * 0.86, left - 0.005);
    c.quadraticCurveTo(-half * 0.3, middle + 0.1, 0, middle + 0.105);
    c.quadraticCurveTo(half * 0.3, middle + 0.1, half * 0.86, right - 0.005);
    c.quadraticCurveTo(0, middle - 0.11, -half * 0.86, left - 0.005);
    c.fill();
  } else glow(c, 0, Y - 0.13, 0.16, '#5a1a1c40');
  c.strokeStyle = '#571a1c';
  c.lineWidth = 0.036;
  c.beginPath();
  c.moveTo(-half, left);
  c.quadraticCurveTo(0, middle - curve * 0.3, half, right);
  c.stroke();
  if (curve <= 0) return;
  // Dimples.
  c.lineWidth = 0.024;
  c.beginPath();
  for (const [k, y] of [
    [-1, left],
    [1, right],
  ] as const) {
    c.moveTo(k * (half + 0.015), y + 0.035);
    c.quadraticCurveTo(k * (half + 0.045), y, k * (half + 0.01), y - 0.035);
  }
  c.stroke();
}
