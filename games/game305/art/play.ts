import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { moulded } from '../../../art/ui/atlas-frames.ts';
import { drawn, fitted, ICONS, numberSlot, type Path, solid, star, TONES, type Tone } from '../../../art/ui/index.ts';
import { ball, ballShadow } from '../../../art/world/index.ts';
import { ARM, arm } from './parts/arm.ts';
import { BOARD, board } from './parts/board.ts';
import { resultBox } from './parts/box.ts';
import { LARGE } from './parts/buttons.ts';
import { fireball } from './parts/fireball.ts';
import { leather } from './parts/leather.ts';
import { spinning } from './parts/spinning.ts';

const sign = (icon: () => Path, { light, face, low, wall }: Tone): AtlasFrame =>
  drawn(84, 84, (paper) =>
    solid(paper, icon(), { at: [42, 40, 0.78], fill: [light, face, low], wall, depth: 5, inkWidth: 7, edge: 8 }),
  );

export default [
  atlas({
    file: 'sprites/play.webp',
    trim: false,
    quality: 84,
    frames: {
      board: { w: BOARD.w, h: BOARD.h, draw: board },
      arm: { w: ARM.w, h: ARM.h, draw: arm },
      ball: spinning(leather),
      ball_bonus: spinning(fireball),
      ball_shadow: { w: 100, h: 34, draw: () => ballShadow(100, 34, 0.8) },
      bonus: { w: 92, h: 92, draw: fitted(92, 92, (paper) => star(paper, [0, 0])) },
      player_life: { w: 52, h: 52, draw: () => ball(leather, 52) },
      // The lesson shows these signs at the ends of its two flicks.
      sign_good: sign(ICONS.check, TONES.green),
      sign_poor: sign(ICONS.close, TONES.red),
      but_no: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
      but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
      but_restart: moulded(LARGE, { icon: ICONS.restart }),
      msg_box_big: resultBox(680, 640, (paper) => numberSlot(paper, [170, 228, 340, 152])),
    },
  }),
] satisfies Recipe[];
