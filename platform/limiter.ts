// As factors of full scale: the highest input, the level at which limiting begins, and the highest output.
const RANGE = 4;
const KNEE = 0.75;
const TOP = 0.98;
const STEPS = 4096;

/** A soft clipper: many sounds at once don't distort, and single sounds stay unchanged. It causes no delay. */
export function softLimiter(context: BaseAudioContext): { input: AudioNode; output: AudioNode } {
  // A wave shaper accepts only values from −1 to 1.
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
