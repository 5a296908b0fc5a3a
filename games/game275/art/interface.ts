import { type AtlasFrame, atlas, grid, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  bulge,
  buttonPicture,
  drawing,
  glyphs,
  ICONS,
  type LetterLook,
  letters,
  MESSAGE,
  type Paper,
  panel,
  TONES,
  wordPicture,
} from '../../../art/ui/index.ts';
import { LOGO, studio } from '../../../art/ui/studio-mark.ts';
import { glowDisc } from '../../../art/world/effects/glow-disc.ts';
import { hitFlash } from '../../../art/world/effects/hit-flash.ts';
import { ball, baseball } from '../../../art/world/index.ts';

const ROUND = { w: 68, h: 73 };
const BALL = 96;
const BOX = { w: 448, h: 560 };

const moulded = (size: { w: number; h: number }, look: ButtonLook): AtlasFrame => ({
  ...size,
  draw: buttonPicture(size.w, size.h, look),
});
const drawn = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame => ({
  w,
  h,
  draw: drawing(w, h, paint),
});
const message = (text: string, w: number, h: number, look = MESSAGE.gold as Parameters<typeof wordPicture>[3]) => ({
  w,
  h,
  draw: wordPicture(text, w, h, look),
});
const states = (name: string, ...looks: [ButtonLook, ButtonLook]) =>
  grid({
    file: `sprites/${name}.png`,
    ...ROUND,
    columns: 2,
    frames: looks.map((look) => buttonPicture(ROUND.w, ROUND.h, look)),
  });

const BUILD = { keyWidth: 5, inkWidth: 8, edge: 9, depth: [0, 14] } satisfies LetterLook;
const title = (paper: Paper) => {
  const line = glyphs('BATTER', { size: 128, track: 3, warp: bulge(0.12) });
  letters(paper, line.shapes, 255 - line.width / 2, 128, {
    ...BUILD,
    face: ['#ffffff', '#f3f6ff', '#c9d6f5'],
    body: ['#d8262f', '#7c1020'],
  });
  const below = glyphs('UP!', { size: 112, track: 4, warp: bulge(0.1) });
  letters(paper, below.shapes, 255 - below.width / 2, 238, {
    ...BUILD,
    face: ['#FFF7C8', '#FFC02E', '#FF7A14'],
    body: ['#1F5FD0', '#142C78'],
  });
};

const frames: Record<string, AtlasFrame> = {
  logo_menu: drawn(510, 292, title),
  but_play: moulded({ w: 300, h: 120 }, { icon: ICONS.play, label: 'PLAY' }),
  but_credits: moulded(ROUND, { tone: TONES.blue, icon: ICONS.info }),
  but_exit: moulded(ROUND, { tone: TONES.red, icon: ICONS.close }),
  but_yes: moulded({ w: 120, h: 128 }, { icon: ICONS.check }),
  tvw_logo: { ...LOGO, draw: studio },
  msg_box: drawn(BOX.w, BOX.h, (paper) =>
    panel(paper, [18, 12, BOX.w - 36, BOX.h - 40], { corner: 44, frameWidth: 16, depth: 11 }),
  ),
  score_panel: drawn(246, 60, (paper) => panel(paper, [4, 3, 238, 48], { corner: 17, frameWidth: 6, depth: 5 })),
  3: message('3', 110, 170),
  2: message('2', 110, 170),
  1: message('1', 110, 170),
  start_msg: message('PLAY BALL!', 480, 200),
  strike_msg: message('STRIKE!', 460, 200, MESSAGE.loss),
  ball: { w: BALL, h: BALL, draw: () => ball(baseball(), BALL) },
  ball_shadow: { w: BALL, h: BALL, draw: () => glowDisc(BALL, '10,16,40') },
  flash: { w: 190, h: 190, draw: () => hitFlash(190) },
};

export default [
  atlas({ file: 'sprites/interface.webp', form: 'table', trim: false, quality: 92, frames }),
  states('audio_icon', { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  states('but_fullscreen', { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
] satisfies Recipe[];
