import { cut, type Form, melt } from '../mesh/distance.ts';

// All vehicle bodies are made in the same way: shells melt into each other, then room for wheels, loads and doors is
// cut out.

/**
 * A form, and how softly it joins the other ones. It describes one half of the vehicle: z is the distance from the
 * middle.
 */
export type Piece = readonly [form: Form, soft: number];

export function carved(shells: readonly Piece[], hollows: readonly Piece[]): Form {
  return (x, y, z) => {
    const a = Math.abs(z);
    let d = 9;
    for (const [form, soft] of shells) d = melt(d, form(x, y, a), soft);
    for (const [form, soft] of hollows) d = cut(d, form(x, y, a), soft);
    return d;
  };
}

/** Room for a wheel of radius `r`. It begins at the distance `from` from the vehicle's middle. */
export const wheelArch =
  (at: number, r: number, from: number): Form =>
  (x, y, z) =>
    Math.max(Math.hypot(x - at, y - r) - r - 0.05, from - z);
