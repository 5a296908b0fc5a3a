import type { Knot } from '../curve.ts';
import type { BodyDesign } from '../design.ts';

/** Adds what all bodies have in common: the sill, and arches over the large wheels. */
export const body = (design: Omit<BodyDesign, 'sill' | 'arches'>): BodyDesign => ({
  sill: 140,
  arches: [-123, 123].map((x) => [x, 68, 88, 1] as const),
  ...design,
});
export const grille = (x: number, top: number): Knot[] => [
  [x - 12, top, 3],
  [x + 4, top, 2],
  [x + 4, 152, 2],
  [x - 10, 152, 3],
];

/** A jagged flame that goes backwards from the nose. */
export const flames = (x: number, y: number, size: number): Knot[] =>
  [
    [0, 0.5],
    [-1.1, 0.62],
    [-0.7, 0.3],
    [-2, 0.36],
    [-1.1, 0.04],
    [-2.7, -0.06],
    [-1.2, -0.26],
    [-1.9, -0.5],
    [0, -0.5],
  ].map(([u, v]) => [x + u! * size, y + v! * size, 3] as const);
