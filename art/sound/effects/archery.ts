import type { Chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { band, filter, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { blast, burst, hit, thump } from '../synth/strike.ts';
import { add, decay, dense, mix, RATE, sec, shape, toPeak } from '../synth/time.ts';

/** The archer draws the bow: its limbs creak faster and faster, and leather rubs on the string. */
export function draw(r: Chance, { length = 0.85 } = {}) {
  const slips = new Float64Array(sec(length));
  for (let t = 0.03; t < length - 0.08; t += r.range(0.7, 1.3) / lerp(38, 105, t / length))
    slips[Math.round(t * RATE)] = r.range(0.5, 1);
  const limbs = mix(length);
  for (const [f, g] of [
    [430, 0.7],
    [690, 1],
    [1120, 1],
    [1790, 0.8],
    [2650, 0.5],
  ])
    add(limbs, toPeak(filter(slips, 'band', f * r.range(0.96, 1.04), 9)), 0, g);
  const leather = band(
    grains(length, (t) => 3500 * Math.sin((Math.PI * t) / length), r, 1.5),
    1200,
    5200,
  );
  const out = mix(length, [toPeak(limbs), 0, 1], [toPeak(leather), 0, 0.4]);
  return shape(out, [
    [0, 0],
    [0.1, 0.5],
    [length * 0.75, 1],
    [length, 0],
  ]);
}

/** The bow shoots: the string slaps, the limbs hum and the arrow hisses. */
export function bow(r: Chance, { power = 0.7 } = {}) {
  const n = sec(0.38);
  const hum = new Float64Array(n);
  const f0 = r.around(122, 0.04);
  for (let h = 1; h <= 18; h++) {
    let p = r();
    const t60 = 0.19 / (1 + h * 0.14);
    const g = (h % 2 ? 1 : 0.7) / h ** 0.35;
    for (let i = 0; i < n; i++) {
      p += (f0 * h * (1 + 0.16 * Math.exp(-i / RATE / 0.018))) / RATE;
      hum[i] += g * Math.sin(TAU * p) * Math.exp((-6.9 * i) / RATE / t60);
    }
  }
  const limbs = hit(
    r,
    [
      [340, 0.8, 0.06],
      [585, 1, 0.055],
      [940, 0.9, 0.045],
      [1650, 0.6, 0.03],
      [2500, 0.35, 0.02],
    ],
    0.0008,
    { fill: 0.5, tick: 0.1 },
  );
  const hiss = shape(
    sweep(white(0.26, r), 'band', (t) => 3000 * Math.exp(-t * 7) + 650, 1.4),
    [
      [0, 0],
      [0.03, 1],
      [0.26, 0],
    ],
  );
  return mix(
    0.38,
    [toPeak(decay(hum, 0.5, 0.002)), 0, 0.34],
    [burst(r, 700, 5200, 0.035), 0, 0.8],
    [limbs, 0, 0.8],
    [hiss, 0.004, 0.28 * power],
  );
}

/** The arrow hits a straw target: a thud, a crunch, and the shaft vibrates. */
export function target(r: Chance, { power = 0.7 } = {}) {
  const straw = hit(
    r,
    [
      [152, 0.4, 0.09],
      [246, 0.8, 0.09],
      [408, 1, 0.08],
      [665, 1, 0.065],
      [1080, 0.8, 0.05],
      [1700, 0.5, 0.035],
    ],
    0.0007,
    { fill: 0.8, tick: 0.05 },
  );
  const crunch = toPeak(
    decay(
      band(
        grains(0.12, (t) => 16000 * Math.exp(-t * 40), r, 1),
        800,
        5500,
      ),
      0.11,
      0.0005,
    ),
  );
  const n = sec(0.3);
  const shaft = new Float64Array(n);
  const f = r.around(46, 0.08);
  const own = r.around(1, 0.1);
  for (let i = 0; i < n; i++) {
    const t = i / RATE;
    const w = Math.sin(TAU * f * t * (1 - 0.25 * t));
    shaft[i] =
      (Math.sin(TAU * 412 * own * t) + 0.7 * Math.sin(TAU * 795 * own * t) + 0.3 * Math.sin(TAU * 1330 * own * t)) *
      w *
      w *
      Math.exp(-t * 17);
  }
  return inRoom(
    dense(
      mix(0.34, [straw, 0, 1], [crunch, 0, 0.75], [shaft, 0.004, 0.14 * power], [thump(200, 95, 0.015, 0.1), 0, 0.12]),
      1.5,
    ),
    'open',
    0.05,
  );
}

/** An arrow flies past: its feathers hiss, and the pitch falls as it passes. */
export function flight(r: Chance, { length = 0.55 } = {}) {
  const air = white(length, r);
  const pitch = (t: number) => 1900 - 900 * Math.tanh((t - length * 0.45) / 0.06);
  const flutter = Float64Array.from(air, (v, i) => v * (1 + 0.5 * Math.sin((TAU * 92 * i) / RATE)));
  const out = mix(
    length,
    [sweep(flutter, 'band', pitch, 1.6), 0, 1],
    [sweep(air, 'band', (t) => 2.1 * pitch(t), 2.5), 0, 0.35],
  );
  return shape(out, [
    [0, 0],
    [length * 0.25, 0.25],
    [length * 0.45, 1],
    [length * 0.6, 0.4],
    [length, 0],
  ]);
}

/** A balloon bursts: a clap of air, and the rubber tears. */
export function balloonPop(r: Chance) {
  const out = mix(
    0.3,
    [blast(r.range(0.2, 0.27)), 0.0012, 1],
    [blast(r.range(0.1, 0.14)), 0.0016, 0.4],
    [burst(r, 1500, 9500, 0.02, 0.0009), 0, 0.6],
    [burst(r, 450, 2800, 0.06, 0.0006), 0.0012, 0.9],
  );
  for (let k = 0; k < 3; k++) add(out, burst(r, 1500, 5200, 0.012), r.range(0.03, 0.12), r.range(0.02, 0.06));
  return inRoom(dense(out, 3), 'open', 0.2);
}

/** The arrow misses the target and lands in grass and earth. */
export function ground(r: Chance) {
  const rustle = shape(
    band(
      grains(0.3, (t) => 9000 * Math.exp(-t * 14), r, 1.5),
      900,
      6000,
    ),
    [
      [0, 1],
      [0.1, 0.4],
      [0.3, 0],
    ],
  );
  return inRoom(
    mix(
      0.35,
      [burst(r, 160, 900, 0.05, 0.001), 0, 1],
      [toPeak(rustle), 0, 0.35],
      [thump(170, 85, 0.012, 0.07), 0, 0.3],
    ),
    'open',
    0.04,
  );
}
