import { cut, type Form, melt } from '../mesh/distance.ts';

// Every vehicle's body is carved alike: shells that melt into each other, then room for wheels, beds and doors.

/** A form and how softly it joins the rest. Forms see one half only: z is the distance from the middle. */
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

/** Room for a wheel of radius r, from so far out. */
export const wheelArch =
  (at: number, r: number, from: number): Form =>
  (x, y, z) =>
    Math.max(Math.hypot(x - at, y - r) - r - 0.05, from - z);
