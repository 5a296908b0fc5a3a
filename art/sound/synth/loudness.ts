// Measures how loud a sound is on a phone and on good speakers.
import { type Coefficients, run, steep } from './filter.ts';
import { type Channels, mono, type Samples, sec } from './time.ts';

// Filters that imitate the sensitivity of the ear, as in standard loudness meters.
const HEAD: Coefficients = [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585];
const LOW_CUT: Coefficients = [1, -2, 1, -1.99004745483398, 0.99007225036621];
const weigh = (x: Samples, phone: boolean) => run(run(phone ? steep(x, 'high', 380, 2) : x, HEAD), LOW_CUT);

const toDb = (power: number) => 10 * Math.log10(power + 1e-12) - 0.691;

/**
 * Mean power of all channels together, in windows of `width` seconds that start every `hop` seconds. `phone` removes
 * frequencies that small speakers can't play.
 */
function windows(channels: Channels, width: number, hop: number, phone: boolean): number[] {
  const n = channels[0].length;
  const sums = channels.map((c) => {
    const weighed = weigh(c, phone);
    const sum = new Float64Array(n + 1);
    for (let i = 0; i < n; i++) sum[i + 1] = sum[i] + weighed[i] * weighed[i];
    return sum;
  });
  const out: number[] = [];
  for (let i = 0; i === 0 || i + sec(width) <= n; i += sec(hop)) {
    const end = Math.min(n, i + sec(width));
    out.push(sums.reduce((total, sum) => total + sum[end] - sum[i], 0) / sec(width));
  }
  return out;
}

const loudestTenth = (channels: Channels, phone: boolean) => toDb(Math.max(...windows(channels, 0.1, 0.01, phone)));

/**
 * Perceived strength of an effect in dB: its loudest tenth of a second, in mono. It is the higher of two values: the
 * loudness on a phone, and the loudness on good speakers minus 2 dB. The second value keeps low sounds, which a phone
 * hardly plays, from booming on good speakers.
 */
export function punch(channels: Channels): number {
  const heard = mono(channels);
  return Math.max(loudestTenth(heard, true), loudestTenth(heard, false) - 2);
}

/** Loudness of a whole song on good speakers, in LUFS. */
export function loudness(channels: Channels): number {
  const mean = (powers: number[]) => powers.reduce((sum, v) => sum + v, 0) / (powers.length || 1);
  const heard = windows(channels, 0.4, 0.1, false).filter((v) => toDb(v) > -70);
  const gate = toDb(mean(heard)) - 10;
  return toDb(mean(heard.filter((v) => toDb(v) > gate)));
}

// Interpolation weights for the waveform at one, two and three quarters of the way between two samples.
const REACH = 12;
const BETWEEN = [1, 2, 3].map((quarter) =>
  Array.from({ length: 2 * REACH }, (_, i) => {
    const t = i - REACH + 1 - quarter / 4;
    const window = 0.5 + 0.5 * Math.cos((Math.PI * t) / (REACH + 0.5));
    return (Math.sin(Math.PI * t) / (Math.PI * t)) * window;
  }),
);

/** Highest peak in dB. It can lie between two samples, where a decoder may reproduce it. */
export function truePeak(x: Samples): number {
  let top = 0;
  for (let i = 0; i < x.length; i++) {
    const here = Math.abs(x[i]);
    if (here > top) top = here;
    if (here < top * 0.6) continue;
    for (const weights of BETWEEN) {
      let sum = 0;
      for (let k = 0; k < 2 * REACH; k++) sum += weights[k] * (x[i + k - REACH + 1] ?? 0);
      if (Math.abs(sum) > top) top = Math.abs(sum);
    }
  }
  return 20 * Math.log10(top + 1e-9);
}
