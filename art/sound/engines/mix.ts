/**
 * Which of an engine's loops to play at a speed, given the speeds they were made at: one or two, how loud and how fast.
 * Started at one moment, their strokes stay in step.
 */
export function engineMix(steps: readonly number[], rpm: number): { loop: number; gain: number; rate: number }[] {
  const next = steps.findIndex((step) => rpm < step);
  if (next <= 0) {
    const loop = next === 0 ? 0 : steps.length - 1;
    return [{ loop, gain: 1, rate: rpm / steps[loop] }];
  }
  const way = Math.log(rpm / steps[next - 1]) / Math.log(steps[next] / steps[next - 1]);
  const turn = (Math.min(1, Math.max(0, (way - 0.2) / 0.6)) * Math.PI) / 2;
  return [
    { loop: next - 1, gain: Math.cos(turn), rate: rpm / steps[next - 1] },
    { loop: next, gain: Math.sin(turn), rate: rpm / steps[next] },
  ];
}

/** How loud the loops that pull and those that coast play together, at a throttle from 0 to 1. */
export const throttleMix = (throttle: number): { pull: number; coast: number } => ({
  pull: Math.sin((throttle * Math.PI) / 2),
  coast: Math.cos((throttle * Math.PI) / 2),
});
