// Engine sounds. Each cylinder blows gas into an exhaust pipe at its crank angle, so the sound follows the speed and
// load of the engine from stroke to stroke.
import { type Chance, chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { around } from '../synth/filter.ts';
import { wanderLoop, white } from '../synth/noise.ts';
import { curve, type Points, RATE, rms, type Samples } from '../synth/time.ts';

interface EngineBuild {
  /** Ignition angle of each cylinder in a cycle of 720°, and its exhaust pipe. Uneven angles make the engine growl. */
  fire: [angle: number, pipe: 0 | 1][];
  /** Crank speeds in turns per minute. */
  rpm: [idle: number, low: number, high: number, top: number];
  /** Lengths of the two pipes in metres. */
  pipes: [number, number];
  /** Variation from stroke to stroke, and from cylinder to cylinder. */
  rough: number;
  uneven: number;
  /** Levels of hissing gas, ticking metal and air intake. */
  rasp: number;
  metal: number;
  intake: number;
  /** A gear, blower or turbine: number of cycles of its tone per turn of the crank, and its level. */
  whine?: [turns: number, level: number];
  /** Resonances in Hz, low to high. */
  body: [number, number, number, number];
  /** Low-pass frequencies in Hz, when coasting and at full throttle. */
  bright: [number, number];
}
const even = (cylinders: number): [number, 0 | 1][] =>
  Array.from({ length: cylinders }, (_, k) => [(720 * k) / cylinders, (k % 2) as 0 | 1]);

export const ENGINES = {
  /** A sports car with six howling cylinders. */
  car: {
    fire: even(6),
    rpm: [950, 2600, 4700, 7400],
    pipes: [1.9, 1.45],
    rough: 0.1,
    uneven: 0.2,
    rasp: 0.8,
    metal: 0.05,
    intake: 0.5,
    body: [210, 460, 980, 2100],
    bright: [1900, 5600],
  },
  /** A drag car with eight big cylinders and a blower. Its two exhaust pipes get their pulses in an uneven order. */
  drag: {
    fire: [
      [0, 0],
      [90, 1],
      [180, 1],
      [270, 0],
      [360, 1],
      [450, 0],
      [540, 0],
      [630, 1],
    ],
    rpm: [850, 2100, 3900, 6600],
    pipes: [0.75, 0.62],
    rough: 0.2,
    uneven: 0.3,
    rasp: 1.1,
    metal: 0.04,
    intake: 0.5,
    whine: [6, 0.09],
    body: [140, 330, 760, 1700],
    bright: [2300, 6500],
  },
  /** A motorbike with four small cylinders and very high revs. */
  motorbike: {
    fire: [
      [0, 0],
      [180, 1],
      [360, 0],
      [540, 1],
    ],
    rpm: [1350, 3700, 6900, 11000],
    pipes: [1.05, 0.85],
    rough: 0.12,
    uneven: 0.24,
    rasp: 0.9,
    metal: 0.07,
    intake: 0.8,
    body: [330, 760, 1600, 3100],
    bright: [2600, 7000],
  },
  /** A motorbike with three cylinders. It sounds lower and rounder than the one with four. */
  triple: {
    fire: even(3),
    rpm: [1150, 3000, 5600, 9000],
    pipes: [1.25, 0.95],
    rough: 0.13,
    uneven: 0.18,
    rasp: 0.85,
    metal: 0.06,
    intake: 0.7,
    body: [250, 580, 1250, 2500],
    bright: [2300, 6200],
  },
  /** A motorbike with two big cylinders that fire at uneven intervals. */
  twin: {
    fire: [
      [0, 0],
      [315, 1],
    ],
    rpm: [900, 1900, 3300, 5400],
    pipes: [1.2, 0.9],
    rough: 0.14,
    uneven: 0.12,
    rasp: 0.8,
    metal: 0.06,
    intake: 0.4,
    body: [170, 400, 900, 1900],
    bright: [2000, 5200],
  },
  /** A lorry with a knocking diesel engine and a whistling turbine. */
  truck: {
    fire: even(6),
    rpm: [620, 1050, 1650, 2500],
    pipes: [3.1, 2.4],
    rough: 0.16,
    uneven: 0.16,
    rasp: 0.7,
    metal: 0.17,
    intake: 0.5,
    whine: [41, 0.03],
    body: [130, 310, 690, 1500],
    bright: [1700, 4200],
  },
} satisfies Record<string, EngineBuild>;
export type Engine = keyof typeof ENGINES;

/**
 * Adds the exhaust pulse of one cylinder: a burst of pressure when the valve opens, then the gas that the piston pushes
 * out.
 */
function puff(to: Samples, at: number, strength: number, cycle: number) {
  const rise = Math.min(0.0009, cycle * 0.014);
  const fall = Math.min(0.0034, cycle * 0.055);
  const rest = cycle * 0.24;
  for (let i = 0; i < rest * RATE; i++) {
    const t = i / RATE;
    const open = t < rise ? Math.sin((Math.PI / 2) * (t / rise)) ** 2 : Math.exp((rise - t) / fall);
    to[(at + i) % to.length] += strength * (open + 0.16 * Math.sin((Math.PI * t) / rest) ** 2);
  }
}

/** An exhaust pipe: its open end reflects the sound wave with reversed sign, duller each time. */
function pipe(x: Samples, metres: number, back: number): Samples {
  const line = new Float64Array(Math.max(4, Math.round((2 * metres * RATE) / 420)));
  const y = new Float64Array(x.length);
  let p = 0;
  let soft = 0;
  for (let lap = 0; lap < 2; lap++) {
    for (let i = 0; i < x.length; i++) {
      soft += (line[p] - soft) * 0.42;
      y[i] = x[i] - back * soft;
      line[p] = y[i];
      p = (p + 1) % line.length;
    }
  }
  return y;
}

interface Drive {
  samples: number;
  /** Crank speed in turns per minute, and throttle from 0 (coasting) to 1 (full), over time in seconds. */
  rpm: (t: number) => number;
  load: (t: number) => number;
}

function strokes(kind: Engine, { samples, rpm, load }: Drive, r: Chance) {
  const build: EngineBuild = ENGINES[kind];
  const gas = [0, 1].map(() => new Float64Array(samples));
  const ticks = new Float64Array(samples);
  const crank = new Float64Array(samples);
  const built = chance(kind); // the same for every sound of this engine
  const own = build.fire.map(() => ({ strength: 1 + build.uneven * built.sign(), late: built() * 0.0006 }));
  const next = build.fire.map(([angle]) => angle / 720);
  let turn = 0; // in cycles of two crank turns
  for (let i = 0; i < samples; i++) {
    const t = i / RATE;
    crank[i] = 2 * turn;
    for (const [k, [, side]] of build.fire.entries()) {
      if (turn < next[k]) continue;
      next[k]++;
      const pull = load(t);
      const cycle = 120 / rpm(t);
      const luck = 1 + build.rough * r.gauss() * lerp(1.1, 0.4, pull);
      const at = i + Math.round((own[k].late + Math.abs(r.gauss()) * cycle * 0.0003) * RATE);
      puff(gas[side], at % samples, own[k].strength * Math.max(0.1, luck) * lerp(0.5, 1, pull), cycle);
      for (let j = 0; j < 0.004 * RATE; j++) ticks[(at + j) % samples] += r.sign() * Math.exp(-j / 50);
    }
    turn += rpm(t) / 120 / RATE;
  }
  return { gas, ticks, crank };
}

function sound(kind: Engine, drive: Drive, r: Chance): Samples {
  const build: EngineBuild = ENGINES[kind];
  const { samples, load } = drive;
  const { gas, ticks, crank } = strokes(kind, drive, r);
  const air = white(samples / RATE, r).subarray(0, samples);
  const hiss = around(around(around(air, 'high', build.body[1]), 'low', 1300), 'low', 2600);
  const even = 0.5 / rms(hiss);
  const out = new Float64Array(samples);
  gas.forEach((push, side) => {
    const rough = push.map((v, i) => v * (1 + 0.14 * build.rasp * even * hiss[i] * (0.4 + 0.6 * load(i / RATE))));
    const flow = pipe(around(rough, 'high', 25), build.pipes[side], 0.6);
    // Outside the pipe, only changes of the gas flow can be heard, so low frequencies are reduced.
    const deep = around(flow, 'low', 420, 0.5);
    for (let i = 0; i < samples; i++) out[i] += (side ? 0.75 : 1) * (flow[i] - deep[i]);
  });
  const level = 1 / (3.2 * rms(out));
  // Asymmetric clipping makes the engine bark, more strongly under load.
  let bark: Samples = out.map((v, i) => Math.tanh(v * level * (1 + 2.4 * load(i / RATE)) + 0.22) - Math.tanh(0.22));
  for (const [k, quality] of [1.1, 1.3, 1.2, 1.2].entries())
    bark = around(bark, 'bell', build.body[k], quality, [4, 5, 5, 3][k]);
  bark = around(around(bark, 'high', 55), 'lowshelf', 230, 0.7, -5);
  const dull = around(bark, 'low', build.bright[0]);
  const clear = around(bark, 'low', build.bright[1]);

  const metal = around(around(ticks, 'band', 2600, 0.9), 'high', 900);
  const breath = around(
    around(
      air.map((v, i) => v * Math.abs(out[i])),
      'band',
      950,
      0.8,
    ),
    'low',
    2400,
  );
  const loud = rms(clear);
  const metalLevel = (build.metal * loud * 2.5) / rms(metal);
  const breathLevel = (build.intake * loud * 0.2) / rms(breath);
  const [times, sings] = build.whine ?? [0, 0];
  return clear.map((v, i) => {
    const pull = load(i / RATE);
    const whine =
      sings * loud * 2 * pull * (Math.sin(TAU * times * crank[i]) + 0.4 * Math.sin(TAU * 2 * times * crank[i]));
    return lerp(dull[i], v, 0.15 + 0.85 * pull) + metal[i] * metalLevel + breath[i] * breathLevel * pull + whine;
  });
}

interface Run {
  length: number;
  /** Crank speed over time, from 0 (idle) to 1 (top speed). */
  revs: Points;
  load: Points;
}
/** The sound of an engine with the given revs and throttle. It is louder under load and at high revs. */
export function engineRun(r: Chance, kind: Engine, { length, revs, load }: Run): Samples {
  const [idle, , , top] = ENGINES[kind].rpm;
  const speed = curve(revs);
  const pull = curve(load);
  const shake = wanderLoop(2, length, r);
  const rpm = (t: number) => lerp(idle, top, speed(t)) * (1 + 0.006 * shake(t));
  const made = sound(kind, { samples: Math.round(length * RATE), rpm, load: pull }, r);
  return made.map((v, i) => v * (0.45 + 0.3 * pull(i / RATE) + 0.3 * speed(i / RATE)));
}
