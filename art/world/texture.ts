import { type Canvas, newCanvas } from '../base/canvas.ts';
import { toLinear } from '../base/colour.ts';
import { clamp, lerp } from '../base/maths.ts';

const LINEAR = Float32Array.from({ length: 256 }, (_, i) => toLinear(i / 255));

/**
 * Returns linear red, green, blue and opacity at a point, whose `u` and `v` are 0 to 1. Each `level` has half the
 * resolution of the level before. The next call overwrites the result.
 */
type Texture = (u: number, v: number, level?: number) => Float32Array;

interface Level {
  w: number;
  h: number;
  values: Float32Array;
}

function readLevel(canvas: Canvas): Level {
  const { width: w, height: h } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, w, h);
  const values = new Float32Array(w * h * 4);
  for (let i = 0; i < data.length; i += 4) {
    for (let k = 0; k < 3; k++) values[i + k] = LINEAR[data[i + k]!]!;
    values[i + 3] = data[i + 3]! / 255;
  }
  return { w, h, values };
}

/** Prepares a drawing for use on a surface. */
export function texture(canvas: Canvas): Texture {
  const levels: Level[] = [];
  let c = canvas;
  while (c.width > 1 && c.height > 1 && levels.length < 8) {
    levels.push(readLevel(c));
    const [half, g] = newCanvas(c.width >> 1, c.height >> 1);
    g.drawImage(c, 0, 0, half.width, half.height);
    c = half;
  }
  const out = new Float32Array(4);
  return (u, v, level = 0) => {
    const { w, h, values } = levels[Math.min(levels.length - 1, Math.floor(level))]!;
    let x = u * w - 0.5;
    let y = v * h - 0.5;
    const i = Math.floor(x);
    const j = Math.floor(y);
    x -= i;
    y -= j;
    const left = clamp(i, 0, w - 1);
    const right = clamp(i + 1, 0, w - 1);
    const top = clamp(j, 0, h - 1) * w;
    const low = clamp(j + 1, 0, h - 1) * w;
    for (let k = 0; k < 4; k++)
      out[k] = lerp(
        lerp(values[(top + left) * 4 + k]!, values[(top + right) * 4 + k]!, x),
        lerp(values[(low + left) * 4 + k]!, values[(low + right) * 4 + k]!, x),
        y,
      );
    return out;
  };
}

/** Returns whether a drawing is opaque at a point. Cut-out cards call this for every sample. */
export function outline(canvas: Canvas): (u: number, v: number) => boolean {
  const { width: w, height: h } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, w, h);
  const covered = Uint8Array.from({ length: w * h }, (_, i) => (data[i * 4 + 3]! > 127 ? 1 : 0));
  return (u, v) => covered[Math.min(h - 1, Math.floor(v * h)) * w + Math.min(w - 1, Math.floor(u * w))] === 1;
}
