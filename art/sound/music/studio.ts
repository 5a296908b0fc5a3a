// Mixing effects for one part or a whole song. They treat the sound as a loop, so its end still fits its start.
import { lerp } from '../../base/maths.ts';
import { around } from '../synth/filter.ts';
import { type Channels, db, RATE, rms, type Samples, toPeak } from '../synth/time.ts';

/** Guitar amplifier: little bass, strong distortion, and a speaker that plays 90 Hz to 5 kHz. */
export function amplify(x: Samples, gain: number): Samples {
  const clean = toPeak(around(around(x, 'high', 130), 'bell', 800, 0.8, 5));
  const driven = clean.map((v) => Math.tanh(v * gain + 0.12) - 0.119);
  return around(around(around(around(driven, 'high', 90), 'bell', 2600, 1.1, 5), 'low', 4600), 'low', 5200, 1.1);
}

/** Adds overtones to a bass. A phone can't play the low note itself, but the ear fills it in from the overtones. */
export function addOvertones(x: Samples, amount: number): Samples {
  const top = rms(x) * 4;
  const bent = x.map((v) => top * (Math.tanh((v / top) * 2.5 + 0.4) - 0.38));
  const overtones = around(around(bent, 'band', 620, 0.55), 'high', 300);
  return x.map((v, i) => v + overtones[i] * amount);
}

/** Lowers the volume at each of the times `at`, in seconds. It is back to normal after 0.8 beats. */
export function pump(x: Samples, at: number[], beat: number, depth: number): Samples {
  const out = Float64Array.from(x);
  const length = Math.round(beat * RATE * 0.8);
  for (const seconds of at) {
    const start = Math.round(seconds * RATE);
    for (let i = 0; i < length; i++) out[(start + i) % out.length] *= 1 - depth * (1 - i / length) ** 1.5;
  }
  return out;
}

/** Adds echoes that alternate between left and right and get duller each time. */
export function echo([left, right]: Channels, seconds: number, amount: number): Channels {
  const n = left.length;
  const out = [Float64Array.from(left), Float64Array.from(right)];
  const both = left.map((v, i) => (v + right[i]) / 2);
  let repeat = around(around(both, 'high', 350), 'low', 3800);
  for (let k = 1; k <= 5; k++) {
    const shift = Math.round(seconds * RATE) * k;
    const ear = out[k % 2];
    for (let i = 0; i < n; i++) ear[(i + shift) % n] += repeat[i] * amount ** k;
    repeat = around(repeat, 'low', 3200);
  }
  return out;
}

/** A slow compressor that evens out the whole mix by 1 to 3 dB. */
export function glue(channels: Channels, threshold: number, ratio: number): Channels {
  const n = channels[0].length;
  const rise = Math.exp(-1 / (0.02 * RATE));
  const fall = Math.exp(-1 / (0.18 * RATE));
  const gain = new Float64Array(n);
  let power = 0;
  for (let lap = 0; lap < 2; lap++) {
    for (let i = 0; i < n; i++) {
      let now = 0;
      for (const c of channels) now += c[i] * c[i];
      power = now + (power - now) * (now > power ? rise : fall);
      const over = 10 * Math.log10(power + 1e-9) - threshold;
      gain[i] = over > 0 ? db(-over * (1 - 1 / ratio)) : 1;
    }
  }
  return channels.map((c) => c.map((v, i) => v * gain[i]));
}

/** Changes the volume over time. `arc` has [beat, dB] points with straight lines between them. */
export function swell(x: Samples, arc: [beat: number, gain: number][], beats: number): Samples {
  const points = [...arc, [beats, arc[0][1]]];
  let p = 0;
  return x.map((v, i) => {
    const beat = (i / x.length) * beats;
    while (p < points.length - 2 && beat >= points[p + 1][0]) p++;
    const [from, low] = points[p];
    const [to, high] = points[p + 1];
    return v * db(lerp(low, high, (beat - from) / (to - from)));
  });
}
