import type { Chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { around, filter } from '../synth/filter.ts';
import { grains, wanderLoop, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, thump } from '../synth/strike.ts';
import { add, dense, mix, type Points, RATE, rms, type Samples, shape, toPeak } from '../synth/time.ts';

// Modes of the wooden lane.
const BOARDS: Mode[] = [
  [74, 0.8, 0.14],
  [118, 1, 0.12],
  [183, 1, 0.1],
  [276, 1, 0.085],
  [402, 1, 0.065],
  [590, 0.95, 0.045],
  [860, 0.75, 0.03],
  [1290, 0.45, 0.018],
  [2100, 0.2, 0.01],
];

/** A heavy ball rolls on a wooden lane, as a loop: many small bumps, and a pulse each time the finger holes pass. */
export function rollLoop(r: Chance, { length = 3 } = {}) {
  const bumps = grains(length, 900, r, 3);
  const grain = white(length, r);
  const slow = wanderLoop(1.1, length, r);
  const quick = wanderLoop(11, length, r);
  const turn = Math.round(length * 7.3) / length;
  const push = bumps.map((v, i) => {
    const t = i / RATE;
    const holes = Math.max(0, Math.sin(TAU * turn * t)) ** 8;
    return (v + 0.02 * grain[i]) * (0.8 + 0.5 * holes + 0.2 * slow(t) + 0.2 * quick(t));
  });
  const out = new Float64Array(push.length);
  for (const [f, level, t60] of BOARDS) {
    const rings = around(push, 'band', f, (Math.PI * f * t60) / 11);
    const even = level / rms(rings);
    for (let i = 0; i < out.length; i++) out[i] += rings[i] * even;
  }
  return out;
}

/** The ball is put down on the lane: a heavy thud, and the boards resonate. */
export function ballDown(r: Chance, { power = 0.5 } = {}) {
  const lane: Mode[] = [
    [92, 0.4, 0.15],
    [143, 0.6, 0.14],
    [221, 0.8, 0.12],
    [338, 1, 0.1],
    [517, 1, 0.08],
    [790, 1, 0.055],
    [1240, 0.8, 0.035],
    [1900, 0.5, 0.02],
  ];
  const out = mix(
    0.5,
    [hit(r, lane, lerp(0.0014, 0.0007, power), { fill: 0.7, tick: 0.03 }), 0, 1],
    [thump(150, 62, 0.03, 0.2), 0, 0.2],
    [burst(r, 350, 2400, 0.03, 0.001), 0, 0.4],
  );
  return inRoom(out, 'hall', 0.12);
}

/** The ball drops into the gutter and rolls along it with a hollow hum. */
export function gutter(r: Chance) {
  const trough: Mode[] = [
    [126, 0.8, 0.2],
    [188, 1, 0.2],
    [277, 0.9, 0.16],
    [412, 0.9, 0.12],
    [640, 0.7, 0.08],
    [980, 0.5, 0.05],
  ];
  const hum = filter(filter(rollLoop(r, { length: 1.4 }), 'bell', 290, 2.5, 9), 'bell', 610, 3, 7);
  const fall: Points = [
    [0, 0],
    [0.06, 1],
    [0.8, 0.5],
    [1.4, 0],
  ];
  const out = mix(
    1.5,
    [hit(r, trough, 0.0012, { fill: 0.6, tick: 0.03 }), 0, 1],
    [shape(toPeak(hum), fall), 0.03, 0.5],
  );
  add(out, hit(r, trough, 0.0015, { fill: 0.6, tick: 0 }), r.range(0.12, 0.17), 0.35);
  return inRoom(out, 'hall', 0.1);
}

/** The ball hits the cushion behind the pins. */
export const pit = (r: Chance) =>
  inRoom(
    mix(
      0.7,
      [thump(135, 58, 0.04, 0.3), 0, 0.5],
      [burst(r, 120, 900, 0.2, 0.004), 0, 1],
      [deck(r), 0, 0.6],
      [deck(r), r.range(0.1, 0.16), 0.25],
    ),
    'hall',
    0.12,
  );

const PIN: Mode[] = [
  [640, 0.3, 0.05],
  [1080, 0.8, 0.062],
  [1490, 1, 0.056],
  [2210, 1, 0.045],
  [3080, 0.95, 0.032],
  [4250, 0.75, 0.022],
  [6100, 0.55, 0.014],
  [8600, 0.35, 0.009],
];
const DECK: Mode[] = [
  [118, 0.7, 0.12],
  [194, 1, 0.12],
  [305, 1, 0.1],
  [470, 0.8, 0.07],
  [760, 0.5, 0.045],
];
const pin = (r: Chance, hard: number) =>
  hit(r, PIN, lerp(0.0005, 0.00016, hard), { pitch: 0.14, level: 0.7, fill: 0.7, tick: 0.16 });
const deck = (r: Chance) => hit(r, DECK, 0.0011, { pitch: 0.1, level: 0.5, fill: 0.7, tick: 0 });

/** A fallen pin rocks and rolls until it lies still. */
function rollsOut(out: Samples, r: Chance, from: number, strength: number) {
  let gap = r.range(0.07, 0.13);
  for (let k = 0, t = from, g = strength; k < 6; k++, t += gap, gap *= r.range(0.68, 0.8), g *= 0.72) {
    add(out, pin(r, 0.15), t, g);
    add(out, deck(r), t, g * 0.5);
  }
}

/**
 * `count` pins fall. The ball cracks into them, they hit one another and the side walls, the ball thuds into the
 * cushion behind them, and a few last pins roll about.
 */
export function pins(r: Chance, { count = 10 } = {}) {
  const size = Math.sqrt(count / 10);
  const out = mix(
    2,
    [thump(170, 70, 0.03, 0.22), 0, 0.12 + 0.25 * size],
    [burst(r, 600, 8000, 0.05, 0.0006), 0, 0.4 + 0.6 * size],
  );
  for (let k = 0; k < 1 + count * 1.5; k++)
    add(out, pin(r, r.range(0.6, 1)), r() ** 2 * 0.05, k ? r.range(0.5, 1) : 1.3);
  for (let k = 0; k < count * 9 * size; k++) {
    const t = 0.03 - Math.log(1 - r() * 0.99) * lerp(0.1, 0.17, size);
    const g = Math.exp(0.6 * r.gauss() - t * 2.6);
    add(out, pin(r, r()), t, 0.5 * g);
    if (r() < 0.3) add(out, deck(r), t, 0.3 * g);
  }
  for (let k = 0; k < Math.ceil(count * 0.35); k++) rollsOut(out, r, r.range(0.35, 0.95), r.range(0.08, 0.2));
  const cushion = mix(0.6, [thump(120, 55, 0.05, 0.35), 0, 1], [burst(r, 120, 600, 0.3, 0.02), 0, 0.7]);
  add(out, cushion, r.range(0.2, 0.26), 0.2 * size);
  return inRoom(dense(out, 2.2), 'hall', 0.14);
}

/** The ball comes back: it rumbles up the track and knocks against the balls that lie there. */
export function ballReturn(r: Chance) {
  const track = filter(filter(rollLoop(r, { length: 1.5 }), 'bell', 340, 1.5, 8), 'low', 1900);
  const urethane: Mode[] = [
    [420, 0.4, 0.03],
    [760, 0.8, 0.028],
    [1320, 1, 0.024],
    [2050, 0.8, 0.016],
    [3100, 0.4, 0.01],
  ];
  const out = mix(2, [
    shape(toPeak(track), [
      [0, 0],
      [0.7, 0.6],
      [1.1, 1],
      [1.2, 0.45],
      [1.5, 0],
    ]),
    0,
    0.55,
  ]);
  for (const [t, g] of [
    [1.15, 1],
    [1.21, 0.5],
    [1.34, 0.35],
  ]) {
    add(out, hit(r, urethane, 0.0005, { fill: 0.6, tick: 0.05 }), t + r.sign() * 0.01, g);
    add(out, deck(r), t, g * 0.5);
  }
  return inRoom(out, 'hall', 0.08);
}
