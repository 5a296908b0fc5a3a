// Signals of the referee and the scoreboard: whistle and buzzer.
import type { Chance } from '../../base/chance.ts';
import { clamp, TAU } from '../../base/maths.ts';
import { band, filter } from '../synth/filter.ts';
import { wander, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { drive, mix, RATE, sec, shape } from '../synth/time.ts';
import { saw } from '../synth/tone.ts';

/**
 * A whistle with a pea inside. The pea circles about 44 times a second and half closes the opening each time, so the
 * tone gets softer and its pitch jumps.
 */
export function whistle(r: Chance, { length = 0.45, pitch = 2860 } = {}) {
  const n = sec(length + 0.05);
  const out = new Float64Array(n);
  const drift = wander(5, r);
  const blow = wander(9, r);
  const hiss = band(white(length + 0.05, r), pitch * 0.8, pitch * 1.3);
  const air = band(white(length + 0.05, r), 4200, 11000);
  let p = 0;
  let turn = r();
  let speed = 1;
  for (let i = 0; i < n; i++) {
    const t = i / RATE;
    const on = clamp(t / 0.016, 0, 1);
    const off = clamp((length + 0.045 - t) / 0.04, 0, 1);
    const breath = on * off;
    turn += ((30 + 14 * Math.min(1, t / 0.07)) * speed * (0.6 + 0.4 * off)) / RATE;
    if (turn >= 1) {
      turn -= 1;
      speed = r.range(0.88, 1.14);
    }
    const d = Math.min(turn, 1 - turn) * 2;
    const shut = Math.exp(-((d / 0.42) ** 2));
    const f =
      pitch *
      (1 - 0.075 * (1 - on) - 0.05 * (1 - off) + 0.085 * (0.5 + 0.5 * Math.cos(TAU * turn) - 0.4) + 0.004 * drift(t));
    p += f / RATE;
    const a = breath * (1 - 0.6 * shut) * (1 + 0.07 * blow(t));
    out[i] =
      a * (Math.sin(TAU * p) + 0.1 * Math.sin(2 * TAU * p + 0.6) + 0.05 * Math.sin(3 * TAU * p)) +
      breath * (0.12 * hiss[i] * (0.5 + shut) + 0.025 * air[i]);
  }
  return inRoom(drive(out, 0.8), 'stadium', 0.06);
}

/** The end of the match: two short whistles and a long one. */
export const whistleEnd = (r: Chance) =>
  mix(
    3.2,
    [whistle(r, { length: 0.4 }), 0, 1],
    [whistle(r, { length: 0.4 }), 0.55, 1],
    [whistle(r, { length: 1.3 }), 1.1, 1],
  );

/** The horn of a scoreboard in a big hall: several slightly detuned reeds. */
export function buzzer(r: Chance, { length = 1.05 } = {}) {
  const n = sec(length);
  const x = new Float64Array(n);
  for (const [f, g] of [
    [277, 1],
    [279.3, 0.8],
    [349, 0.8],
    [351.6, 0.6],
    [415, 0.6],
  ]) {
    let p = r();
    for (let i = 0; i < n; i++) {
      const dt = (f * (1 - 0.03 * Math.exp(-i / RATE / 0.02))) / RATE;
      p += dt;
      if (p >= 1) p -= 1;
      x[i] += saw(p, dt) * g * 0.3;
    }
  }
  let y = drive(x, 1.6);
  y = filter(filter(filter(y, 'bell', 1150, 1.6, 9), 'bell', 2500, 2, 6), 'low', 5200);
  y = shape(filter(y, 'high', 240), [
    [0, 0],
    [0.012, 1],
    [length - 0.03, 1],
    [length, 0],
  ]);
  return inRoom(y, 'gym', 0.14);
}
