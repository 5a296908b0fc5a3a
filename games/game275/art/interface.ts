import { newCanvas, shrinkTo } from '../../../art/base/canvas.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { type AtlasFrame, atlas, grid, type Recipe } from '../../../art/recipe.ts';
import { drawn, moulded } from '../../../art/ui/atlas-frames.ts';
import {
  type ButtonLook,
  buttonPicture,
  ICONS,
  MESSAGE,
  numberSlot,
  panel,
  TONES,
  worded,
  type wordPicture,
} from '../../../art/ui/index.ts';
import { studioOnDark } from '../../../art/ui/studio-mark.ts';
import { glowDisc } from '../../../art/world/effects/glow-disc.ts';
import { hitFlash } from '../../../art/world/effects/hit-flash.ts';
import { ball, baseball } from '../../../art/world/index.ts';

const ROUND = { w: 68, h: 73 };
const BALL = 96;
const BOX = { w: 448, h: 560 };
const HAND = { w: 140, h: 170 };
/** Size of the studio's logo. It is smaller than in other games, because the panel is narrower. */
const MARK = { w: 374, h: 106 };
const SLOT = { w: 360, h: 140 };

const message = (text: string, w: number, h: number, look = MESSAGE.gold as Parameters<typeof wordPicture>[3]) =>
  worded(text, w, h, look);
const states = (name: string, ...looks: [ButtonLook, ButtonLook]) =>
  grid({
    file: `sprites/${name}.png`,
    ...ROUND,
    columns: 2,
    frames: looks.map((look) => buttonPicture(ROUND.w, ROUND.h, look)),
  });

/** Pictures of the title screen and its panel, except the title. */
export const menuParts: Record<string, AtlasFrame> = {
  but_play: moulded({ w: 300, h: 120 }, { icon: ICONS.play, label: 'PLAY' }),
  but_credits: moulded(ROUND, { tone: TONES.blue, icon: ICONS.info }),
  but_exit: moulded(ROUND, { tone: TONES.red, icon: ICONS.close }),
  but_yes: moulded({ w: 120, h: 128 }, { icon: ICONS.check }),
  tvw_logo: { ...MARK, draw: async () => shrinkTo(await studioOnDark(), MARK.w, MARK.h) },
  msg_box: drawn(BOX.w, BOX.h, (paper) =>
    panel(paper, [18, 12, BOX.w - 36, BOX.h - 40], { corner: 44, frameWidth: 16, depth: 11, board: 'dark' }),
  ),
};

/** The hand points up from below, like the player's own hand. */
const hand: AtlasFrame = {
  ...HAND,
  draw() {
    const [canvas, g] = newCanvas(HAND.w, HAND.h);
    g.translate(HAND.w / 2, HAND.h / 2);
    g.rotate(Math.PI - 0.35);
    g.drawImage(pointingHand(96, 140, { gloves: ['#fff6e6', '#2e9df2'] }), -48, -70);
    return canvas;
  },
};

const frames: Record<string, AtlasFrame> = {
  score_slot: drawn(SLOT.w, SLOT.h, (paper) => numberSlot(paper, [2, 2, SLOT.w - 4, SLOT.h - 6])),
  score_panel: drawn(246, 60, (paper) => panel(paper, [4, 3, 238, 48], { corner: 17, frameWidth: 6, depth: 5 })),
  3: message('3', 110, 170),
  2: message('2', 110, 170),
  1: message('1', 110, 170),
  start_msg: message('PLAY BALL!', 480, 200),
  strike_msg: message('STRIKE!', 460, 200, MESSAGE.loss),
  ball: { w: BALL, h: BALL, draw: () => ball(baseball(), BALL) },
  ball_shadow: { w: BALL, h: BALL, draw: () => glowDisc(BALL, '10,16,40') },
  hand_touch: hand,
  flash: { w: 190, h: 190, draw: () => hitFlash(190) },
};

export default [
  atlas({ file: 'sprites/interface.webp', trim: false, quality: 92, frames }),
  states('audio_icon', { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  states('but_fullscreen', { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
] satisfies Recipe[];
