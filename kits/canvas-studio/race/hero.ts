/** Pose of the player's vehicle on the result screen: it hops after a win, and its nose hangs down after a defeat. */
export function heroPose(isLost: boolean, phase: number): { hop: number; bodyRot: number } {
  if (isLost) return { hop: 0, bodyRot: 0.035 };
  const hop = 9 * Math.abs(Math.sin(0.45 * phase));
  return { hop, bodyRot: -0.004 * hop };
}
