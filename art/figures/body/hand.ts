import type { Vec3 } from '../../base/maths.ts';
import { Material, type MaterialId } from '../render/materials.ts';
import type { Spot } from '../render/model.ts';
import type { Part } from '../render/part.ts';
import type { Grip } from './pose.ts';

// Coordinates of a hand start at its wrist: the fingers point along −y, the thumb is at +z, and x points to the palm.

export type SpotOf = (x: number, y: number, z: number) => Spot;

/** Positions of a finger's joints and tip. `bends`: degrees by which each joint bends. */
export function fingerPoints(root: Part, lengths: number[], bends: number[]): Vec3[] {
  let joint = root;
  const points = [joint];
  lengths.forEach((length, i) => {
    joint = joint.turnZ(bends[i]!).at(0, -length, 0);
    points.push(joint);
  });
  return points.map((p) => p.frame.o);
}

/** Degrees by which a finger's three joints bend. `SPREAD`: degrees between two fingers. */
const BENDS: Record<Grip, [number, number, number]> = {
  relax: [24, 26, 18],
  fist: [78, 92, 60],
  open: [4, 6, 4],
  grip: [55, 70, 40],
  flat: [0, 4, 2],
};
const SPREAD: Partial<Record<Grip, number>> = { open: 9, flat: 3 };
/** For each finger, from the index finger on: length of its first bone, and radius. */
const LENGTHS = [3.5, 3.9, 3.6, 2.9];
const THICK = [1.35, 1.4, 1.32, 1.2];

/** The simple hand of a whole figure. `close-hand.ts` has a detailed one for close-ups. */
export function hand(wrist: Part, grip: Grip, material: MaterialId = Material.skin, spot?: SpotOf): void {
  const s = wrist.size;
  wrist.group(material, spot);
  wrist.cone([0, 0.8, 0], [0, -3.2, 0.2], 2.5, 3.1);
  wrist.oval([0.2, -5.4, 0.1], [2.3, 4.4, 4.3], 1.5);
  for (let i = 0; i < 4; i++) {
    const root = wrist.at(0.1, -8.4 + Math.abs(i - 1.2) * 0.35, 3.2 - i * 2.15);
    const lengths = [1, 0.72, 0.56].map((share) => LENGTHS[i]! * share);
    const bends = BENDS[grip].map((bend) => bend + i * 2);
    const points = fingerPoints(root.turnX(-(1.3 - i) * (SPREAD[grip] ?? 0)), lengths, bends);
    const r = THICK[i]! * s;
    wrist.model.chain(points, [r * 1.12, r * 1.05, r, r * 0.86], 0.55 * s);
  }
  const closed = grip === 'fist' || grip === 'grip';
  const root = wrist
    .at(0.9, -3.2, 2.8)
    .turnZ(closed ? 50 : 18)
    .turnX(closed ? -8 : -42);
  const middle = root.at(0, -3.8, 0).turnX(grip === 'open' ? 6 : 26);
  wrist.model.chain(
    [wrist.point(0.6, -3, 2.4), middle.frame.o, middle.point(0, -3, 0), middle.point(0.2, -5.2, 0)],
    [2 * s, 1.75 * s, 1.5 * s, 1.25 * s],
    1.2 * s,
  );
}
