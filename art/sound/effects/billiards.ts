import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band } from '../synth/filter.ts';
import { grains } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { ballAir, burst, hit, type Mode, push } from '../synth/strike.ts';
import { add, dense, mix, shape } from '../synth/time.ts';

/** Two balls collide. Resin balls are too stiff to ring, so most of the sound is the air that they push away. */
export function billiard(r: Chance, { power = 0.5 } = {}) {
  const force = push(lerp(0.00046, 0.00017, power ** 0.7), r, 0.05);
  const air = mix(0.1, [ballAir(0.02, 0.0286, force), 0, 1], [ballAir(0.02, 0.0286, force), 0.00017, -0.7]);
  const glassy = hit(
    r,
    [
      [2650, 0.8, 0.011],
      [3900, 1, 0.01],
      [5600, lerp(0.3, 0.75, power), 0.009],
      [7900, lerp(0.1, 0.35, power), 0.007],
    ],
    lerp(0.0004, 0.00015, power),
    { fill: 0.6, tick: lerp(0.05, 0.18, power) },
  );
  const slate = hit(
    r,
    [
      [310, 0.7, 0.05],
      [540, 0.8, 0.05],
      [930, 0.7, 0.035],
      [1500, 0.5, 0.025],
    ],
    0.0007,
    { tick: 0, fill: 0.6 },
  );
  return inRoom(
    dense(mix(0.1, [air, 0, 0.7], [glassy, 0, 0.8], [slate, 0, lerp(0.08, 0.14, power)]), 0.6 + 2.2 * power),
    'room',
    0.05,
  );
}

export function cushion(r: Chance, { power = 0.5 } = {}) {
  const rail = hit(
    r,
    [
      [148, 0.4, 0.09],
      [232, 0.8, 0.09],
      [372, 1, 0.085],
      [570, 1, 0.07],
      [905, 0.8, 0.055],
      [1420, 0.45, 0.035],
    ],
    lerp(0.0014, 0.0007, power),
    { fill: 0.6, tick: 0.02 },
  );
  return inRoom(mix(0.2, [rail, 0, 1], [burst(r, 500, 2400, 0.035, 0.002), 0, 0.22]), 'room', 0.06);
}

/** A ball falls into a pocket: it hits the leather, drops onto the balls below and rolls a little. */
export function pocket(r: Chance) {
  const out = mix(0.75, [
    hit(
      r,
      [
        [205, 0.8, 0.08],
        [340, 1, 0.07],
        [620, 0.9, 0.05],
        [1010, 0.5, 0.035],
      ],
      0.0012,
      { fill: 0.6, tick: 0 },
    ),
    0,
    0.75,
  ]);
  const wood: Mode[] = [
    [255, 0.5, 0.1],
    [410, 0.9, 0.1],
    [690, 1, 0.085],
    [1080, 0.9, 0.065],
    [1750, 0.7, 0.045],
    [2600, 0.4, 0.03],
  ];
  for (const [t, gain] of [
    [0.13, 1],
    [0.215, 0.42],
    [0.262, 0.2],
  ])
    add(out, hit(r, wood, 0.0005, { fill: 0.5 }), t + r.sign() * 0.01, gain);
  add(out, billiard(r, { power: 0.35 }), 0.15, 0.4);
  add(
    out,
    shape(band(grains(0.45, 1500, r, 3), 250, 1700), [
      [0, 0],
      [0.04, 1],
      [0.25, 0.5],
      [0.45, 0],
    ]),
    0.24,
    0.5,
  );
  return inRoom(out, 'room', 0.08);
}

/** The cue hits the ball: its leather tip makes a softer click than a second ball, and its wooden shaft resonates. */
export function cue(r: Chance, { power = 0.5 } = {}) {
  const tip = push(lerp(0.0013, 0.0007, power), r, 0.1);
  const shaft = hit(
    r,
    [
      [310, 0.5, 0.03],
      [540, 0.8, 0.03],
      [910, 1, 0.026],
      [1480, 1, 0.02],
      [2300, 0.8, 0.013],
      [3500, 0.45, 0.008],
    ],
    lerp(0.0008, 0.0004, power),
    { fill: 0.7, tick: 0.06, pitch: 0.04 },
  );
  return inRoom(
    dense(
      mix(0.12, [ballAir(0.02, 0.0286, tip), 0, 0.6], [shaft, 0, 0.9], [burst(r, 900, 3800, 0.008), 0, 0.3]),
      1 + power,
    ),
    'room',
    0.05,
  );
}

/** The triangle is set down around fifteen balls and lifted off. */
export function rack(r: Chance) {
  const out = mix(0.9);
  for (let k = 0; k < 22; k++)
    add(out, billiard(r, { power: r.range(0.05, 0.35) }), r() ** 1.4 * 0.4, r.range(0.2, 0.7));
  add(out, cushion(r, { power: 0.3 }), 0.45, 0.8);
  add(out, billiard(r, { power: 0.2 }), 0.47, 0.5);
  return inRoom(out, 'room', 0.06);
}

/** The break shot: the cue ball hits the rack, then the fifteen balls spread out and collide again. */
export function breakShot(r: Chance) {
  const out = mix(1.2, [billiard(r, { power: 1 }), 0, 1]);
  for (let k = 0; k < 16; k++)
    add(out, billiard(r, { power: r.range(0.5, 1) }), 0.001 + r() ** 1.6 * 0.045, r.range(0.3, 0.9));
  for (let k = 0; k < 11; k++) {
    const t = r.range(0.07, 0.75);
    add(out, billiard(r, { power: r.range(0.1, 0.6) }), t, r.range(0.15, 0.5) * Math.exp(-t * 1.5));
  }
  for (let k = 0; k < 5; k++)
    add(out, cushion(r, { power: r.range(0.3, 0.8) }), r.range(0.18, 0.7), r.range(0.12, 0.35));
  return inRoom(dense(out, 1.5), 'room', 0.06);
}
