import type { Context } from '../../../art/base/canvas.ts';
import { chance } from '../../../art/base/chance.ts';
import { mix } from '../../../art/base/colour.ts';
import { clamp, lerp, smooth, TAU } from '../../../art/base/maths.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { drawing, moved, newPath } from '../../../art/ui/index.ts';
import { glow } from './parts/glow.ts';

const SIZE = 175;
const FRAMES = 30;

interface Spark {
  angle: number;
  reach: number;
  thick: number;
  colour: string;
  /** How long it burns, as a share of the whole. */
  life: number;
  flicker: number;
}

const TWINKLE = newPath('M0 -14 L2.4 -2.4 L14 0 L2.4 2.4 L0 14 L-2.4 2.4 L-14 0 L-2.4 -2.4 Z');

const random = chance('firework');
const ring = (count: number, reach: number, thick: number, colour: string): Spark[] =>
  Array.from({ length: count }, (_, i) => ({
    angle: ((i + random.range(-0.25, 0.25)) * TAU) / count,
    reach: random.around(reach, 0.1),
    thick: random.around(thick, 0.2),
    colour,
    life: random.range(0.86, 1.04),
    flicker: i,
  }));
const SPARKS = [...ring(10, 32, 3, '#4CC7F4'), ...ring(14, 54, 3.3, '#FF5D9E'), ...ring(18, 71, 3.6, '#FFC93A')];

/** Where a spark is after a share of the time: fast at first, then it hangs and sinks. */
const place = ({ angle, reach }: Spark, t: number) => {
  const out = reach * (1 - (1 - t) ** 3.2);
  return [Math.cos(angle) * out, Math.sin(angle) * out + 9 * t * t] as const;
};

function drawSpark(context: Context, spark: Spark, t: number, index: number): void {
  const left = 1 - t / spark.life;
  if (left <= 0) return;
  const [x, y] = place(spark, t);
  const [tailX, tailY] = place(spark, Math.max(0, t - 0.05 - 0.16 * left));
  const width = spark.thick * smooth(-0.08, 0.3, left);
  const streak = (colour: string, thickness: number, share: number) => {
    context.strokeStyle = colour;
    context.lineWidth = thickness;
    context.beginPath();
    context.moveTo(lerp(x, tailX, share), lerp(y, tailY, share));
    context.lineTo(x, y);
    context.stroke();
  };
  streak(spark.colour, width * 1.2, 1);
  streak(spark.colour, width * 2, 0.3);
  streak(mix(spark.colour, '#FFFFFF', 0.75), width, 0.3);
  // What is left of them glitters at the end.
  if (t > 0.55 && (index + spark.flicker) % 3 === 0) context.fill(moved(TWINKLE, x, y, width * 0.2));
}

const frame = (index: number): Draw =>
  drawing(SIZE, SIZE, (paper) => {
    const context = paper.at([SIZE / 2, SIZE / 2 - 3]);
    const t = (index + 0.6) / FRAMES;
    context.lineCap = 'round';
    const flash = clamp(1 - t / 0.24);
    if (flash > 0) {
      const r = 22 + 34 * (1 - flash);
      glow(context, r, r, [
        [0, '#FFFFFF', flash],
        [0.45, '#FFF3B0', flash * 0.9],
        [1, '#FFC93A', 0],
      ]);
    }
    context.fillStyle = '#FFFFFF';
    for (const spark of SPARKS) drawSpark(context, spark, t, index);
  });

export default [
  grid({
    file: 'images/firework_175x175.png',
    w: SIZE,
    h: SIZE,
    columns: 6,
    frames: Array.from({ length: FRAMES }, (_, i) => frame(i)),
  }),
] satisfies Recipe[];
