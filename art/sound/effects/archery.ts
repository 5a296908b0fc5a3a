import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { band, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, thump } from '../synth/strike.ts';
import { decay, dense, mix, RATE, sec, shape, toPeak } from '../synth/time.ts';

/** String slap, humming limbs, the arrow's hiss. */
export function bow(r: Chance, { power = 0.7 } = {}) {
  const n = sec(0.38);
  const hum = new Float64Array(n);
  const f0 = r.around(122, 0.04);
  for (let h = 1; h <= 18; h++) {
    let p = r();
    const t60 = 0.32 / (1 + h * 0.11);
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
    [toPeak(decay(hum, 0.5, 0.002)), 0, 0.7],
    [burst(r, 900, 5200, 0.03), 0, 0.6],
    [limbs, 0, 0.8],
    [hiss, 0.004, 0.28 * power],
  );
}

/** Arrow into pressed straw: thud, crunch, and the shaft shivers. */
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
      0.06,
      0.0005,
    ),
  );
  const n = sec(0.3);
  const shaft = new Float64Array(n);
  const f = r.around(46, 0.08);
  for (let i = 0; i < n; i++) {
    const t = i / RATE;
    const w = Math.sin(TAU * f * t * (1 - 0.25 * t));
    shaft[i] =
      (Math.sin(TAU * 412 * t) + 0.7 * Math.sin(TAU * 795 * t) + 0.35 * Math.sin(TAU * 1330 * t)) *
      w *
      w *
      Math.exp(-t * 17);
  }
  return inRoom(
    dense(
      mix(0.34, [straw, 0, 1], [crunch, 0, 0.4], [shaft, 0.004, 0.14 * power], [thump(200, 95, 0.015, 0.1), 0, 0.18]),
      1.8,
    ),
    'open',
    0.05,
  );
}
