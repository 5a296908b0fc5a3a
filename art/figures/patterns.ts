/** Which of a shirt's three colours a spot has: u −1 to 1 across the chest, v 0 at the hem to 1 at the shoulder. */
type Pattern = (u: number, v: number) => 0 | 1 | 2;

const odd = (x: number) => (Math.floor(x) & 1) === 1;

export const PATTERNS = {
  plain: () => 0,
  stripes: (u) => (odd((u + 1.1666) * 3) ? 0 : 1),
  pins: (u) => (Math.abs(((u * 4.5 + 100.5) % 1) - 0.5) < 0.13 ? 1 : 0),
  hoops: (_, v) => (odd(v * 6.2) ? 1 : 0),
  band: (_, v) => (Math.abs(v - 0.56) < 0.13 ? 1 : Math.abs(v - 0.56) < 0.17 ? 2 : 0),
  centre: (u) => (Math.abs(u) < 0.24 ? 1 : Math.abs(u) < 0.31 ? 2 : 0),
  sash: (u, v) => (Math.abs(u * 0.62 + v - 0.56) < 0.15 ? 1 : 0),
  halves: (u) => (u < 0 ? 0 : 1),
  quarters: (u, v) => (u < 0 === v > 0.52 ? 0 : 1),
  checks: (u, v) => (odd((u + 2) * 3) !== odd(v * 5) ? 1 : 0),
  chevron(u, v) {
    const arm = v - Math.abs(u) * 0.42;
    return arm > 0.42 && arm < 0.62 ? 1 : 0;
  },
  yoke: (_, v) => (v > 0.7 ? 1 : v > 0.665 ? 2 : 0),
  sides: (u, v) => (Math.abs(u) > 0.74 - 0.18 * Math.sin(v * 3.1) ? 1 : 0),
  fade: (_, v) => (v < 0.62 && (v * 9) % 1 > 0.28 + (v - 0.1) * 1.3 ? 1 : 0),
} satisfies Record<string, Pattern>;
export type PatternName = keyof typeof PATTERNS;

/** Sleeves: u ±1 for the side, v 0 to 1 down to their end, w the angle round the arm, 0 at its outer side. */
type SleevePattern = (u: number, v: number, w: number) => 0 | 1 | 2;
const hoops: SleevePattern = (_, v) => (odd(v * 3.4) ? 1 : 0);
const halves: SleevePattern = (u) => (u > 0 ? 1 : 0);
export const SLEEVES: { [name in PatternName]?: SleevePattern } = {
  stripes: (_u, _v, w) => (Math.abs(w) < 0.33 ? 1 : 0),
  hoops,
  checks: hoops,
  halves,
  quarters: halves,
  yoke: () => 1,
};
