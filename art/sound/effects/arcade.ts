// Cartoon effects: jumps, blows, explosions and power-ups.
import type { Chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { band, filter, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { blast, burst, hit, type Mode, thump } from '../synth/strike.ts';
import { add, curve, dense, drive, mix, RATE, sec, shape, toPeak } from '../synth/time.ts';
import { voice } from '../synth/voice.ts';
import { bar } from './interface.ts';

/** A jump: a rising spring tone and a little wind noise. */
export function jump(r: Chance) {
  const out = new Float64Array(sec(0.2));
  const from = r.range(235, 270);
  let turn = 0;
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE;
    turn += (from * (1 + 7 * t)) / RATE;
    out[i] = Math.sin(TAU * turn) + 0.35 * Math.sin(2 * TAU * turn) + 0.18 * Math.sin(3 * TAU * turn);
  }
  const spring = shape(out, [
    [0, 0],
    [0.008, 1],
    [0.08, 0.55],
    [0.2, 0],
  ]);
  return mix(0.25, [toPeak(spring), 0, 0.8], [burst(r, 350, 2600, 0.07, 0.006), 0, 0.45]);
}

/** An object flies past, close to the listener. */
export function swoosh(r: Chance, { length = 0.42 } = {}) {
  const middle = length * r.range(0.38, 0.48);
  const near = (t: number) => Math.exp(-(((t - middle) / 0.09) ** 2));
  const air = white(length, r);
  const out = mix(
    length,
    [sweep(air, 'band', (t) => 600 + 1700 * near(t), 1.3), 0, 1],
    [sweep(air, 'band', (t) => 2200 + 3000 * near(t), 1.6), 0, 0.4],
  );
  return shape(out, [
    [0, 0],
    [middle, 1],
    [length, 0],
  ]);
}

/** A punch that sounds as in a film: muffled, with a loud smack. */
export function punch(r: Chance) {
  const out = mix(
    0.3,
    [burst(r, 450, 4200, 0.035, 0.0005), 0, 1],
    [burst(r, 180, 1100, 0.08, 0.0015), 0.002, 0.9],
    [thump(230, 90, 0.018, 0.12), 0, 0.35],
    [burst(r, 900, 5200, 0.02, 0.001), r.range(0.012, 0.02), 0.4],
  );
  return inRoom(dense(out, 1.8), 'room', 0.06);
}

/** A creature cries out when it is hit. */
export function grunt(r: Chance) {
  const length = r.range(0.3, 0.42);
  const high = r.range(150, 210);
  const cry = voice({
    length,
    pitch: curve([
      [0, high * 0.85],
      [0.06, high * 1.25],
      [length, high * 0.6],
    ]),
    vowels: [
      [0, r.pick(['u', 'o'])],
      [0.08, r.pick(['a', 'ae'])],
      [length, 'er'],
    ],
    level: curve([
      [0, 0],
      [0.025, 1],
      [length * 0.6, 0.7],
      [length, 0],
    ]),
    size: 0.8,
    effort: 0.9,
    breath: 0.7,
    r,
  });
  return inRoom(drive(toPeak(cry), 2), 'room', 0.08);
}

/** A heavy footstep: the ground thuds and small stones jump. */
export function stomp(r: Chance) {
  const ground: Mode[] = [
    [135, 0.25, 0.12],
    [215, 0.5, 0.12],
    [340, 1, 0.11],
    [520, 1, 0.085],
    [810, 0.9, 0.055],
    [1250, 0.6, 0.03],
  ];
  const stones = shape(
    band(
      grains(0.3, (t) => 2600 * Math.exp(-t * 12), r, 1.6),
      900,
      4200,
    ),
    [
      [0, 0],
      [0.03, 1],
      [0.3, 0],
    ],
  );
  const out = mix(
    0.45,
    [hit(r, ground, 0.001, { fill: 0.8, tick: 0 }), 0, 1],
    [burst(r, 320, 1900, 0.09, 0.002), 0, 0.8],
    [toPeak(stones), 0.02, 0.35],
    [thump(130, 60, 0.04, 0.2), 0, 0.12],
  );
  return inRoom(dense(out, 1.4), 'open', 0.06);
}

/** An explosion: a blast of air, a roar of fire, then falling debris. */
export function explosion(r: Chance, { size = 1 } = {}) {
  const length = lerp(0.7, 1.9, size);
  const fire = shape(
    sweep(white(length, r), 'low', (t) => 5200 * Math.exp((-t * 9) / lerp(0.5, 1, size)) + lerp(700, 420, size), 0.7),
    [
      [0, 0],
      [0.004, 1],
      [length * 0.2, 0.55],
      [length, 0],
    ],
  );
  const debris = shape(
    band(
      grains(length, (t) => 900 * Math.exp(-t * 3), r, 1.8),
      700,
      4800,
    ),
    [
      [0, 0],
      [length * 0.2, 1],
      [length, 0],
    ],
  );
  const out = mix(
    length,
    [blast(lerp(0.3, 0.9, size)), 0, 0.9],
    [toPeak(filter(fire, 'high', 110)), 0, 1],
    [burst(r, 500, 6000, 0.06, 0.0004), 0, 0.8],
    [thump(150, 48, 0.08, lerp(0.2, 0.5, size)), 0, 0.5],
    [toPeak(debris), 0.03, 0.3],
  );
  return inRoom(dense(out, 2.4), 'open', 0.2);
}

/** A power-up (or power-down): a quick run of rising (or falling) notes. */
export function power(r: Chance, { up = true } = {}) {
  const notes = up ? [69, 72, 76, 81, 84] : [84, 81, 76, 72, 69];
  const out = mix(1);
  for (const [i, note] of notes.entries())
    add(out, bar(r, note, { kind: up ? 'thumb' : 'wood', t60: 0.35 }), i * 0.055, 0.6 + i * 0.1);
  const air = shape(
    sweep(white(0.5, r), 'band', (t) => (up ? 800 + 6000 * t : 3400 - 5400 * t), 1.6),
    [
      [0, 0],
      [0.25, 1],
      [0.5, 0],
    ],
  );
  return inRoom(mix(1, [out, 0, 1], [toPeak(air), 0, 0.22]), 'studio', 0.14);
}

/** One stroke of a small church bell. */
export function bell(r: Chance) {
  const tones: Mode[] = [
    [262, 0.4, 4],
    [523, 1, 3.4],
    [627, 0.8, 2.6],
    [784, 0.5, 2.1],
    [1046, 0.9, 1.9],
    [1568, 0.6, 1.2],
    [2110, 0.5, 0.8],
    [2790, 0.35, 0.5],
  ];
  return inRoom(hit(r, tones, 0.0006, { fill: 0.05, pitch: 0.001, tick: 0.08 }), 'open', 0.15);
}
