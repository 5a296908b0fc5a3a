import type { Chance } from '../../base/chance.ts';
import { lerp, TAU } from '../../base/maths.ts';
import { around } from '../synth/filter.ts';
import { grains, wanderLoop, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, thump } from '../synth/strike.ts';
import { add, drive, mix, RATE, toPeak } from '../synth/time.ts';

/** A heavy ball on a wooden lane, as a loop without a seam. */
export function rollLoop(r: Chance, { length = 3 } = {}) {
  const x = grains(length, 2600, r, 4);
  const hiss = white(length, r);
  const slow = wanderLoop(1.2, length, r);
  const turn = Math.round(length * 4.3) / length;
  for (let i = 0; i < x.length; i++) x[i] += hiss[i] * 0.05;
  const low = around(around(x, 'low', 210), 'high', 80);
  const mid = around(around(x, 'band', 560, 0.7), 'low', 1300);
  const lane = around(x, 'band', 1150, 3);
  return x.map((_, i) => {
    const t = i / RATE;
    const wobble = 1 + 0.28 * Math.sin(TAU * turn * t) + 0.22 * slow(t);
    return (low[i] * 1.3 + mid[i] * 1.5 + lane[i] * 0.35) * wobble;
  });
}

const PIN: Mode[] = [
  [545, 0.6, 0.075],
  [890, 0.9, 0.08],
  [1310, 1, 0.07],
  [1880, 0.9, 0.055],
  [2640, 0.7, 0.04],
  [3700, 0.5, 0.028],
  [5100, 0.3, 0.02],
];

const pin = (r: Chance, hard: number) =>
  hit(r, PIN, lerp(0.0007, 0.00028, hard), { pitch: 0.12, level: 0.6, fill: 0.4 });

/** So many pins fall: ball into wood, wood on wood, then stragglers on the deck. */
export function pins(r: Chance, { count = 10 } = {}) {
  const size = Math.sqrt(count / 10);
  const out = mix(
    1.7,
    [thump(200, 84, 0.025, 0.24), 0, 0.25 + 0.55 * size],
    [burst(r, 350, 3800, 0.12, 0.001), 0, 0.9 * size],
  );
  for (let k = 0; k < 2 + count * 10; k++) {
    const t = k < count ? r.range(0, 0.04) : -Math.log(1 - r() * 0.985) * 0.14;
    add(out, pin(r, r()), t + 0.002, r.range(0.3, 1) * Math.exp(-t * 2));
  }
  // Some roll and rattle out.
  for (let k = 0; k < count * 0.4; k++) {
    let t = r.range(0.4, 0.95);
    let gap = r.range(0.045, 0.1);
    let g = r.range(0.08, 0.2);
    for (let j = 0; j < 5; j++, t += gap * r.range(0.8, 1.2), gap *= 0.72, g *= 0.72) add(out, pin(r, 0.2), t, g);
  }
  add(out, burst(r, 130, 800, 0.35, 0.03), 0.15, 0.5 * size); // back curtain
  return inRoom(drive(toPeak(out), 1.8), 'hall', 0.1);
}
