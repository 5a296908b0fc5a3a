/** Points for each success. They grow with each match, and are rounded to tens. */
const WORTH = { goal: 100, saved: 150, perfect: 250, won: 500 } as const;
export type Feat = keyof typeof WORTH;

export const pointsFor = (feat: Feat, match: number) =>
  10 * Math.round((WORTH[feat] / 10) * (1 + 0.25 * Math.max(0, match)));
