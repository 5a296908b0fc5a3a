import { atlas, type Recipe } from '../../../art/recipe.ts';
import { cornerSwitches, moulded } from '../../../art/ui/atlas-frames.ts';
import { ICONS, TONES } from '../../../art/ui/index.ts';
import { LOGO, studio } from '../../../art/ui/studio-mark.ts';
import { readingBox } from './parts/box.ts';
import { LARGE, SMALL } from './parts/buttons.ts';
import { logo } from './parts/logo.ts';

// Pictures of the title screen, and of the panels that open over it.
export default [
  atlas({
    file: 'sprites/menu.webp',
    trim: false,
    quality: 90,
    frames: {
      logo_menu: { w: 640, h: 440, draw: logo },
      but_play: moulded({ w: 336, h: 150 }, { icon: ICONS.play, label: 'PLAY' }),
      but_credits: moulded(SMALL, { tone: TONES.blue, icon: ICONS.info }),
      ...cornerSwitches(SMALL),
      but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
      but_yes: moulded(LARGE, { icon: ICONS.check }),
      msg_box: readingBox(660, 470),
      logo_tvw: { w: LOGO.w, h: LOGO.h, draw: studio },
    },
  }),
] satisfies Recipe[];
