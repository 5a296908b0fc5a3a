import { DIGITS } from '../../../art/board-games/menus/digits.ts';
import { round } from '../../../art/board-games/menus/frames.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { coin, ICONS, thingPicture } from '../../../art/ui/index.ts';

export default [
  atlas({
    file: 'img/pictures.webp',
    quality: 88,
    frames: {
      ...DIGITS,
      coin: { w: 180, h: 180, draw: thingPicture(coin, 180, 180) },
      plus: round(120, { icon: ICONS.plus }),
    },
  }),
] satisfies Recipe[];
