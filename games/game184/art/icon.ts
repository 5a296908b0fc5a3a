import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ballPicture } from './parts/pixels/balls.ts';
import { footballer, KITS, LOOKS } from './parts/pixels/footballer.ts';

export default [
  gameIcon(['#7BE07A', '#1E7A48'], (paper) => {
    const g = paper.at();
    g.imageSmoothingEnabled = false;
    const man = footballer(KITS.blue, LOOKS[4]!, 0.6, { stride: 0.3 }).canvas(8);
    const ball = ballPicture(0).canvas(8);
    g.drawImage(man, 4, 4, 78, (78 * man.height) / man.width);
    g.drawImage(ball, 58, 56, 33, 33);
  }),
] satisfies Recipe[];
