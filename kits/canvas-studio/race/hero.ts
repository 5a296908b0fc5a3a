/** How the player's vehicle stands on the result: it hops after a win, and hangs its nose after a defeat. */
export function heroPose(isLost: boolean, phase: number): { hop: number; bodyRot: number } {
  if (isLost) return { hop: 0, bodyRot: 0.035 };
  const hop = 9 * Math.abs(Math.sin(0.45 * phase));
  return { hop, bodyRot: -0.004 * hop };
}
