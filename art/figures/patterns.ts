/** Index of one of the shirt's three colours. */
type Colour = 0 | 1 | 2;

export interface Pattern {
  /** Colour at a point of the trunk: u from −1 to 1 across the chest, v from 0 at the hem to 1 at the shoulder. */
  shirt: (u: number, v: number) => Colour;
  /**
   * The colour at a point of a sleeve. Without this function, sleeves have the shirt's main colour.
   * u is 1 for the left sleeve and −1 for the right one, and v goes from 0 at the shoulder to 1 at the sleeve's end.
   * w is the angle around the arm: 0 on its outer side.
   */
  sleeve?: (u: number, v: number, w: number) => Colour;
}

const odd = (x: number) => (Math.floor(x) & 1) === 1;
const hooped = (_u: number, v: number): Colour => (odd(v * 3.4) ? 1 : 0);
const halved = (u: number): Colour => (u > 0 ? 1 : 0);

export const plain: Pattern = { shirt: () => 0 };
export const stripes: Pattern = {
  shirt: (u) => (odd((u + 1.1666) * 3) ? 0 : 1),
  sleeve: (_u, _v, w) => (Math.abs(w) < 0.33 ? 1 : 0),
};
export const pins: Pattern = { shirt: (u) => (Math.abs(((u * 4.5 + 100.5) % 1) - 0.5) < 0.13 ? 1 : 0) };
export const hoops: Pattern = { shirt: (_, v) => (odd(v * 6.2) ? 1 : 0), sleeve: hooped };
export const band: Pattern = {
  shirt: (_, v) => (Math.abs(v - 0.56) < 0.13 ? 1 : Math.abs(v - 0.56) < 0.17 ? 2 : 0),
};
export const centre: Pattern = { shirt: (u) => (Math.abs(u) < 0.24 ? 1 : Math.abs(u) < 0.31 ? 2 : 0) };
export const sash: Pattern = { shirt: (u, v) => (Math.abs(u * 0.62 + v - 0.56) < 0.15 ? 1 : 0) };
export const halves: Pattern = { shirt: (u) => (u < 0 ? 0 : 1), sleeve: halved };
export const quarters: Pattern = { shirt: (u, v) => (u < 0 === v > 0.52 ? 0 : 1), sleeve: halved };
export const checks: Pattern = { shirt: (u, v) => (odd((u + 2) * 3) !== odd(v * 5) ? 1 : 0), sleeve: hooped };
export const chevron: Pattern = {
  shirt(u, v) {
    const arm = v - Math.abs(u) * 0.42;
    return arm > 0.42 && arm < 0.62 ? 1 : 0;
  },
};
export const yoke: Pattern = { shirt: (_, v) => (v > 0.7 ? 1 : v > 0.665 ? 2 : 0), sleeve: () => 1 };
export const sides: Pattern = { shirt: (u, v) => (Math.abs(u) > 0.74 - 0.18 * Math.sin(v * 3.1) ? 1 : 0) };
export const fade: Pattern = { shirt: (_, v) => (v < 0.62 && (v * 9) % 1 > 0.28 + (v - 0.1) * 1.3 ? 1 : 0) };
