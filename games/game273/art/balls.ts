import { newCanvas } from '../../../art/base/canvas.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { ballShadow } from '../../../art/world/index.ts';
import { BALLS, playBall, shopBall } from './parts/collection.ts';
import { dense } from './parts/dense.ts';
import { gleam } from './parts/gleam.ts';
import { sheet } from './parts/sheet.ts';

const W = dense(150);
const H = dense(151);
const SHELF = dense(95);

/** In play, the ball's picture is one pixel higher than wide. */
const inPlay = BALLS.map((entry) => () => {
  const [canvas, context] = newCanvas(W, H);
  context.drawImage(playBall(entry, W), 0, (H - W) / 2);
  return canvas;
});
const onShelf = BALLS.map((entry) => () => shopBall(entry, SHELF));

export default [
  sheet('balls', 'ball', W, H, inPlay),
  sheet('shop', 'ballstore', SHELF, SHELF, onShelf),
  atlas({
    file: 'images/light.webp',
    trim: false,
    quality: 88,
    frames: {
      // Light that lies over the ball and doesn't rotate with it.
      ballgleam: { w: W, h: H, draw: () => gleam(W, H) },
      ballshadow: { w: 274, h: 30, draw: () => ballShadow(274, 30, 0.6) },
    },
  }),
] satisfies Recipe[];
