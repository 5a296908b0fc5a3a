import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { laneTree } from '../../../art/world/places/country/lane-tree.ts';
import { SCENES, type Scene } from './parts/scenes.ts';

function drawTree({ land, tree, slender = 1 }: Scene, w: number, h: number, seed: number): Canvas {
  const picture = laneTree(w, h, tree, seed, land);
  const [canvas, context] = newCanvas(w, h);
  context.drawImage(picture, (w * (1 - slender)) / 2, 0, w * slender, h);
  return canvas;
}

const trees = SCENES.flatMap((scene, i) =>
  scene.sizes.map(([w, h], v) => [`tree${i}${v}`, { w, h, draw: () => drawTree(scene, w, h, v + 1) }] as const),
);

export default [
  atlas({
    file: 'images/trees.webp',
    quality: 84,
    // Each scene has its own sheet. The first sheet has the trees of scene 1, which the first screen shows.
    apart: [/^tree0/, /^tree2/, /^tree3/, /^tree4/],
    frames: Object.fromEntries(trees),
  }),
] satisfies Recipe[];
