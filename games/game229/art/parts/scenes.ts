import { autumnTree, blossomTree, broadleaf, pine, poplar, type TreeKind } from '../../../../art/world/index.ts';
import type { Land } from '../../../../art/world/places/country/land.ts';
import { autumn, blossom, lake, meadow, vineyard } from '../../../../art/world/places/country/lands.ts';

/** A landscape for the range, and the trees beside its lane with their sizes. */
export interface Scene {
  land: Land;
  tree: TreeKind;
  sizes: readonly (readonly [w: number, h: number])[];
  /** Width of a tree as a share of its usual width. Narrow trees hide less of the hills. */
  slender?: number;
}

export const SCENES: readonly Scene[] = [
  {
    land: meadow,
    tree: broadleaf,
    sizes: [
      [289, 388],
      [283, 390],
      [284, 397],
    ],
  },
  {
    land: lake,
    tree: pine,
    sizes: [
      [283, 418],
      [283, 417],
      [283, 418],
    ],
  },
  {
    land: autumn,
    tree: autumnTree,
    sizes: [
      [283, 424],
      [283, 424],
      [283, 424],
    ],
  },
  {
    land: vineyard,
    tree: poplar,
    slender: 0.62,
    sizes: [
      [273, 534],
      [273, 534],
      [273, 534],
    ],
  },
  {
    land: blossom,
    tree: blossomTree,
    sizes: [
      [283, 357],
      [283, 356],
      [283, 357],
    ],
  },
];
