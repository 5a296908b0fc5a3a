import { type Canvas, type Context, newCanvas } from '../../../base/canvas.ts';
import { clamp } from '../../../base/maths.ts';

// Effects of a camera lens, for finished pictures of places. Colours are 'r,g,b'.

/** Adds a glow around the bright parts of a picture. */
export function bloom(g: Context, canvas: Canvas, { from = 205, radius = 9, strength = 0.7 } = {}): void {
  const { width: w, height: h } = canvas;
  const [bright, b] = newCanvas(w, h);
  b.drawImage(canvas, 0, 0);
  const image = b.getImageData(0, 0, w, h);
  const { data } = image;
  for (let i = 0; i < data.length; i += 4) {
    const t = clamp((Math.max(data[i]!, data[i + 1]!, data[i + 2]!) - from) / (255 - from));
    for (let k = 0; k < 3; k++) data[i + k]! *= t;
    data[i + 3] = 255;
  }
  b.putImageData(image, 0, 0);
  g.save();
  g.globalCompositeOperation = 'lighter';
  for (const [wide, share] of [
    [1, 1],
    [3, 0.6],
  ] as const) {
    g.globalAlpha = strength * share;
    g.filter = `blur(${radius * wide}px)`;
    g.drawImage(bright, 0, 0);
  }
  g.restore();
}

/** Darkens the corners. */
export function vignette(g: Context, w: number, h: number, strength = 0.35, colour = '10,14,50'): void {
  const far = Math.hypot(w, h) / 2;
  const fill = g.createRadialGradient(w / 2, h * 0.52, far * 0.55, w / 2, h * 0.52, far * 1.08);
  fill.addColorStop(0, `rgba(${colour},0)`);
  fill.addColorStop(1, `rgba(${colour},${strength})`);
  g.fillStyle = fill;
  g.fillRect(0, 0, w, h);
}

/** A lamp that shines into the lens: a halo and two streaks. */
export function flare(g: Context, x: number, y: number, r: number, colour = '255,255,255', strength = 1): void {
  const shine = (w: number, h: number, stops: readonly (readonly [number, number])[]) => {
    g.save();
    g.translate(x, y);
    g.scale(w, h);
    const fill = g.createRadialGradient(0, 0, 0, 0, 0, r);
    for (const [at, alpha] of stops) fill.addColorStop(at, `rgba(${colour},${alpha * strength})`);
    g.fillStyle = fill;
    g.fillRect(-r, -r, r * 2, r * 2);
    g.restore();
  };
  g.save();
  g.globalCompositeOperation = 'lighter';
  shine(1, 1, [
    [0, 0.95],
    [0.12, 0.42],
    [0.4, 0.1],
    [1, 0],
  ]);
  const streak = [
    [0, 0.6],
    [1, 0],
  ] as const;
  shine(0.8, 0.014, streak);
  shine(0.012, 0.5, streak);
  g.restore();
}

/** Spotlights under a roof, side by side. Their beams reach down to `reach`, a share of the picture's height. */
export function spotlights(
  g: Context,
  w: number,
  h: number,
  { count = 5, reach = 0.6, strength = 0.2, wide = 0.1, lean = -0.2, lamp = 0.1, colour = '255,246,224' } = {},
): void {
  const lamps = Array.from({ length: count }, (_, i) => (w * (i + 0.5)) / count);
  g.save();
  g.globalCompositeOperation = 'lighter';
  const fill = g.createLinearGradient(0, -5, 0, h * reach);
  fill.addColorStop(0, `rgba(255,244,214,${strength})`);
  fill.addColorStop(1, 'rgba(255,244,214,0)');
  g.fillStyle = fill;
  // The beams are blurred, because light has no sharp edges.
  g.filter = `blur(${w * 0.011}px)`;
  for (const x of lamps) {
    const end = x + (x - w / 2) * lean;
    g.beginPath();
    g.moveTo(x - w * 0.012, -5);
    g.lineTo(x + w * 0.012, -5);
    g.lineTo(end + w * wide, h * reach);
    g.lineTo(end - w * wide, h * reach);
    g.fill();
  }
  g.restore();
  for (const x of lamps) flare(g, x, 3, h * lamp, colour, 0.9);
}

/** Blurs the background, so that it doesn't distract from the game. A `veil` in the place's colour reduces contrast. */
export function softenFar(
  canvas: Canvas,
  far: Uint8Array,
  radius: number,
  veil?: { colour: string; strength: number },
): void {
  const { width: w, height: h } = canvas;
  const [mask, m] = newCanvas(w, h);
  const image = m.createImageData(w, h);
  for (let i = 0; i < far.length; i++) image.data[i * 4 + 3] = far[i]! * 255;
  m.putImageData(image, 0, 0);
  const [soft, g] = newCanvas(w, h);
  g.filter = `blur(${radius}px)`;
  g.drawImage(canvas, 0, 0);
  g.filter = 'none';
  if (veil) {
    g.globalAlpha = veil.strength;
    g.fillStyle = veil.colour;
    g.globalCompositeOperation = 'source-atop';
    g.fillRect(0, 0, w, h);
    g.globalAlpha = 1;
  }
  g.globalCompositeOperation = 'destination-in';
  g.drawImage(mask, 0, 0);
  canvas.getContext('2d').drawImage(soft, 0, 0);
}
