import { type AtlasFrame, atlas, grid, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  buttonPicture,
  drawing,
  ICONS,
  label,
  moved,
  onButton,
  type Paper,
  TONES,
} from '../../../art/ui/index.ts';
import { key } from '../../../art/ui/keyboard-key.ts';
import { LOGO, studioOnDark } from '../../../art/ui/studio-mark.ts';
import { ball, football } from '../../../art/world/index.ts';
import { box } from './parts/box.ts';
import { levelCard, playersCard } from './parts/cards.ts';

// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
const SMALL = { w: 96, h: 103 };
const LARGE = { w: 140, h: 150 };
const KEY = { w: 80, h: 88 };
const KICK_OFF = { w: 190, h: 204 };
const CARD = { w: 284, h: 344 };

const moulded = (size: { w: number; h: number }, look: ButtonLook): AtlasFrame => ({
  ...size,
  draw: buttonPicture(size.w, size.h, look),
});
const drawn = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame => ({
  w,
  h,
  draw: drawing(w, h, paint),
});

/** Two states side by side; the left one stands for on. */
const toggle = (name: string, on: ButtonLook, off: ButtonLook) =>
  grid({
    file: `sprites/${name}.png`,
    ...SMALL,
    columns: 2,
    frames: [on, off].map((look) => buttonPicture(SMALL.w, SMALL.h, look)),
  });

const kickOff = onButton(KICK_OFF.w, KICK_OFF.h, buttonPicture(KICK_OFF.w, KICK_OFF.h, {}), (paper) => {
  const middle = KICK_OFF.w / 2;
  paper.at([middle, 66]).drawImage(ball(football(), 260, { pitch: 20 }), -42, -42, 84, 84);
  label(paper, 'KICK', middle, 124, { size: 36 });
  label(paper, 'OFF', middle, 152, { size: 30 });
});

const frames: Record<string, AtlasFrame> = {
  msg_box: drawn(700, 600, (paper) => box(paper, 700, 600)),
  tvw_logo: { ...LOGO, draw: studioOnDark },
  but_info: moulded(SMALL, { tone: TONES.blue, icon: ICONS.info }),
  but_yes_big: moulded(LARGE, { icon: ICONS.check }),
  but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
  but_no_big: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
  but_p1: { ...CARD, draw: playersCard(CARD.w, CARD.h, 1) },
  but_p2: { ...CARD, draw: playersCard(CARD.w, CARD.h, 2) },
  but_mode: moulded({ w: 306, h: 176 }, {}),
  but_restart: moulded(LARGE, { icon: ICONS.restart }),
  but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
  but_easy: drawn(236, 236, (paper) => levelCard(paper, 236, TONES.green, 1)),
  but_medium: drawn(236, 236, (paper) => levelCard(paper, 236, TONES.amber, 2)),
  but_hard: drawn(236, 236, (paper) => levelCard(paper, 236, TONES.red, 3)),
  but_next: moulded(LARGE, { icon: ICONS.check }),
  but_kickoff: { ...KICK_OFF, draw: kickOff },
  key_w: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'A')),
  key_s: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'D')),
  key_up: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, ICONS.forward)),
  key_down: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, ICONS.back)),
  skip_arrow: moulded({ w: 80, h: 126 }, { tone: TONES.blue, icon: ICONS.play }),
  skip_arrow_left: moulded({ w: 80, h: 126 }, { tone: TONES.blue, icon: moved(ICONS.play(), 0, 0, 1, Math.PI) }),
  but_help: moulded(SMALL, { tone: TONES.blue, label: '?', labelSize: 0.7 }),
  but_settings: moulded(SMALL, { tone: TONES.blue, icon: ICONS.settings }),
};

export default [
  atlas({ file: 'sprites/interface.webp', form: 'table', trim: false, quality: 92, frames }),
  toggle('audio_icon', { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  toggle('but_fullscreen', { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
] satisfies Recipe[];
