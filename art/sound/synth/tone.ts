/** A MIDI number as a frequency. */
export const hz = (note: number) => 440 * 2 ** ((note - 69) / 12);

/** A saw wave at `turn` of its period, its edge smoothed over one step, or it would whistle. */
export function saw(turn: number, step: number): number {
  const v = 2 * turn - 1;
  if (turn < step) return v + (turn / step - 1) ** 2;
  if (turn > 1 - step) return v - ((turn - 1) / step + 1) ** 2;
  return v;
}
