import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { band, filter, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { blast, burst, hit, type Mode, thump } from '../synth/strike.ts';
import { add, curve, decay, drive, mix, RATE, shape, toPeak } from '../synth/time.ts';
import { voice } from '../synth/voice.ts';

/** A shotgun fires: a clap of air, the roar of the gas, and echoes from the edge of a wood. */
export function shotgun(r: Chance) {
  const roar = filter(
    sweep(white(0.9, r), 'low', (t) => 7500 * Math.exp(-t * 17) + 520, 0.6),
    'high',
    150,
  );
  const front = mix(
    0.02,
    [blast(0.42), 0, 1],
    [blast(0.42), 0.0034, -0.45],
    [burst(r, 1200, 10000, 0.012, 0.0001), 0, 0.6],
  );
  let x = mix(
    1,
    [front, 0, 1.1],
    [toPeak(decay(roar, 0.42, 0.0004)), 0, 1],
    [thump(170, 62, 0.03, 0.2), 0, 0.8],
    [burst(r, 200, 1100, 0.32), 0, 1.6],
  );
  x = drive(x, 2.4);
  const out = mix(2.1, [x, 0, 1]);
  for (const [at, g, dull] of [
    [0.17, 0.1, 2200],
    [0.31, 0.13, 1500],
    [0.47, 0.08, 1200],
    [0.72, 0.035, 900],
  ])
    add(out, filter(filter(x, 'low', dull), 'high', 170), at * r.range(0.94, 1.06), g);
  return inRoom(out, 'open', 0.3);
}

/** The machine throws a clay disc: a spring is released, its arm hits the stop, and the disc whirrs away. */
export function launcher(r: Chance) {
  const arm: Mode[] = [
    [265, 0.7, 0.12],
    [430, 0.9, 0.12],
    [705, 1, 0.1],
    [1130, 0.9, 0.08],
    [1840, 0.7, 0.06],
    [2900, 0.5, 0.04],
    [4300, 0.3, 0.025],
  ];
  const spring = hit(
    r,
    [880, 1330, 1790, 2260, 2740, 3230].map((f, k): Mode => [f, 0.9 ** k, 0.16 - 0.015 * k]),
    0.0004,
    { fill: 0.2 },
  );
  const whirr = shape(
    sweep(white(0.55, r), 'band', (t) => 1500 * Math.exp(-t * 1.6) + 300, 2).map(
      (v, i) => v * (1 + 0.6 * Math.sin((TAU * 47 * i) / RATE)),
    ),
    [
      [0, 0],
      [0.05, 1],
      [0.55, 0],
    ],
  );
  const out = mix(
    0.7,
    [hit(r, arm, 0.0008, { fill: 0.6, tick: 0.1 }), 0, 0.45],
    [spring, 0.002, 0.25],
    [hit(r, arm, 0.0005, { fill: 0.6, tick: 0.12 }), 0.075, 1],
    [thump(180, 90, 0.02, 0.1), 0.075, 0.3],
    [toPeak(whirr), 0.07, 0.32],
  );
  return inRoom(out, 'open', 0.06);
}

/** The gun is opened, loaded with two shells and closed. */
export function reload(r: Chance) {
  const steel = (pitch: number) =>
    hit(
      r,
      (
        [
          [720, 0.6, 0.05],
          [1260, 1, 0.05],
          [2080, 1, 0.04],
          [3350, 0.8, 0.03],
          [5100, 0.5, 0.02],
        ] as Mode[]
      ).map(([f, a, t]): Mode => [f * pitch, a, t]),
      0.0003,
      { fill: 0.6, tick: 0.15 },
    );
  return inRoom(
    mix(
      0.9,
      [steel(0.9), 0, 0.5],
      [steel(1.5), 0.26, 0.22],
      [steel(1.45), 0.4, 0.24],
      [steel(0.8), 0.66, 1],
      [thump(240, 130, 0.01, 0.05), 0.66, 0.25],
    ),
    'open',
    0.04,
  );
}

/** The shooter calls "pull" to ask for the disc: a short, high call, as across a field. */
export function pull(r: Chance) {
  const call = voice({
    length: 0.42,
    pitch: curve([
      [0, 225],
      [0.08, 300],
      [0.2, 275],
      [0.42, 195],
    ]),
    vowels: [
      [0, 'uh'],
      [0.2, 'uh'],
      [0.3, 'o'],
      [0.42, 'u'],
    ],
    level: curve([
      [0, 0],
      [0.025, 1],
      [0.2, 0.9],
      [0.3, 0.5],
      [0.42, 0],
    ]),
    effort: 1,
    breath: 0.3,
    r,
  });
  // The tongue damps the treble for the "l" of "pull".
  const word = sweep(
    filter(call, 'bell', 2400, 0.7, 9),
    'low',
    (t) => 9000 - 6000 * Math.min(1, Math.max(0, (t - 0.2) / 0.12)),
    0.7,
  );
  const lips = mix(0.05, [burst(r, 300, 1600, 0.012, 0.0005), 0, 0.7], [burst(r, 900, 4200, 0.03, 0.004), 0.006, 0.3]);
  return inRoom(mix(0.5, [lips, 0, 0.8], [drive(toPeak(word), 1.5), 0.03, 1]), 'open', 0.12);
}

/** A clay disc bursts: many small hard pieces, dust, and a few pieces that land. */
export function clay(r: Chance) {
  const out = mix(
    0.75,
    [burst(r, 1000, 5200, 0.07, 0.0004), 0, 1.1],
    [burst(r, 320, 1300, 0.05, 0.0006), 0, 0.9],
    [thump(260, 150, 0.01, 0.05), 0, 0.2],
  );
  const shard = () => {
    const f = r.range(1300, 3700);
    return hit(
      r,
      [
        [f * 0.61, 0.6, 0.016],
        [f, 1, r.range(0.009, 0.022)],
        [f * 1.58, 0.8, 0.012],
        [f * 2.31, 0.5, 0.008],
      ],
      0.00022,
      { fill: 0.8, tick: 0.15 },
    );
  };
  for (let k = 0; k < 44; k++) add(out, shard(), r() ** 2 * 0.09, r.range(0.2, 0.8));
  for (let k = 0; k < 14; k++) add(out, shard(), r.range(0.15, 0.58), r.range(0.03, 0.12));
  return inRoom(out, 'open', 0.05);
}

/** A firework rocket bursts high up: a soft boom, then crackling stars that sink. */
export function firework(r: Chance) {
  const boom = shape(
    sweep(white(0.7, r), 'low', (t) => 2600 * Math.exp(-t * 12) + 420, 0.6),
    [
      [0, 0],
      [0.003, 1],
      [0.1, 0.5],
      [0.7, 0],
    ],
  );
  const stars = shape(
    band(
      grains(1.2, (t) => 900 * Math.exp(-t * 2.6), r, 1.5),
      1500,
      7000,
    ),
    [
      [0, 0],
      [0.12, 0.4],
      [0.3, 1],
      [1.2, 0.1],
    ],
  );
  return inRoom(
    mix(1.3, [toPeak(boom), 0, 1], [thump(150, 58, 0.05, 0.3), 0, 0.6], [toPeak(stars), 0.05, 0.7]),
    'open',
    0.2,
  );
}
