import { atlas, type Recipe } from '../../../art/recipe.ts';
import { laneTree } from '../../../art/world/places/country/lane-tree.ts';
import { SCENES } from './parts/scenes.ts';

const trees = SCENES.flatMap(({ land, tree, sizes }, scene) =>
  sizes.map(([w, h], v) => [`tree${scene}${v}`, { w, h, draw: () => laneTree(w, h, tree, v + 1, land) }] as const),
);

export default [
  atlas({
    file: 'images/trees.png',
    form: 'table',
    colours: 'all',
    tolerance: 9,
    frames: Object.fromEntries(trees),
  }),
] satisfies Recipe[];
