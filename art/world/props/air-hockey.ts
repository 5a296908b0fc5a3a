import { linear } from '../../base/colour.ts';
import { lathe } from '../mesh/solids.ts';
import { glow } from '../paint.ts';
import type { Part } from '../renderer/model.ts';

/** An air hockey mallet, 21 cm wide. */
export const mallet = (colour = '#ff2f4e'): Part => ({
  mesh: lathe(
    [
      [0.001, 0],
      [0.1, 0, 0.012],
      [0.104, 0.03, 0.014],
      [0.092, 0.044, 0.01],
      [0.064, 0.036, 0.02],
      [0.045, 0.05, 0.02],
      [0.04, 0.085, 0.02],
      [0.03, 0.104, 0.02],
      [0.001, 0.108],
    ],
    48,
  ),
  material: { colour: linear(colour), rough: 0.1, mirror: 0.06 },
});

/** A flat air hockey puck, 16 cm wide. */
export const airPuck = (colour = '#c9f02c'): Part => ({
  mesh: lathe(
    [
      [0.001, 0.002],
      [0.074, 0.002, 0.006],
      [0.08, 0.01, 0.008],
      [0.074, 0.022, 0.006],
      [0.062, 0.022, 0.004],
      [0.058, 0.018, 0.004],
      [0.001, 0.018],
    ],
    44,
  ),
  material: { colour: linear(colour), rough: 0.15, mirror: 0.05, paint: (s) => glow(s, s.colour, 0.1) },
});
