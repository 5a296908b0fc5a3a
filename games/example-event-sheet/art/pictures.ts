import { atlas, type Recipe } from '../../../art/recipe.ts';
import { ICONS, moulded, TONES } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';

export default [
  atlas({
    file: 'images/pictures.png',
    frames: {
      // Twice as large as on the screen, because phones have high resolutions.
      ball: { w: 300, h: 300, draw: () => ball(football(), 300) },
      again: moulded({ w: 180, h: 180 }, { tone: TONES.blue, icon: ICONS.restart }),
    },
  }),
] satisfies Recipe[];
