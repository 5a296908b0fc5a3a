import type { Vec3 } from '../../../base/maths.ts';
import { common, melt } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { tube } from '../../mesh/solids.ts';
import type { Part } from '../../renderer/model.ts';
import { bark, type Leaves, leaves } from './foliage.ts';

const PINE: Leaves = { colour: '#3f9a4c', deep: '#1c5f44', tip: '#8fd06a', count: 21, long: 2.6 };
const SNOWY: Leaves = { colour: '#8fc0d6', deep: '#2f7a78', tip: '#ffffff', count: 12 };

/** Layers of needles: height of the lower edge, radius, height, number of points, and rotation. */
const SKIRTS = [
  [0.42, 0.66, 0.8, 11, 0],
  [0.86, 0.54, 0.74, 10, 0.4],
  [1.28, 0.42, 0.66, 9, 0.9],
  [1.66, 0.29, 0.56, 8, 0.2],
] as const;

function grown(look: Leaves): Part[] {
  const form = (x: number, y: number, z: number) => {
    const turn = Math.atan2(z, x);
    const out = Math.hypot(x, z);
    let d = 9;
    for (const [low, r, h, points, shift] of SKIRTS) {
      const wide = r * (1 + 0.07 * Math.cos(turn * points + shift * 6)) * (1 - (y - low) / h) - 0.02;
      d = melt(d, common((out - wide) * 0.77, low - y - 0.1 * (out / r) + 0.05, 0.1), 0.02);
    }
    return d * 0.8;
  };
  const trunk: Vec3[] = [
    [0, -0.02, 0],
    [0, 0.25, 0],
    [0, 0.6, 0],
  ];
  return [
    { mesh: meshOf(form, [-0.85, 0.2, -0.85], [0.85, 2.35, 0.85], 0.038, 1.6), material: leaves(look, 0.3, 2.2) },
    { mesh: tube(trunk, (t) => 0.13 - 0.04 * t), material: bark('#7a4a2c', '#4c2a1a') },
  ];
}

export const pine = (): Part[] => grown(PINE);
export const snowyPine = (): Part[] => grown(SNOWY);
