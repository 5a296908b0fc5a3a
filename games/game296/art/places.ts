import { newCanvas } from '../../../art/base/canvas.ts';
import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { goalPicture } from '../../../art/world/index.ts';
import { aroundSize, blendOut } from '../../../art/world/places/around.ts';
import { ballPictures } from './ball.ts';
import { GROUND, ground, groundAround, H, W } from './parts/ground.ts';
import { GOAL, PLAN } from './parts/view.ts';

/** Upper left corner of the goal's pictures on the canvas. */
const AT = [291, 28] as const;
const [GOAL_W, GOAL_H] = [826, 366];

const goal = (only: 'frame' | 'net') => () => {
  const [canvas, context] = newCanvas(GOAL_W, GOAL_H);
  // A goal without strings is only its frame and the frame's shadow.
  const drawn = only === 'net' ? goalPicture(PLAN, GOAL, { only }) : goalPicture(PLAN, { ...GOAL, string: 0 });
  context.drawImage(drawn, -AT[0], -AT[1]);
  return canvas;
};

export default [
  picture('sprites/bg_game.jpg', W, H, () => blendOut(ground(), groundAround(), { sides: 8, ends: 30 }), {
    quality: 84,
  }),
  picture('sprites/bg_around.jpg', ...aroundSize(GROUND), groundAround, { quality: 74 }),
  atlas({
    file: 'sprites/scene.webp',
    quality: 88,
    frames: { goal: { w: GOAL_W, h: GOAL_H, draw: goal('frame') }, ...ballPictures },
  }),
  picture('sprites/net.webp', GOAL_W, GOAL_H, goal('net'), { quality: 86 }),
] satisfies Recipe[];
