// Quiet backgrounds for games without a stadium.
import type { Chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';
import { around } from '../synth/filter.ts';
import { wanderLoop, white } from '../synth/noise.ts';
import { inRoomLoop } from '../synth/room.ts';
import { add, curve, RATE, rms, sec, silence } from '../synth/time.ts';

/** A bird's call: a few notes with a sliding pitch, each a little different. */
function chirp(r: Chance) {
  const out = silence(1);
  const low = r.range(2300, 3600);
  const notes = 2 + Math.floor(r() * 4);
  const up = r.range(0.75, 1.45);
  const d = r.range(0.05, 0.13);
  for (let k = 0, t = 0; k < notes; k++, t += d * r.range(1.15, 1.6)) {
    const n = sec(d);
    const from = low * r.range(0.92, 1.1);
    const bend = curve([
      [0, 1],
      [d * 0.45, up],
      [d, up * r.range(0.8, 1.05)],
    ]);
    const x = new Float64Array(n);
    let p = 0;
    for (let i = 0; i < n; i++) {
      p += (from * bend(i / RATE)) / RATE;
      x[i] = Math.sin(TAU * p) * Math.sin((Math.PI * i) / n) ** 1.5;
    }
    add(out, x, t, r.range(0.6, 1));
  }
  return out;
}

/** Wind in leaves and a few birds, as a loop for archery, shooting and golf. */
export function meadow(r: Chance, { length = 12, birds = 9 } = {}) {
  const songs = Array.from({ length: birds }, (_, k) => ({
    bird: chirp(r),
    at: ((k + r()) * length) / birds,
    far: r.range(0.15, 1),
    side: r.range(0.1, 0.9),
  }));
  return [0, 1].map((ear) => {
    const x = white(length, r);
    const gust = wanderLoop(0.22, length, r);
    const leaves = wanderLoop(0.6, length, r);
    const song = silence(length);
    const low = around(around(x, 'low', 420), 'high', 110);
    const high = around(around(x, 'high', 1500), 'low', 3800, 0.6);
    const air = x.map((_, i) => low[i] * (0.9 + 0.45 * gust(i / RATE)) + high[i] * 0.22 * (1 + 0.6 * leaves(i / RATE)));
    const quiet = rms(air);
    for (const { bird, at, far, side } of songs) add(song, bird, at, far * (ear ? side : 1 - side), true);
    const wide = inRoomLoop(song, 'open', 0.3, ear);
    // The birds are much louder than the leaves. At the same level they couldn't be heard.
    return air.map((v, i) => v + wide[i] * quiet * 5);
  });
}
