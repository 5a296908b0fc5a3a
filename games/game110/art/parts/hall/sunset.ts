import type { Context } from '../../../../../art/base/canvas.ts';
import { chance } from '../../../../../art/base/chance.ts';
import { mix, rgba } from '../../../../../art/base/colour.ts';
import { shaded } from '../../../../../art/ui/paper.ts';

/** A hill. Its outline is made of two slow waves and rises from the sea at `start`. */
function hill(context: Context, middle: number, side: number, start: number, end: number, sea: number, high: number) {
  context.beginPath();
  context.moveTo(middle + side * start, sea + 1);
  for (let d = start; d <= end; d += 6) {
    const rise = 1 - Math.exp(-(d - start) / 190);
    const wave = 0.66 + 0.26 * Math.sin(d * 0.0068 + high + side) + 0.08 * Math.sin(d * 0.021 + side * 2);
    context.lineTo(middle + side * d, sea - high * rise * wave);
  }
  context.lineTo(middle + side * end, sea + 1);
  context.fill();
}

/** The silhouette of a palm that leans to `side`. */
function palm(context: Context, x: number, y: number, size: number, side: number, colour: string) {
  const top = [x + side * size * 0.34, y - size] as const;
  context.strokeStyle = context.fillStyle = colour;
  context.lineCap = 'round';
  context.lineWidth = size * 0.07;
  context.beginPath();
  context.moveTo(x, y + 4);
  context.quadraticCurveTo(x + side * size * 0.04, y - size * 0.6, ...top);
  context.stroke();
  for (const angle of [-2.95, -2.35, -1.7, -1.05, -0.4, 0.15]) {
    const length = size * 0.56;
    const [dx, dy] = [Math.cos(angle) * length, Math.sin(angle) * length * 0.62 + length * 0.26];
    context.beginPath();
    context.moveTo(...top);
    context.quadraticCurveTo(top[0] + dx * 0.55, top[1] + dy - length * 0.42, top[0] + dx, top[1] + dy);
    context.quadraticCurveTo(top[0] + dx * 0.5, top[1] + dy - length * 0.1, ...top);
    context.fill();
  }
}

/** A bay at sunset, with the sun in the middle. It has only large, soft shapes, because it is in the background. */
export function sunset(context: Context, w: number, h: number) {
  const next = chance('bay');
  const sea = h * 0.66;
  const middle = w / 2;
  const u = h / 264;
  context.fillStyle = shaded(context, 0, sea, ['#2B2A8E', '#5A3AA8', '#B24C9A', '#F4727A', '#FFA65E']);
  context.fillRect(0, 0, w, sea);
  // The glow is added to the sky with 'screen', so that the sky becomes rosy instead of muddy.
  context.globalCompositeOperation = 'screen';
  const glow = context.createRadialGradient(middle, sea, 10, middle, sea, w * 0.2);
  glow.addColorStop(0, '#FFD070');
  glow.addColorStop(0.3, '#E8743A');
  glow.addColorStop(0.65, '#7A2A34');
  glow.addColorStop(1, '#000000');
  context.fillStyle = glow;
  context.fillRect(0, 0, w, sea);
  context.globalCompositeOperation = 'source-over';
  for (let i = 0; i < 30; i++) {
    const [x, y, length] = [next() * w, next.range(h * 0.1, h * 0.46), next.range(120, 380) * u];
    context.fillStyle = rgba(mix('#A062D4', '#FFC08A', y / (h * 0.46)), 0.42);
    context.beginPath();
    context.roundRect(x, y, length, 8 * u, 4 * u);
    context.roundRect(x + length * 0.2, y - 6 * u, length * 0.5, 9 * u, 4 * u);
    context.fill();
  }
  context.fillStyle = shaded(context, sea - 88 * u, sea, ['#FFFCE0', '#FFE98A', '#FFC850']);
  context.beginPath();
  context.arc(middle, sea - 14 * u, 74 * u, 0, 7);
  context.fill();
  for (const [colour, high, start] of [
    ['#C0568E', 84, 260],
    ['#7A3F9C', 66, 620],
    ['#3F2F86', 48, 1080],
  ] as const)
    for (const side of [-1, 1]) {
      context.fillStyle = shaded(context, sea - high * u, sea, [colour, mix(colour, '#FF8A6A', 0.35)]);
      hill(context, middle, side, start * u, w / 2 + 40, sea, high * u);
    }
  context.fillStyle = shaded(context, sea, h, ['#FFA264', '#D65C8C', '#6A3CA4', '#33308E']);
  context.fillRect(0, sea, w, h - sea);
  // The sun's reflection on the water: long dashes that spread out towards the viewer.
  for (let i = 0; i < 84; i++) {
    const t = (i % 14) / 14;
    const y = sea + 3 * u + t * (h - sea) * 0.62;
    const spread = (40 + t * 96) * u;
    const length = next.range(26, 84) * u;
    context.fillStyle = rgba('#FFE9A0', 0.85 * (1 - t) * next.range(0.6, 1));
    context.beginPath();
    context.roundRect(middle + next.sign() * spread - length / 2, y, length, 3 * u, 1.5 * u);
    context.fill();
  }
  for (const [x, y, size, side] of [
    [560, 252, 170, 1],
    [480, 256, 128, -1],
    [1180, 250, 120, 1],
  ] as const)
    for (const mirrored of [-1, 1])
      palm(context, middle + mirrored * x * u, y * u, size * u, -mirrored * side, '#2A1E62');
}
