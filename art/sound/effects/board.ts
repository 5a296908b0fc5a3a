import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band } from '../synth/filter.ts';
import { white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { hit, type Mode } from '../synth/strike.ts';
import { add, mix, shape } from '../synth/time.ts';

// Modes of the table. It is louder than the die: most of the sound of dice on wood lies from 250 to 1000 Hz.
const TABLE: Mode[] = [
  [148, 0.35, 0.07],
  [236, 0.7, 0.075],
  [372, 1, 0.07],
  [545, 1, 0.05],
  [820, 0.75, 0.034],
  [1260, 0.5, 0.022],
];
const DIE: Mode[] = [
  [1650, 0.9, 0.016],
  [2480, 1, 0.013],
  [3900, 0.7, 0.009],
  [6100, 0.45, 0.006],
  [8800, 0.25, 0.005],
];

/** A die lands on a face or on an edge. On an edge, the table resonates less. */
function dieLands(r: Chance, hard: number) {
  const flat = r.range(0.35, 1);
  return mix(
    0.09,
    [hit(r, TABLE, lerp(0.0011, 0.0006, hard), { pitch: 0.05, level: 0.4, fill: 0.6, tick: 0 }), 0, flat],
    [hit(r, DIE, r.range(0.00016, 0.0003), { pitch: 0.1, level: 0.6, fill: 0.5, tick: 0.1 }), 0, lerp(0.2, 0.5, hard)],
  );
}

/** Dice are thrown on wood. They share one series of bounces, which get faster and softer until the dice lie still. */
export function dice(r: Chance, { count = 2 } = {}) {
  const out = mix(2.4);
  const shrink = r.range(0.74, 0.8);
  for (let t = 0.005, gap = r.range(0.3, 0.36), g = 1; gap > 0.016; t += gap, gap *= shrink, g *= 0.8) {
    for (let d = 0; d < count; d++) {
      const at = t + (d * gap * r.range(0.3, 0.55)) / count;
      const strength = g * r.range(0.65, 1) * (d ? 0.8 : 1);
      add(out, dieLands(r, g), at, strength);
      if (r() < 0.45) add(out, dieLands(r, g * 0.6), at + gap * r.range(0.12, 0.25), strength * 0.45);
    }
  }
  return inRoom(out, 'room', 0.06);
}

const BOARD: Mode[] = [
  [285, 0.5, 0.06],
  [455, 0.9, 0.055],
  [790, 1, 0.045],
  [1240, 0.9, 0.036],
  [1930, 0.65, 0.026],
];

/** A checker is put on the board. It is a flat wooden disc: one edge lands first, then the rest. */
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

/** A chess piece is put on the board: a soft, low knock of its weight on felt, and a second one as it settles. */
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
        [205, 0.35, 0.06],
        [328, 0.75, 0.06],
        [545, 1, 0.055],
        [870, 1, 0.042],
        [1390, 0.85, 0.028],
        [2240, 0.55, 0.017],
        [3400, 0.3, 0.01],
      ],
      lerp(0.0008, 0.0004, power) * g,
      { fill: 0.7, tick: 0.03, pitch: 0.04 },
    );
  return inRoom(
    mix(0.2, [knock(1), 0, 1], [knock(1.3), r.range(0.022, 0.036), 0.36], [felt, 0.03, 0.04]),
    'room',
    0.05,
  );
}

/** A chess piece captures another one: it knocks that piece aside and lands on its square. */
export const take = (r: Chance) => {
  const wood = hit(
    r,
    [
      [690, 0.5, 0.03],
      [1180, 0.9, 0.028],
      [1870, 1, 0.022],
      [2900, 0.7, 0.015],
      [4400, 0.4, 0.01],
    ],
    0.0003,
    { fill: 0.6, tick: 0.06, pitch: 0.06 },
  );
  return inRoom(
    mix(0.4, [wood, 0, 0.7], [wood, r.range(0.03, 0.045), 0.2], [chess(r, { power: 0.8 }), r.range(0.12, 0.15), 1]),
    'room',
    0.05,
  );
};
