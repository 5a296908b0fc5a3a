import type { Context } from '../base/canvas.ts';
import { chance } from '../base/chance.ts';
import { mix, rgba } from '../base/colour.ts';
import { clamp, lerp, smooth, TAU } from '../base/maths.ts';
import type { Draw } from '../recipe.ts';
import { drawing } from './paper.ts';
import { moved, newPath } from './path.ts';

interface Spark {
  angle: number;
  reach: number;
  thick: number;
  colour: string;
  /** Time until the spark goes out, as a share of the whole firework. */
  life: number;
}
type Ring = readonly [count: number, reach: number, thick: number, colour: string];

const TWINKLE = newPath('M0 -14 L2.4 -2.4 L14 0 L2.4 2.4 L0 14 L-2.4 2.4 L-14 0 L-2.4 -2.4 Z');

export function sparks(seed: string, rings: readonly Ring[]): Spark[] {
  const random = chance(seed);
  return rings.flatMap(([count, reach, thick, colour]) =>
    Array.from({ length: count }, (_, i) => ({
      angle: ((i + random.range(-0.25, 0.25)) * TAU) / count,
      reach: random.around(reach, 0.1),
      thick: random.around(thick, 0.2),
      colour,
      life: random.range(0.86, 1.04),
    })),
  );
}

/** Position of a spark at time `t`, from 0 to 1. It flies fast at first, then slows down and sinks. */
const place = ({ angle, reach }: Spark, t: number) => {
  const out = reach * (1 - (1 - t) ** 3.2);
  return [Math.cos(angle) * out, Math.sin(angle) * out + 9 * t * t] as const;
};

function drawSpark(context: Context, spark: Spark, t: number, twinkles: boolean): void {
  const left = 1 - t / spark.life;
  if (left <= 0) return;
  const [x, y] = place(spark, t);
  // Near the middle of the firework the tails are short and thin. Otherwise they would look like a flower.
  const [tailX, tailY] = place(spark, Math.max(0.6 * t, t - 0.05 - 0.16 * left));
  const width = spark.thick * smooth(-0.08, 0.3, left) * smooth(-0.06, 0.24, t);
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
  if (twinkles) context.fill(moved(TWINKLE, x, y, width * 0.2));
}

function flash(context: Context, strength: number): void {
  const r = 22 + 34 * (1 - strength);
  const fill = context.createRadialGradient(0, 0, 0, 0, 0, r);
  fill.addColorStop(0, rgba('#FFFFFF', strength));
  fill.addColorStop(0.45, rgba('#FFF3B0', strength * 0.9));
  fill.addColorStop(1, rgba('#FFC93A', 0));
  context.fillStyle = fill;
  context.fillRect(-r, -r, 2 * r, 2 * r);
}

/** Frame `i` of `count` of a firework. */
export const burst = (size: number, all: readonly Spark[], i: number, count: number): Draw =>
  drawing(size, size, (paper) => {
    const context = paper.at([size / 2, size / 2 - 3]);
    const t = (i + 0.6) / count;
    context.lineCap = 'round';
    const light = clamp(1 - t / 0.24);
    if (light > 0) flash(context, light);
    context.fillStyle = '#FFFFFF';
    // In the second half some of the sparks twinkle.
    for (const [j, spark] of all.entries()) drawSpark(context, spark, t, t > 0.55 && (i + j) % 3 === 0);
  });
