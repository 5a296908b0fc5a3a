// Engines as loops. Everything inside a loop repeats a whole number of times, and every filter runs round twice, so
// the end meets the start at any playback speed.
import { type Chance, chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { around } from '../synth/filter.ts';
import { white } from '../synth/noise.ts';
import { drive, RATE, type Samples, toPeak } from '../synth/time.ts';

interface EngineBuild {
  /** Crank angles, of 720, at which cylinders go off; uneven ones growl. */
  fire: number[];
  /** Speeds of its loops, idle to top. */
  rpm: number[];
  /** Metres of exhaust, and of a second way out. */
  pipe: number;
  second: number;
  /** How much one stroke differs from the next, and one cylinder from the others. */
  rough: number;
  uneven: number;
  /** Metal, sucked air, turbine. */
  knock: number;
  intake: number;
  whine?: number;
  /** Resonances in Hz, low to high. */
  body: [number, number, number, number];
}
export const ENGINES = {
  car: {
    fire: [0, 180, 360, 540],
    rpm: [900, 2100, 3900, 6400],
    pipe: 2.1,
    second: 0.9,
    rough: 0.1,
    knock: 0.03,
    intake: 0.5,
    body: [230, 480, 950, 1900],
    uneven: 0.16,
  },
  muscle: {
    fire: [0, 90, 180, 270, 360, 450, 540, 630],
    rpm: [750, 1700, 3200, 5600],
    pipe: 2.6,
    second: 1.3,
    rough: 0.12,
    knock: 0.02,
    intake: 0.6,
    body: [150, 320, 720, 1500],
    uneven: 0.45,
  },
  motorbike: {
    fire: [0, 180, 360, 540],
    rpm: [1300, 3400, 6600, 10500],
    pipe: 1.1,
    second: 0.5,
    rough: 0.08,
    knock: 0.04,
    intake: 0.7,
    body: [380, 800, 1700, 3100],
    uneven: 0.1,
  },
  twin: {
    fire: [0, 315],
    rpm: [950, 1900, 3300, 5400],
    pipe: 1.3,
    second: 0.7,
    rough: 0.12,
    knock: 0.05,
    intake: 0.4,
    body: [190, 420, 900, 1800],
    uneven: 0.1,
  },
  truck: {
    fire: [0, 120, 240, 360, 480, 600],
    rpm: [620, 1050, 1600, 2300],
    pipe: 3.4,
    second: 1.8,
    rough: 0.16,
    knock: 0.4,
    intake: 0.5,
    body: [120, 290, 640, 1400],
    uneven: 0.12,
    whine: 0.05,
  },
} satisfies Record<string, EngineBuild>;
export type Engine = keyof typeof ENGINES;

/** A pipe open at the end: the wave runs back upside down, duller each time. */
function pipe(x: Samples, metres: number, back: number): Samples {
  const line = new Float64Array(Math.max(4, Math.round((2 * metres * RATE) / 400)));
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

/** One loop at a fixed speed, about two seconds long. load: 0 coasting to 1 full throttle. */
export function engineLoop(kind: Engine, rpm: number, load: number): Samples {
  const build: EngineBuild = ENGINES[kind];
  const r = chance(kind + rpm);
  const turns = Math.max(8, Math.round((2 * rpm) / 120));
  const n = Math.round((turns * 120 * RATE) / rpm);
  const air = white(n / RATE, r);
  const { push, clack } = strokes(build, rpm, load, turns, air, r);

  const hiss = around(around(air, 'band', build.body[1] * 1.4, 0.6), 'low', 3500);
  const gas = around(
    push.map((v, i) => v * (1 + hiss[i] * (0.25 + 0.6 * load))),
    'high',
    28,
  );
  const second = pipe(gas, build.second, 0.5);
  const flow = drive(toPeak(pipe(gas, build.pipe, 0.62).map((v, i) => v * 0.7 + second[i] * 0.6)), 1.2 + 2.6 * load);
  // What leaves the pipe is heard as its change: 6 dB more per octave.
  const change = flow.map((v, i) => 1.06 * v - flow[(i + n - 1) % n]);
  const sound = throughBody(toPeak(around(change, 'high', 50)), build, load);

  const metal = toPeak(around(around(clack, 'band', build.body[3] * 1.1, 1.5), 'high', 700));
  const breath = air.map((v, i) => v * (0.3 + Math.abs(sound[i])));
  const intake = toPeak(around(breath, 'band', 900 + rpm * 0.12, 0.8));
  const whine = (build.whine ?? 0) * load;
  const whineTurns = Math.round(((n / RATE) * rpm * 62) / 60);
  return sound.map(
    (v, i) =>
      v +
      metal[i] * build.knock +
      intake[i] * build.intake * 0.16 * load +
      whine * Math.sin((TAU * whineTurns * i) / n),
  );
}

/** A push of gas and a clack of metal for each stroke, round the loop. */
function strokes(build: EngineBuild, rpm: number, load: number, turns: number, air: Samples, r: Chance) {
  const n = air.length;
  const push = new Float64Array(n);
  const clack = new Float64Array(n);
  const perTurn = n / turns;
  const gap = 120 / rpm / build.fire.length;
  const rise = Math.min(0.0011, gap * 0.06);
  const fall = Math.min(0.0045, gap * 0.17); // sharper at speed
  const own = build.fire.map(() => 1 + build.uneven * r.sign());
  for (let turn = 0; turn < turns; turn++) {
    for (const [k, angle] of build.fire.entries()) {
      const strength = own[k] * (1 + build.rough * r.gauss() * (1.4 - load));
      const at = Math.round((turn + angle / 720 + r.gauss() * 0.0012) * perTurn);
      for (let i = 0; i < fall * 5 * RATE; i++) {
        const t = i / RATE;
        const after = t - rise;
        const pressure =
          after < 0
            ? Math.sin((Math.PI / 2) * (t / rise)) ** 2
            : 1.25 * Math.exp(-after / fall) - 0.25 * Math.exp(-after / (fall * 2.4));
        const j = (at + i + n) % n;
        push[j] += strength * pressure;
        if (t < 0.004) clack[j] += strength * air[j] * Math.exp(-t / 0.0011);
      }
    }
  }
  return { push, clack };
}

/** Lopsided clipping gives even overtones too; the body rings along. */
function throughBody(x: Samples, { body }: EngineBuild, load: number): Samples {
  let y = toPeak(x.map((v) => Math.tanh(v * (1.5 + 2 * load) + 0.25) - Math.tanh(0.25)));
  for (const [k, quality] of [1.2, 1.6, 1.5, 1.5].entries()) y = around(y, 'bell', body[k], quality, [5, 6, 5, 3][k]);
  return toPeak(around(around(around(y, 'low', lerp(2400, 5500, load)), 'lowshelf', 240, 0.7, -5), 'high', 60));
}
