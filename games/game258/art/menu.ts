import { atlas, type Recipe } from '../../../art/recipe.ts';
import { cornerSwitches, drawn, moulded } from '../../../art/ui/atlas-frames.ts';
import { ICONS, TONES } from '../../../art/ui/index.ts';
import { LOGO, studio } from '../../../art/ui/studio-mark.ts';
import { box } from './parts/box.ts';
import { SMALL } from './parts/buttons.ts';
import { levelCard, playersCard } from './parts/cards.ts';
import { rolling } from './parts/rolling.ts';
import { TOKENS, token } from './parts/tokens.ts';

const MODE = { w: 316, h: 206 };
const CARD = { w: 284, h: 344 };

export default [
  // Pictures of the title screen, and of the panels that open over it.
  atlas({
    file: 'sprites/menu.webp',
    trim: false,
    quality: 90,
    frames: {
      but_mode: moulded(MODE, {}),
      but_mode_boosted: moulded(MODE, { tone: TONES.amber }),
      sign_boosted: drawn(92, 92, (paper) => token(paper, [46, 46, 0.88], TOKENS.super_shot, 0)),
      but_info: moulded(SMALL, { tone: TONES.blue, icon: ICONS.info }),
      but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
      ...cornerSwitches(SMALL),
      msg_box: drawn(700, 600, (paper) => box(paper, 700, 600)),
      tvw_logo: { ...LOGO, draw: studio },
      ...rolling,
    },
  }),
  // Pictures for the choice of players, and for the computer's levels.
  atlas({
    file: 'sprites/choice.webp',
    trim: false,
    quality: 90,
    frames: {
      but_p1: { ...CARD, draw: playersCard(CARD.w, CARD.h, 1) },
      but_p2: { ...CARD, draw: playersCard(CARD.w, CARD.h, 2) },
      but_easy: drawn(236, 236, (paper) => levelCard(paper, 236, TONES.green, 1)),
      but_medium: drawn(236, 236, (paper) => levelCard(paper, 236, TONES.amber, 2)),
      but_hard: drawn(236, 236, (paper) => levelCard(paper, 236, TONES.red, 3)),
    },
  }),
] satisfies Recipe[];
