import type { Vec3 } from '../../../base/maths.ts';
import { meshOf } from '../../mesh/skin.ts';
import { tube } from '../../mesh/solids.ts';
import type { Part } from '../../renderer/model.ts';
import { bark, type Leaves, leaves } from './foliage.ts';
import { heap, type Puff } from './heap.ts';

const CYPRESS: Leaves = { colour: '#559c48', deep: '#1f6045', tip: '#a5d062', count: 24, long: 2 };

/** A slender cypress. Between several cypresses in a row the sky stays visible. */
export function cypress(): Part[] {
  const puffs = Array.from({ length: 64 }, (_, i): Puff => {
    const t = i / 63;
    const out = 0.23 * Math.sin(Math.PI * (0.2 + t * 0.78));
    const r = 0.05 + 0.075 * Math.sin(Math.PI * (0.2 + t * 0.72));
    return [Math.cos(i * 2.4) * out, 0.36 + t * 2.12, Math.sin(i * 2.4) * out, r];
  });
  const form = heap(puffs, [0, 1.32, 0], [0.25, 1.05, 0.25], 0.075);
  const trunk: Vec3[] = [
    [0, -0.02, 0],
    [0, 0.2, 0],
    [0, 0.6, 0],
  ];
  return [
    { mesh: meshOf(form, [-0.45, 0.15, -0.45], [0.45, 2.7, 0.45], 0.034), material: leaves(CYPRESS, 0.4, 2.5) },
    { mesh: tube(trunk, (t) => 0.085 - 0.03 * t), material: bark() },
  ];
}
