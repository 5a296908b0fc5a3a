/** An easing curve: maps elapsed time (0 to 1) to progress (0 to 1). Some curves overshoot. */
export type Ease = (t: number) => number;

const BACK = 1.70158;
const PERIOD = (2 * Math.PI) / 0.3;

function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t -= 1.5 / 2.75) * t + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t -= 2.25 / 2.75) * t + 0.9375;
  return 7.5625 * (t -= 2.625 / 2.75) * t + 0.984375;
}

/** Builds the `in`, `out` and `inOut` forms of a curve from its `in` form. */
function forms(start: Ease): { in: Ease; out: Ease; inOut: Ease } {
  const end: Ease = (t) => 1 - start(1 - t);
  return {
    in: start,
    out: end,
    inOut: (t) => (t < 0.5 ? start(t * 2) / 2 : 0.5 + end(t * 2 - 1) / 2),
  };
}

export const linear: Ease = (t) => t;
export const quad = forms((t) => t * t);
export const cubic = forms((t) => t ** 3);
export const quart = forms((t) => t ** 4);
export const quint = forms((t) => t ** 5);
export const sine = forms((t) => 1 - Math.cos((t * Math.PI) / 2));
export const expo = forms((t) => (t <= 0 ? 0 : t >= 1 ? 1 : 2 ** (10 * (t - 1))));
export const back = forms((t) => t * t * ((BACK + 1) * t - BACK));
export const elastic = forms((t) => (t <= 0 || t >= 1 ? t : -(2 ** (10 * (t - 1))) * Math.sin((t - 1.075) * PERIOD)));
export const bounce = forms((t) => 1 - bounceOut(1 - t));
