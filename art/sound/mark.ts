import { TAU } from '../base/maths.ts';
import { add, type Channels, RATE, type Samples, sec, silence } from './synth/time.ts';

const AT = 0.05;
const LENGTH = 0.002;

/** A short tone whose middle is at 50 ms. `platform/decoder-shift.ts` uses it to measure how late a decoder is. */
export function mark(): Channels {
  const n = sec(LENGTH);
  const tone: Samples = Float64Array.from(
    { length: n },
    (_, i) => 0.5 * Math.sin((TAU * i * 3000) / RATE) * Math.sin((Math.PI * i) / n),
  );
  return [add(silence(0.1), tone, AT - LENGTH / 2)];
}
