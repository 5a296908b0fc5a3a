/*
 * Tells the view how to draw a `Filling`: a bar of stacked rounded stripes that starts at the
 * thing's x and is centred on its y. The tint is set at every update, but the shapes are drawn
 * again only when the width changes.
 */
import { Graphics } from 'pixi.js';
import { addNode } from '../../../kits/event-sheet/view/nodes.ts';
import { Filling } from '../screens/filling.ts';

/** Layers of the filling, from the back to the front. `from` and `to` are shares of its height. */
const LAYERS = [
  { from: 0, to: 1, colour: 0xf78f1e, alpha: 1 },
  { from: 0, to: 0.82, colour: 0xffab22, alpha: 1 },
  { from: 0.04, to: 0.6, colour: 0xffc933, alpha: 1 },
  { from: 0.14, to: 0.34, colour: 0xffffff, alpha: 0.55 },
];

addNode(Filling, (thing) => {
  const display = new Graphics();
  let drawn = -1;
  return {
    display,
    update() {
      const { width, height, tint } = thing;
      display.tint = tint;
      if (width === drawn) return;
      drawn = width;
      display.clear();
      if (width <= 0) return;
      // A bar shorter than its height is drawn as long as it is high, which leaves room for the
      // round ends.
      const length = Math.max(height, width);
      for (const { from, to, colour, alpha } of LAYERS) {
        // Thinner stripes start further in: the full one at 0, the white one at 0.32 of the
        // height.
        const inset = 0.4 * height * (1 - to + from);
        const high = (to - from) * height;
        display
          .roundRect(inset, (from - 0.5) * height, length - 2 * inset, high, high / 2)
          .fill({ color: colour, alpha });
      }
    },
  };
});
