import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band } from '../synth/filter.ts';
import { white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { hit, type Mode } from '../synth/strike.ts';
import { add, mix, shape } from '../synth/time.ts';

const DIE_WOOD: Mode[] = [
  [610, 0.5, 0.03],
  [985, 0.8, 0.028],
  [1520, 1, 0.024],
  [2350, 0.9, 0.018],
  [3600, 0.7, 0.012],
  [5400, 0.5, 0.009],
  [7900, 0.35, 0.007],
];

/** Dice thrown on wood: bounces close up, edges tick, then they lie still. */
export function dice(r: Chance, { count = 2 } = {}) {
  const out = mix(1.1);
  for (let d = 0; d < count; d++) {
    let t = 0.01 + d * r.range(0.02, 0.06);
    let gap = r.range(0.1, 0.15);
    let g = 1;
    for (let k = 0; k < 11 && gap > 0.008; k++) {
      const edges = r() < 0.6 ? 2 : 1; // one edge, then the next
      for (let h = 0; h < edges; h++)
        add(
          out,
          hit(r, DIE_WOOD, r.range(0.00018, 0.0004), { pitch: 0.07, level: 0.7, fill: 0.5 }),
          t + h * r.range(0.004, 0.014),
          g * r.range(0.6, 1) * (h ? 0.6 : 1),
        );
      t += gap;
      gap *= r.range(0.6, 0.82);
      g *= 0.76;
    }
  }
  return inRoom(out, 'room', 0.05);
}

const BOARD: Mode[] = [
  [285, 0.5, 0.06],
  [455, 0.9, 0.055],
  [790, 1, 0.045],
  [1240, 0.9, 0.036],
  [1930, 0.65, 0.026],
];

/** A flat wooden disc: one edge lands first, the rest follows. */
export function checker(r: Chance, { power = 0.5 } = {}) {
  const tap = (p: number) =>
    mix(
      0.1,
      [hit(r, BOARD, lerp(0.0006, 0.00035, p), { fill: 0.5, tick: 0.04 }), 0, 1],
      [
        hit(
          r,
          [
            [2480, 1, 0.022],
            [3650, 0.7, 0.016],
            [5200, 0.4, 0.01],
          ],
          0.0003,
          { fill: 0.4 },
        ),
        0,
        lerp(0.2, 0.4, p),
      ],
    );
  return inRoom(mix(0.14, [tap(power), 0, 1], [tap(power * 0.6), r.range(0.014, 0.024), 0.42]), 'room', 0.05);
}

/** A weighted piece with felt under it: a soft low knock, then it settles. */
export function chess(r: Chance, { power = 0.4 } = {}) {
  const felt = shape(band(white(0.11, r), 600, 3400), [
    [0, 0],
    [0.03, 1],
    [0.06, 0.6],
    [0.11, 0],
  ]);
  const knock = (g: number) =>
    hit(
      r,
      [
        [205, 0.45, 0.08],
        [328, 0.9, 0.08],
        [545, 1, 0.065],
        [870, 0.85, 0.05],
        [1390, 0.5, 0.035],
      ],
      lerp(0.0012, 0.0007, power) * g,
      { fill: 0.6, tick: 0.015, pitch: 0.03 },
    );
  return inRoom(
    mix(0.2, [knock(1), 0, 1], [knock(1.3), r.range(0.022, 0.036), 0.36], [felt, 0.03, 0.04]),
    'room',
    0.05,
  );
}
