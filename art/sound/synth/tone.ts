/** Converts a MIDI note number to a frequency in Hz. */
export const hz = (note: number) => 440 * 2 ** ((note - 69) / 12);

/**
 * A sawtooth wave at `turn` (0 to 1) of its period. `step` is the length of a sample in periods: the edge is smoothed
 * over this length to avoid aliasing.
 */
export function saw(turn: number, step: number): number {
  const v = 2 * turn - 1;
  if (turn < step) return v + (turn / step - 1) ** 2;
  if (turn > 1 - step) return v - ((turn - 1) / step + 1) ** 2;
  return v;
}
