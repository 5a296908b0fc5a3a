import { type Channels, db, RATE, type Samples, sec } from './time.ts';

const LOOK_AHEAD = 0.004;

/**
 * Smoothly lowers peaks over `ceiling` dB, starting shortly before them. With `loop`, this also works across the seam.
 */
export function limit(channels: Channels, ceiling = -1.5, loop = false, release = 0.08): Channels {
  const needed = neededGain(channels, db(ceiling));
  if (!needed) return channels;
  const n = needed.length;
  const look = sec(LOOK_AHEAD);
  const held = lowestAhead(needed, look, loop);
  const back = Math.exp(-1 / (release * RATE));
  const gain = new Float64Array(n);
  let g = 1;
  for (let lap = loop ? 0 : 1; lap < 2; lap++) {
    for (let i = 0; i < n; i++) gain[i] = g = Math.min(held[i], 1 - (1 - g) * back);
  }
  const before = (i: number) => (i >= 0 ? gain[i] : loop ? gain[i + n] : 1);
  const smooth = new Float64Array(n); // averaged over the look-ahead, so that the gain changes smoothly
  let sum = 0;
  for (let k = 1; k <= look; k++) sum += before(-k);
  for (let i = 0; i < n; i++) {
    sum += gain[i] - before(i - look);
    smooth[i] = sum / look;
  }
  return channels.map((c) => c.map((v, i) => v * smooth[i]));
}

function neededGain(channels: Channels, top: number): Samples | null {
  const out = new Float64Array(channels[0].length).fill(1);
  let any = false;
  for (const c of channels) {
    for (let i = 0; i < c.length; i++) {
      const over = Math.abs(c[i]) / top;
      if (over <= 1) continue;
      any = true;
      out[i] = Math.min(out[i], 1 / over);
    }
  }
  return any ? out : null;
}

/** For each sample, the lowest value within the next `look` samples. */
function lowestAhead(x: Samples, look: number, loop: boolean): Samples {
  const n = x.length;
  const out = new Float64Array(n);
  for (let i = 0; i < n; i++) {
    let low = 1;
    for (let k = 0; k <= look; k++) {
      const j = loop ? (i + k) % n : i + k;
      if (j < n && x[j] < low) low = x[j];
    }
    out[i] = low;
  }
  return out;
}
