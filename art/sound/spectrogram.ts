// Draws spectrograms: time runs from left to right, and pitch from 60 Hz (bottom) to 20 kHz (top). Loud parts are
// bright.
import { type Canvas, newCanvas } from '../base/canvas.ts';
import { clamp } from '../base/maths.ts';
import { fft } from './synth/fft.ts';
import { RATE, type Samples } from './synth/time.ts';

const [W, H] = [240, 130];
const LABEL = 18;
const SIZE = 1024;
const pitchAt = (way: number) => 60 * (20000 / 60) ** way;
const LINES = [300, 1000, 3000, 10000];

function draw(x: Samples): Canvas {
  const [canvas, context] = newCanvas(W, H);
  const picture = context.createImageData(W, H);
  for (let column = 0; column < W; column++) {
    const from = Math.round((column / W) * x.length) - SIZE / 2;
    const window = (k: number) => 0.5 - 0.5 * Math.cos((2 * Math.PI * k) / SIZE);
    const re = Float64Array.from({ length: SIZE }, (_, k) => (x[from + k] ?? 0) * window(k));
    const im = new Float64Array(SIZE);
    fft(re, im);
    for (let row = 0; row < H; row++) {
      const k = clamp(Math.round((pitchAt(1 - row / H) * SIZE) / RATE), 1, SIZE / 2 - 1);
      const decibels = 10 * Math.log10((re[k]! ** 2 + im[k]! ** 2) / SIZE + 1e-12);
      const v = clamp((decibels + 60) / 65);
      picture.data.set([510 * v, 510 * v - 180, v < 0.4 ? 255 * v : 510 * v - 357, 255], (row * W + column) * 4);
    }
  }
  context.putImageData(picture, 0, 0);
  return canvas;
}

const COLUMNS = 5;

/** Several sounds side by side, each with its name and length. */
export function spectrograms(sounds: Record<string, Samples>): Canvas {
  const entries = Object.entries(sounds);
  const [canvas, context] = newCanvas(COLUMNS * (W + 6), Math.ceil(entries.length / COLUMNS) * (H + LABEL + 6));
  context.font = '12px "Baloo 2"';
  for (const [i, [name, x]] of entries.entries()) {
    const left = (i % COLUMNS) * (W + 6);
    const top = Math.floor(i / COLUMNS) * (H + LABEL + 6) + LABEL;
    context.drawImage(draw(x), left, top);
    context.fillStyle = '#ffffff30';
    for (const pitch of LINES)
      context.fillRect(left, top + H * (1 - Math.log(pitch / 60) / Math.log(20000 / 60)), W, 1);
    context.fillStyle = '#1a1d42';
    context.fillText(`${name}  ${(x.length / RATE).toFixed(2)} s`, left + 2, top - 5);
  }
  return canvas;
}
