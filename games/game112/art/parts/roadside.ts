import type { Canvas } from '../../../../art/base/canvas.ts';
import {
  autumnTree,
  blossomTree,
  broadleaf,
  FAR_AWAY,
  palm,
  pine,
  poplar,
  snowyPine,
  standing,
} from '../../../../art/world/index.ts';
import { DAY } from '../../../../art/world/light.ts';
import { type TreeKind, treeParts } from '../../../../art/world/props/trees/tree.ts';
import { size } from '../../../../art/world/renderer/matrix.ts';
import { buildModel, type Part, placed } from '../../../../art/world/renderer/model.ts';
import { SLANT } from '../../../../art/world/vehicles/racers/turning.ts';
import { hall, lamp, lighthouse, marker, pennant, pillar, post, rocks, snowman } from './roadside-things.ts';

interface Thing {
  w: number;
  h: number;
  /** Pixels between the foot of the object and the lower edge of its picture. */
  foot: number;
  /** Pixels in a metre of the model. */
  unit: number;
  parts: () => Part[];
}

const thing = (w: number, h: number, foot: number, unit: number, parts: () => Part[]): Thing => ({
  w,
  h,
  foot,
  unit,
  parts,
});
const tree = (w: number, h: number, unit: number, kind: TreeKind, seed: number, tall = 1): Thing =>
  thing(w, h, 26, unit, () => placed(treeParts(kind, seed), size(1, tall, 1)));

/**
 * Objects beside the road, in the order of their numbers in the level data. The game relies on these sizes and feet.
 */
export const ROADSIDE: readonly Thing[] = [
  tree(128, 164, 50, palm, 1, 1.3),
  tree(128, 164, 63, broadleaf, 3),
  tree(128, 164, 63, blossomTree, 4),
  tree(136, 172, 68, autumnTree, 5),
  tree(136, 173, 68, autumnTree, 6),
  thing(68, 60, 18, 34, () => rocks(1, 0.95)),
  thing(68, 75, 18, 34, () => rocks(2, 1.45)),
  thing(39, 49, 11, 42, marker),
  thing(79, 74, 22, 36, snowman),
  tree(83, 139, 57, snowyPine, 1),
  thing(107, 180, 26, 62, pillar),
  tree(107, 162, 43, palm, 7, 1.55),
  tree(107, 162, 61, poplar, 2),
  tree(107, 162, 54, blossomTree, 8, 1.12),
  tree(107, 144, 44, palm, 9, 1.3),
  tree(107, 144, 61, pine, 1),
  tree(107, 144, 52, blossomTree, 10),
  thing(80, 142, 12, 60, lamp),
  thing(106, 235, 21, 72, () => placed(lighthouse(), size(1, 1.3, 1))),
  thing(40, 121, 12, 56, pennant),
  thing(214, 150, 82, 60, hall),
  thing(18, 31, 5, 27, post),
];

export function roadside(kind: number, density = 1, fine = 4): Canvas {
  const { w, h, foot, unit, parts } = ROADSIDE[kind]!;
  return standing(buildModel(parts()), w * density, h * density, {
    unit: unit * density,
    foot: [(w / 2) * density, (h - foot) * density],
    above: SLANT,
    distance: FAR_AWAY,
    light: DAY,
    ground: false,
    fine,
  });
}
