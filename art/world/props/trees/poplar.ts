import type { Vec3 } from '../../../base/maths.ts';
import { meshOf } from '../../mesh/skin.ts';
import { tube } from '../../mesh/solids.ts';
import type { Part } from '../../renderer/model.ts';
import { bark, type Leaves, leaves } from './foliage.ts';
import { heap, type Puff } from './heap.ts';

const POPLAR: Leaves = { colour: '#72ac48', deep: '#2f7445', tip: '#b4d364', count: 12 };

export function poplar(): Part[] {
  const puffs = Array.from({ length: 30 }, (_, i): Puff => {
    const t = i / 29;
    const out = 0.34 * Math.sin(Math.PI * (0.12 + t * 0.83));
    const r = 0.13 + 0.09 * Math.sin(Math.PI * (0.15 + t * 0.8));
    return [Math.cos(i * 2.4) * out, 0.55 + t * 1.75, Math.sin(i * 2.4) * out, r];
  });
  const form = heap(puffs, [0, 1.4, 0], [0.34, 0.92, 0.34], 0.04);
  const trunk: Vec3[] = [
    [0, -0.02, 0],
    [0, 0.3, 0],
    [0, 0.8, 0],
  ];
  return [
    { mesh: meshOf(form, [-0.7, 0.25, -0.7], [0.7, 2.65, 0.7], 0.04), material: leaves(POPLAR, 0.5, 2.5) },
    { mesh: tube(trunk, (t) => 0.11 - 0.04 * t), material: bark() },
  ];
}
