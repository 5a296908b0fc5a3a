// Highest input that it tells apart, as a factor of full scale, and where it begins to hold back.
const RANGE = 4;
const KNEE = 0.75;
const TOP = 0.98;
const STEPS = 4096;

/** Leaves single sounds alone, and rounds off what many together would clip. Looks at each sample by itself: no delay. */
export function softLimiter(context: BaseAudioContext): { input: AudioNode; output: AudioNode } {
  // A shaper takes values from −1 to 1 only.
  const input = context.createGain();
  input.gain.value = 1 / RANGE;
  const output = context.createWaveShaper();
  const room = TOP - KNEE;
  output.curve = Float32Array.from({ length: STEPS + 1 }, (_, i) => {
    const sample = ((2 * i) / STEPS - 1) * RANGE;
    const size = Math.abs(sample);
    return size <= KNEE ? sample : Math.sign(sample) * (KNEE + room * Math.tanh((size - KNEE) / room));
  });
  input.connect(output);
  return { input, output };
}
