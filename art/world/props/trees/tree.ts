import type { Canvas } from '../../../base/canvas.ts';
import { type Chance, chance } from '../../../base/chance.ts';
import { buildModel, type Part } from '../../renderer/model.ts';
import { shadowGround, type ViewOptions, view } from '../../renderer/view.ts';

/** A function that builds one kind of tree: `broadleaf`, `pine`, `palm` … */
export type TreeKind = (chance: Chance) => Part[];

/** Builds a tree about 2 m high. Each seed gives a different tree of the same kind. */
export const treeParts = (kind: TreeKind, seed = 1): Part[] => kind(chance(`tree ${seed}`));

export function tree(w: number, h: number, options: ViewOptions & { kind: TreeKind; seed?: number }): Canvas {
  const parts = treeParts(options.kind, options.seed);
  return view(buildModel([...parts, shadowGround(2.2, 0.55)]), w, h, { above: 0.2, ...options });
}
