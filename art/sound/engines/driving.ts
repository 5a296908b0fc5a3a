// What a car does besides its engine.
import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { around, sweep } from '../synth/filter.ts';
import { wanderLoop, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { hit } from '../synth/strike.ts';
import { add, drive, mix, RATE, sec, shape, toPeak } from '../synth/time.ts';

/** Rubber that sticks and slips about a thousand times a second, four tyres slightly apart. */
export function tyreLoop(r: Chance, { length = 2.4, pitch = 900 } = {}) {
  const n = sec(length);
  const out = new Float64Array(n);
  const grit = around(around(white(length, r), 'band', 1700, 0.9), 'high', 600);
  for (const [k, g] of [
    [1, 1],
    [1.083, 0.7],
    [1.31, 0.5],
    [1.47, 0.35],
  ]) {
    const bend = wanderLoop(3, length, r);
    const swell = wanderLoop(2.2, length, r);
    const quick = wanderLoop(23, length, r);
    const step = Float64Array.from(
      { length: n },
      (_, i) => pitch * k * (1 + 0.05 * bend(i / RATE) + 0.018 * quick(i / RATE)),
    );
    const turns = step.reduce((s, v) => s + v, 0) / RATE;
    const fit = Math.round(turns) / turns; // whole turns per loop
    let p = 0;
    for (let i = 0; i < n; i++) {
      p += (step[i] * fit) / RATE;
      const a = g * (0.7 + 0.45 * swell(i / RATE));
      out[i] +=
        a *
        (Math.sin(TAU * p) +
          0.55 * Math.sin(2 * TAU * p + 0.4) +
          0.3 * Math.sin(3 * TAU * p + 1) +
          0.16 * Math.sin(4 * TAU * p));
    }
  }
  toPeak(out);
  return around(
    drive(
      out.map((v, i) => v * (1 + 0.5 * grit[i]) + 0.45 * grit[i]),
      1.1,
    ),
    'low',
    5200,
  );
}

/** Lever, dog clutch, and (turbo) the valve that lets off the air. */
export function gearChange(r: Chance, { turbo = true } = {}) {
  const clunk = () =>
    hit(
      r,
      [
        [240, 0.6, 0.06],
        [410, 1, 0.06],
        [730, 0.9, 0.05],
        [1260, 0.7, 0.035],
        [2150, 0.5, 0.025],
      ],
      0.0007,
      { fill: 0.7, tick: 0.08 },
    );
  const out = mix(0.5, [clunk(), 0, 0.6], [clunk(), 0.055, 1]);
  if (turbo) {
    const valve = shape(
      sweep(white(0.4, r), 'band', (t) => 3000 - 4500 * t, 0.9),
      [
        [0, 0],
        [0.015, 1],
        [0.1, 0.45],
        [0.4, 0],
      ],
    );
    add(out, valve, 0.042, 0.16);
  }
  return inRoom(out, 'room', 0.05);
}
