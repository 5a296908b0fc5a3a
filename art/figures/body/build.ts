/** Factors that exaggerate the proportions of a figure. */
export interface Build {
  head: number;
  limb: number;
  hand: number;
  foot: number;
  leg: number;
}

/** Small figures have big heads, hands and feet, thick limbs and short legs. `height` is in points on the phone. */
export function buildFor(height: number): Build {
  if (height < 70) return { head: 1.55, limb: 1.32, hand: 1.5, foot: 1.3, leg: 0.88 };
  if (height < 160) return { head: 1.3, limb: 1.12, hand: 1.3, foot: 1.14, leg: 0.95 };
  return { head: 1.12, limb: 1, hand: 1.1, foot: 1, leg: 1 };
}
