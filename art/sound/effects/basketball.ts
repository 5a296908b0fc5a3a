import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band, filter, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom, type Room } from '../synth/room.ts';
import { airInside, burst, hit, type Mode, thump } from '../synth/strike.ts';
import { add, drive, mix, type Points, shape, toPeak } from '../synth/time.ts';
import { bar } from './interface.ts';

export function bounce(r: Chance, { power = 0.6, room = 'gym' as Room } = {}) {
  const [a, b, c, d] = airInside(0.121); // 940, 1508, 2027 and 2547 Hz: the ping of a pumped-up ball
  const ball = hit(
    r,
    [
      [188, 0.8, 0.13],
      [302, 0.9, 0.13],
      [441, 0.9, 0.12],
      [640, 0.6, 0.1],
      [a, 0.95, 0.2],
      [b, 0.55, 0.15],
      [c, 0.32, 0.11],
      [d, 0.2, 0.08],
    ],
    lerp(0.0014, 0.0006, power),
    { pitch: 0.012, fill: 0.3, tick: 0.06 },
  );
  const out = mix(
    0.5,
    [ball, 0, 1],
    [thump(175, 78, 0.018, 0.17), 0, 0.24],
    [burst(r, 450, lerp(1700, 3600, power), 0.03), 0, lerp(0.2, 0.5, power)],
  );
  return inRoom(drive(out, 1.2), room, 0.08);
}

export function rim(r: Chance, { power = 0.6 } = {}) {
  // The rim is a steel ring of 18 mm rod, 456 mm wide, with modes at 69.5 Hz × n(n² − 1) / √(n² + 1). Each mode is a
  // pair of close frequencies.
  const hoop = [2, 3, 4, 5, 6, 7, 8].flatMap((n): Mode[] => {
    const f = (69.5 * n * (n * n - 1)) / Math.sqrt(n * n + 1);
    const t = 0.6 * (f / 500) ** -0.4;
    const g = n === 2 ? 0.35 : 1.3 / n ** 0.6;
    return [
      [f, g, n === 2 ? 0.25 : t],
      [f * r.range(1.012, 1.03), 0.6 * g, n === 2 ? 0.2 : t * 0.9],
    ];
  });
  const out = mix(
    0.9,
    [hit(r, hoop, lerp(0.0009, 0.0005, power), { fill: 0.1, pitch: 0.01 }), 0, 1],
    [burst(r, 250, 1400, 0.05), 0, 0.5],
    [thump(230, 130, 0.02, 0.12), 0, 0.3],
  );
  // The hinge of the rim rattles.
  for (let k = 0, t = 0.018; k < 5; k++, t += r.range(0.014, 0.04)) {
    const f = r.range(1300, 2100);
    add(
      out,
      hit(
        r,
        [
          [f, 1, 0.05],
          [f * 1.62, 0.7, 0.04],
          [f * 2.7, 0.4, 0.025],
        ],
        0.0003,
        { fill: 0.5 },
      ),
      t,
      0.3 * power * 0.7 ** k,
    );
  }
  return inRoom(out, 'gym', 0.08);
}

export function board(r: Chance, { power = 0.6 } = {}) {
  const plate: Mode[] = [
    [112, 0.4, 0.18],
    [176, 0.7, 0.18],
    [259, 0.9, 0.18],
    [372, 1, 0.17],
    [538, 1, 0.15],
    [760, 0.9, 0.12],
    [1105, 0.8, 0.1],
    [1730, 0.6, 0.07],
    [2450, 0.4, 0.05],
  ];
  return inRoom(
    mix(
      0.4,
      [hit(r, plate, lerp(0.001, 0.0006, power), { fill: 0.6 }), 0, 1],
      [thump(190, 100, 0.02, 0.14), 0, 0.3],
      [burst(r, 400, 2200, 0.03), 0, 0.35],
    ),
    'gym',
    0.09,
  );
}

export function swish(r: Chance) {
  const rush = sweep(white(0.5, r), 'band', (t) => 2900 * Math.exp(-t * 3) + 700, 0.8);
  const cords = filter(
    band(
      grains(0.5, (t) => 7000 * Math.exp(-t * 7), r, 1.3),
      1400,
      4200,
    ),
    'low',
    6500,
  );
  // The ball passes through the net, then the cords whip back.
  const env: Points = [
    [0, 0],
    [0.01, 0.6],
    [0.05, 1],
    [0.11, 0.35],
    [0.15, 0.8],
    [0.22, 0.28],
    [0.46, 0],
  ];
  return filter(mix(0.5, [shape(rush, env), 0, 0.9], [shape(cords, env), 0, 1.8]), 'low', 5200);
}

/** A throw: the ball leaves the fingertips with a short rush of air. */
export function toss(r: Chance) {
  const air = shape(
    sweep(white(0.34, r), 'band', (t) => 700 + 2600 * Math.exp(-(((t - 0.07) / 0.07) ** 2)), 1.1),
    [
      [0, 0],
      [0.05, 1],
      [0.12, 0.55],
      [0.34, 0],
    ],
  );
  return mix(0.36, [toPeak(air), 0, 1], [burst(r, 500, 2200, 0.03), 0, 0.45], [thump(210, 120, 0.02, 0.07), 0, 0.2]);
}

/** A basket: the net swishes and a happy chord plays. */
export const basket = (r: Chance) =>
  mix(
    1,
    [toPeak(swish(r)), 0, 0.9],
    [bar(r, 79, { kind: 'thumb', t60: 0.5 }), 0.06, 0.5],
    [bar(r, 84, { kind: 'thumb', t60: 0.5 }), 0.13, 0.55],
    [bar(r, 88, { kind: 'glass', t60: 0.6 }), 0.2, 0.4],
  );

/** The ball catches fire: a flame flares up and rising notes play. */
export function ignite(r: Chance) {
  const flame = shape(
    sweep(white(0.9, r), 'band', (t) => 350 + 1500 * Math.min(1, t / 0.3), 0.7),
    [
      [0, 0],
      [0.12, 1],
      [0.3, 0.7],
      [0.9, 0],
    ],
  );
  const out = mix(1.1, [toPeak(flame), 0, 0.8]);
  const crackle = band(
    grains(0.9, (t) => 260 * Math.exp(-t * 2), r, 1),
    1200,
    6000,
  );
  add(out, toPeak(crackle), 0.08, 0.4);
  for (const [i, note] of [69, 72, 76, 81, 84].entries())
    add(out, bar(r, note, { kind: 'thumb', t60: 0.5 }), 0.05 + i * 0.06, 0.4 + i * 0.08);
  return inRoom(out, 'studio', 0.12);
}
