// All vehicle sounds, made from the engines in `engine.ts`, tyres, wind and metal.
import type { Chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { around, band, filter, sweep } from '../synth/filter.ts';
import { grains, wander, wanderLoop, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, thump } from '../synth/strike.ts';
import {
  add,
  curve,
  dense,
  drive,
  mix,
  type Points,
  RATE,
  rms,
  type Samples,
  sec,
  shape,
  toPeak,
} from '../synth/time.ts';
import { saw } from '../synth/tone.ts';
import { type Engine, engineRun } from './engine.ts';

/**
 * Squealing tyres, as a loop. Rubber sticks and slips about a thousand times a second, at four slightly different
 * pitches.
 */
function tyreLoop(r: Chance, { length = 2.4, pitch = 900 } = {}) {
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
    const fit = Math.round(turns) / turns; // a whole number of cycles, so that the loop has no seam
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

/** A skid that begins, squeals and ends. */
export function skid(r: Chance, { length = 1.5 } = {}) {
  const rubber = tyreLoop(r, { length, pitch: r.range(760, 1050) });
  const scrub = band(white(length, r), 350, 2600);
  const env: Points = [
    [0, 0],
    [r.range(0.04, 0.12), 1],
    [length * r.range(0.35, 0.6), 0.8],
    [length * 0.8, 0.5],
    [length, 0],
  ];
  return inRoom(shape(mix(length, [toPeak(rubber), 0, 1], [toPeak(scrub), 0, 0.35]), env), 'open', 0.06);
}

/** A gear change: the lever, the gear, and with `turbo` the valve that releases air. */
function gearChange(r: Chance, { turbo = true } = {}) {
  const clunk = () =>
    hit(
      r,
      [
        [240, 0.5, 0.05],
        [410, 0.9, 0.05],
        [730, 1, 0.042],
        [1260, 0.9, 0.03],
        [2150, 0.7, 0.02],
        [3600, 0.4, 0.012],
      ],
      0.0005,
      { fill: 0.7, tick: 0.08, pitch: 0.05 },
    );
  const out = mix(0.6, [clunk(), 0, 0.6], [clunk(), r.range(0.045, 0.065), 1]);
  if (turbo) {
    const valve = shape(
      sweep(white(0.45, r), 'band', (t) => 3400 * Math.exp(-t * 3.2), 0.9),
      [
        [0, 0],
        [0.015, 1],
        [0.12, 0.5],
        [0.45, 0],
      ],
    );
    add(out, toPeak(valve), 0.045, 0.16);
  }
  return inRoom(out, 'room', 0.05);
}

/** A nitro boost: a hard valve opens, then gas roars out and gets weaker. */
export function nitro(r: Chance, { length = 1.8 } = {}) {
  const gas = sweep(white(length, r), 'band', (t) => lerp(420, 2100, Math.min(1, t / 0.35)) * Math.exp(-t * 0.3), 1.3);
  const roar = sweep(white(length, r), 'low', (t) => 700 + 500 * Math.sin(Math.PI * Math.min(1, t / length)), 0.8);
  const flutter = wander(17, r);
  const flame = roar.map((v, i) => v * (1 + 0.5 * flutter(i / RATE)));
  const env: Points = [
    [0, 0],
    [0.03, 0.8],
    [0.2, 1],
    [length * 0.6, 0.75],
    [length, 0],
  ];
  const out = mix(
    length,
    [shape(toPeak(filter(gas, 'low', 4200)), env), 0, 0.7],
    [shape(toPeak(filter(flame, 'high', 130)), env), 0, 1],
    [burst(r, 250, 4500, 0.09, 0.0008), 0, 0.9],
    [thump(190, 70, 0.03, 0.2), 0, 0.4],
  );
  return inRoom(dense(out, 1.3), 'open', 0.08);
}

const PANEL: Mode[] = [
  [118, 0.6, 0.2],
  [187, 0.9, 0.19],
  [274, 1, 0.17],
  [405, 1, 0.14],
  [610, 0.9, 0.11],
  [930, 0.8, 0.08],
  [1420, 0.6, 0.055],
  [2300, 0.4, 0.035],
];
/** A collision of sheet metal and plastic. With `power` 1, parts break. */
export function crash(r: Chance, { power = 0.4 } = {}) {
  const panel = () => hit(r, PANEL, lerp(0.0016, 0.0006, power), { fill: 0.9, pitch: 0.12, level: 0.5, tick: 0.05 });
  const out = mix(
    1.4,
    [panel(), 0, 1],
    [panel(), r.range(0.015, 0.04), 0.6],
    [burst(r, 250, 3200, lerp(0.06, 0.16, power), 0.0008), 0, lerp(0.5, 1, power)],
    [thump(150, 62, 0.03, 0.2), 0, 0.3],
  );
  const glass = band(
    grains(0.9, (t) => 700 * Math.exp(-t * 5), r, 1.5),
    2200,
    9000,
  );
  if (power > 0.6) {
    add(out, toPeak(glass), 0.05, 0.4);
    for (let k = 0; k < 9; k++) add(out, panel(), r.range(0.05, 0.6), r.range(0.08, 0.35));
  }
  return inRoom(dense(out, 0.8 + power), 'open', 0.08);
}

/** The horn of a vehicle that falls behind: two slightly detuned tones whose pitch falls a little. */
export function horn(r: Chance, { length = 0.5, pitch = 405 } = {}) {
  const out = new Float64Array(sec(length));
  const passing = curve([
    [0, 1.025],
    [length * 0.3, 1.02],
    [length, 0.965],
  ]);
  for (const ratio of [1, 1.004, 1.245, 1.252]) {
    const rattle = wander(31, r);
    let turn = r();
    for (let i = 0; i < out.length; i++) {
      const t = i / RATE;
      const step = (pitch * ratio * passing(t) * (1 - 0.07 * Math.exp(-t / 0.018))) / RATE;
      turn = (turn + step) % 1;
      out[i] += saw(turn, step) * 0.22 * (1 + 0.12 * rattle(t));
    }
  }
  const reed = filter(filter(filter(drive(out, 2), 'bell', 1500, 1.4, 9), 'bell', 2900, 2, 6), 'low', 5200);
  return inRoom(
    shape(filter(reed, 'high', 300), [
      [0, 0],
      [0.012, 1],
      [length - 0.03, 0.95],
      [length, 0],
    ]),
    'open',
    0.12,
  );
}

const softEnds = (x: Samples, rise: number, fall: number) => {
  const length = x.length / RATE;
  return shape(x, [
    [0, 0],
    [rise, 1],
    [length - fall, 1],
    [length, 0],
  ]);
};

interface Motor {
  kind?: Engine;
  length?: number;
}
/** The driver revs the engine while the vehicle stands still. */
export function rev(r: Chance, { kind = 'car', length = 2 }: Motor = {}) {
  const high = r.range(0.5, 0.75);
  const made = engineRun(r, kind, {
    length,
    revs: [
      [0, 0.06],
      [0.08, 0.08],
      [0.42, high],
      [length * 0.5, high * 0.62],
      [length, 0.05],
    ],
    load: [
      [0, 0.3],
      [0.06, 1],
      [0.38, 1],
      [0.46, 0.05],
      [length, 0.12],
    ],
  });
  return softEnds(made, 0.02, 0.35);
}

/** The vehicle starts to move and changes gear once. */
export function pullAway(r: Chance, { kind = 'car', length = 4.5 }: Motor = {}) {
  const shift = length * r.range(0.4, 0.46);
  const made = engineRun(r, kind, {
    length,
    revs: [
      [0, 0.35],
      [0.3, 0.6],
      [0.55, 0.45],
      [shift, 0.97],
      [shift + 0.16, 0.62],
      [length, 0.98],
    ],
    load: [
      [0, 0.7],
      [0.1, 1],
      [shift - 0.02, 1],
      [shift + 0.02, 0],
      [shift + 0.13, 0],
      [shift + 0.17, 1],
      [length, 1],
    ],
  });
  return softEnds(made, 0.03, 0.9);
}

/** The vehicle races at full speed and changes gear a few times. Long fades at both ends allow clips to overlap. */
export function racing(r: Chance, { kind = 'car', length = 6.5 }: Motor = {}) {
  const revs: Points = [[0, r.range(0.6, 0.7)]];
  const load: Points = [[0, 1]];
  for (let t = r.range(1.5, 2.4); t < length - 0.8; t += r.range(1.7, 2.6)) {
    revs.push([t, r.range(0.86, 0.96)], [t + 0.17, r.range(0.6, 0.68)]);
    load.push([t - 0.02, 1], [t + 0.02, 0.05], [t + 0.13, 0.05], [t + 0.18, 1]);
  }
  revs.push([length, 0.88]);
  load.push([length, 0.9]);
  return softEnds(engineRun(r, kind, { length, revs, load }), 0.7, 1.1);
}

/** The engine stays in one gear and revs up, ever more slowly. The game plays a separate sound for each gear change. */
export function inGear(r: Chance, { kind = 'car', length = 6.5 }: Motor = {}) {
  const made = engineRun(r, kind, {
    length,
    revs: [
      [0, r.range(0.58, 0.64)],
      [length * 0.2, 0.78],
      [length * 0.5, 0.89],
      [length, 0.96],
    ],
    load: [
      [0, 1],
      [length, 0.9],
    ],
  });
  return softEnds(made, 0.15, 1.1);
}

/** The vehicle drives at a steady speed. Games change the playback speed with the speed of the vehicle. */
export function cruising(r: Chance, { kind = 'car', length = 10 }: Motor = {}) {
  const steps = Array.from({ length: Math.ceil(length / 1.3) }, (_, k) => k * 1.3);
  const made = engineRun(r, kind, {
    length,
    revs: [...steps.map((t): Points[number] => [t, r.range(0.74, 0.79)]), [length, 0.76]],
    load: [...steps.map((t): Points[number] => [t, r.range(0.65, 0.95)]), [length, 0.8]],
  });
  return softEnds(made, 0.7, 1.4);
}

/** A vehicle passes: its pitch falls, and the air rushes behind it. */
export function passBy(r: Chance, { kind = 'car', length = 1.1 }: Motor = {}) {
  const middle = length * 0.42;
  const sinks = (t: number) => -Math.tanh((t - middle) / 0.09);
  const steps = Array.from({ length: 12 }, (_, k) => (k * length) / 11);
  const motor = engineRun(r, kind, {
    length,
    revs: steps.map((t) => [t, 0.5 + 0.14 * sinks(t)]),
    load: [
      [0, 0.7],
      [length, 0.7],
    ],
  });
  const wind = sweep(white(length, r), 'band', (t) => 900 + 450 * sinks(t), 0.7);
  const out = mix(length, [motor, 0, 1], [wind, 0, (0.45 * rms(motor)) / rms(wind)]);
  return out.map((v, i) => v / (1 + ((i / RATE - middle) / 0.11) ** 2) ** 0.8);
}

/** The slipstream of another vehicle: the air roars, then gets quiet. */
export function slipstream(r: Chance, { length = 1.4 } = {}) {
  const flutter = wander(13, r);
  const rush = sweep(white(length, r), 'band', (t) => 500 + 900 * Math.sin((Math.PI * t) / length), 0.9);
  return shape(
    rush.map((v, i) => v * (1 + 0.35 * flutter(i / RATE))),
    [
      [0, 0],
      [length * 0.35, 1],
      [length * 0.7, 0.8],
      [length, 0],
    ],
  );
}

/** The starter motor turns the engine until it runs. */
export function startUp(r: Chance, { kind = 'car', length = 2 }: Motor = {}) {
  const cranking = 0.6;
  const starter = new Float64Array(sec(cranking));
  let turn = 0;
  for (let i = 0; i < starter.length; i++) {
    const press = Math.sin(TAU * 8.5 * (i / RATE)); // a piston that compresses air slows the starter down
    const step = (390 * (1 - 0.13 * press)) / RATE;
    turn = (turn + step) % 1;
    starter[i] = (saw(turn, step) + 0.5 * r.sign()) * (0.6 + 0.4 * press);
  }
  const rest = length - cranking + 0.05;
  const motor = engineRun(r, kind, {
    length: rest,
    revs: [
      [0, 0],
      [0.22, 0.34],
      [0.8, 0.05],
      [rest, 0.02],
    ],
    load: [
      [0, 0.9],
      [0.2, 0.7],
      [0.3, 0.1],
      [rest, 0.25],
    ],
  });
  const whirr = softEnds(toPeak(band(starter, 300, 2600)), 0.02, 0.05);
  return softEnds(mix(length, [whirr, 0, 0.35], [toPeak(motor), cranking - 0.05, 1]), 0.01, 0.4);
}

/** The driver shifts up, then the vehicle accelerates again. */
export function nextGear(r: Chance, { kind = 'car', length = 2.5 }: Motor = {}) {
  const motor = engineRun(r, kind, {
    length,
    revs: [
      [0, 0.95],
      [0.17, r.range(0.56, 0.64)],
      [length, r.range(0.88, 0.96)],
    ],
    load: [
      [0, 0],
      [0.15, 0],
      [0.2, 1],
      [length, 1],
    ],
  });
  return softEnds(mix(length, [toPeak(motor), 0, 1], [gearChange(r), 0.03, 0.55]), 0.01, length * 0.4);
}

/** The wheels spin before they grip. */
export function wheelSpin(r: Chance, { kind = 'car', length = 1.8 }: Motor = {}) {
  const motor = engineRun(r, kind, {
    length,
    revs: [
      [0, 0.4],
      [0.2, r.range(0.75, 0.9)],
      [length * 0.7, 0.8],
      [length, 0.6],
    ],
    load: [
      [0, 1],
      [length, 0.9],
    ],
  });
  return softEnds(mix(length, [toPeak(motor), 0, 0.8], [toPeak(skid(r, { length })), 0, 0.6]), 0.02, 0.4);
}

/** The vehicle jumps over a ramp: the engine speeds up in the air, then the vehicle lands hard. */
export function jump(r: Chance, { kind = 'truck', length = 2.7 }: Motor = {}) {
  const lands = r.range(1.15, 1.35);
  const motor = engineRun(r, kind, {
    length,
    revs: [
      [0, 0.6],
      [0.35, 0.97],
      [lands - 0.02, 0.95],
      [lands + 0.12, 0.5],
      [length, 0.75],
    ],
    load: [
      [0, 1],
      [0.3, 0.5],
      [lands, 0.35],
      [lands + 0.1, 1],
      [length, 1],
    ],
  });
  const springs = crash(r, { power: 0.2 });
  return softEnds(mix(length, [toPeak(motor), 0, 0.7], [springs, lands, 1], [springs, lands + 0.19, 0.3]), 0.02, 0.8);
}

/** The vehicle drives through a puddle or oil: a slap, spray and drips. */
export function splash(r: Chance, { length = 1 } = {}) {
  const spray = shape(
    sweep(white(length, r), 'band', (t) => 2600 * Math.exp(-t * 2.5) + 500, 0.6),
    [
      [0, 0],
      [0.02, 1],
      [0.15, 0.6],
      [length, 0],
    ],
  );
  const out = mix(length, [toPeak(spray), 0, 0.8], [burst(r, 180, 1500, 0.12, 0.003), 0, 0.9]);
  for (let k = 0; k < 34; k++) {
    // A bubble closes, which gives a short rising tone.
    const from = r.range(450, 1900);
    const drop = new Float64Array(sec(r.range(0.012, 0.035)));
    let turn = 0;
    for (let i = 0; i < drop.length; i++) {
      turn += (from * (1 + (0.5 * i) / drop.length)) / RATE;
      drop[i] = Math.sin(TAU * turn) * Math.sin((Math.PI * i) / drop.length) ** 0.7;
    }
    const at = r() ** 1.5 * (length - 0.1);
    add(out, drop, at + 0.02, r.range(0.05, 0.22) * (1 - at / length));
  }
  return inRoom(out, 'open', 0.06);
}
