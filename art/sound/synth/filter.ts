import { clamp, TAU } from '../../base/maths.ts';
import { RATE, type Samples } from './time.ts';

export type FilterKind = 'low' | 'high' | 'band' | 'bell' | 'lowshelf' | 'highshelf';
/** Settings of a filter: its type, frequency in Hz, quality, and gain in dB for bells and shelves. */
export type FilterSetting = [kind: FilterKind, frequency: number, quality?: number, gain?: number];
export type Coefficients = [b0: number, b1: number, b2: number, a1: number, a2: number];

/** Standard second-order filters. */
function coefficients(kind: FilterKind, frequency: number, quality = Math.SQRT1_2, gain = 0): Coefficients {
  const w = (TAU * clamp(frequency, 5, RATE * 0.49)) / RATE;
  const c = Math.cos(w);
  const alpha = Math.sin(w) / (2 * quality);
  const A = 10 ** (gain / 40);
  const over = (a0: number, [b0, b1, b2, a1, a2]: Coefficients): Coefficients => [
    b0 / a0,
    b1 / a0,
    b2 / a0,
    a1 / a0,
    a2 / a0,
  ];
  switch (kind) {
    case 'low':
      return over(1 + alpha, [(1 - c) / 2, 1 - c, (1 - c) / 2, -2 * c, 1 - alpha]);
    case 'high':
      return over(1 + alpha, [(1 + c) / 2, -(1 + c), (1 + c) / 2, -2 * c, 1 - alpha]);
    case 'band':
      return over(1 + alpha, [alpha, 0, -alpha, -2 * c, 1 - alpha]);
    case 'bell':
      return over(1 + alpha / A, [1 + alpha * A, -2 * c, 1 - alpha * A, -2 * c, 1 - alpha / A]);
    default: {
      const d = kind === 'lowshelf' ? 1 : -1;
      const s = 2 * Math.sqrt(A) * alpha;
      return over(A + 1 + d * (A - 1) * c + s, [
        A * (A + 1 - d * (A - 1) * c + s),
        d * 2 * A * (A - 1 - d * (A + 1) * c),
        A * (A + 1 - d * (A - 1) * c - s),
        -d * 2 * (A - 1 + d * (A + 1) * c),
        A + 1 + d * (A - 1) * c - s,
      ]);
    }
  }
}

/** Runs a second-order filter. Pass the same `state` again to continue after the last call. */
export function run(x: Samples, [b0, b1, b2, a1, a2]: Coefficients, state: [number, number] = [0, 0]): Samples {
  const y = new Float64Array(x.length);
  let [s1, s2] = state;
  for (let i = 0; i < x.length; i++) {
    const v = x[i];
    const out = b0 * v + s1;
    s1 = b1 * v - a1 * out + s2;
    s2 = b2 * v - a2 * out;
    y[i] = out;
  }
  state[0] = s1;
  state[1] = s2;
  return y;
}

export const filter = (x: Samples, ...setting: FilterSetting) => run(x, coefficients(...setting));

/** Low-pass or high-pass filter with 12 dB per octave for each step. */
export function steep(x: Samples, kind: 'low' | 'high', frequency: number, steps = 2): Samples {
  for (let k = 0; k < steps; k++) {
    x = filter(x, kind, frequency, 1 / (2 * Math.cos((Math.PI * (2 * k + 1)) / (4 * steps))));
  }
  return x;
}
export const band = (x: Samples, low: number, high: number, steps = 1) =>
  steep(steep(x, 'high', low, steps), 'low', high, steps);

/** Filters a loop: runs through it twice and keeps the second result, so that its end still fits its start. */
export function around(x: Samples, ...setting: FilterSetting): Samples {
  const c = coefficients(...setting);
  const state: [number, number] = [0, 0];
  run(x, c, state);
  return run(x, c, state);
}

/** A filter whose frequency may change while it runs. */
export class MovingFilter {
  private readonly k: number;
  private g = 0;
  private damp = 1;
  private a = 0;
  private b = 0;

  constructor(
    private readonly kind: 'low' | 'band',
    quality: number,
  ) {
    this.k = 1 / quality;
  }

  tune(frequency: number): void {
    this.g = Math.tan((Math.PI * frequency) / RATE);
    this.damp = 1 / (1 + this.g * (this.g + this.k));
  }

  next(x: number): number {
    const { g, k } = this;
    const high = (x - (g + k) * this.a - this.b) * this.damp;
    const middle = high * g + this.a;
    const low = middle * g + this.b;
    this.a = high * g + middle;
    this.b = middle * g + low;
    return this.kind === 'low' ? low : middle * k;
  }
}

/** Filters a sound at a frequency that changes over time. */
export function sweep(x: Samples, kind: 'low' | 'band', frequency: (t: number) => number, quality = 0.7): Samples {
  const moving = new MovingFilter(kind, quality);
  return x.map((v, i) => {
    if (i % 16 === 0) moving.tune(clamp(frequency(i / RATE), 10, RATE * 0.45));
    return moving.next(v);
  });
}
