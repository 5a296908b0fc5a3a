import { type AtlasFrame, atlas, grid, type Recipe } from '../../../art/recipe.ts';
import { drawn, moulded } from '../../../art/ui/atlas-frames.ts';
import { hand } from '../../../art/ui/hand.ts';
import {
  type ButtonLook,
  button,
  buttonPicture,
  capsule,
  drawing,
  ICONS,
  moved,
  type Paper,
  panel,
  plate,
  roundRect,
  TONES,
} from '../../../art/ui/index.ts';
import { key } from '../../../art/ui/keyboard-key.ts';
import { LOGO, studioOnDark } from '../../../art/ui/studio-mark.ts';
import { hitFlash } from '../../../art/world/effects/hit-flash.ts';
import { cartridge, scope, targetIcon } from './parts/hud.ts';
import { INDICATOR, indicator } from './parts/indicator.ts';

const ROUND = { w: 88, h: 94 };
const KEY = 76;
const ROW = { w: 762, h: 44 };
const ICON = { w: 24, h: 26 };
const STICK = 200;
const KNOB = 92;
const SCOPE = 150;
const CARTRIDGE = { w: 16, h: 34 };
const HAND = { w: 110, h: 128 };

const board = (w: number, h: number) =>
  drawn(w, h, (paper) =>
    panel(paper, [14, 8, w - 28, h - 34], { corner: 42, frameWidth: 15, depth: 10, board: 'dark' }),
  );
const states = (name: string, ...looks: [ButtonLook, ButtonLook]) =>
  grid({
    file: `sprites/${name}.png`,
    ...ROUND,
    columns: 2,
    frames: looks.map((look) => buttonPicture(ROUND.w, ROUND.h, look)),
  });

/** The four arrow keys, in two rows. */
const arrows = (paper: Paper) => {
  const at = (x: number, y: number, turn: number) => {
    paper.inset(
      (inner) => key(inner, KEY, KEY, () => moved(ICONS.up(), 0, 0, 1, turn)),
      { w: KEY, h: KEY },
      x + KEY / 2,
      y + KEY / 2,
      1,
    );
  };
  at(KEY, 0, 0);
  at(0, KEY, -Math.PI / 2);
  at(KEY, KEY, Math.PI);
  at(2 * KEY, KEY, Math.PI / 2);
};

const frames: Record<string, AtlasFrame> = {
  general_panel: board(780, 500),
  small_panel: board(560, 350),
  advice_panel: drawn(340, 96, (paper) => plate(paper, '', 170, 44, 316, 72, { tone: TONES.blue })),
  bottom_panel: drawn(ROW.w, ROW.h, (paper) => capsule(paper, [4, 2, ROW.w - 8, ROW.h - 8])),
  but_play: moulded({ w: 320, h: 126 }, { icon: ICONS.play, label: 'PLAY' }),
  but_credits: moulded(ROUND, { tone: TONES.blue, icon: ICONS.info }),
  but_exit: moulded(ROUND, { tone: TONES.red, icon: ICONS.close }),
  but_yes: moulded({ w: 130, h: 138 }, { icon: ICONS.check }),
  but_no: moulded({ w: 130, h: 138 }, { tone: TONES.red, icon: ICONS.close }),
  tvw_logo: { ...LOGO, draw: studioOnDark },
  keys: drawn(3 * KEY, 2 * KEY, arrows),
  space_bar: drawn(330, KEY, (paper) => key(paper, 330, KEY, 'SPACE')),
  dividing_line: drawn(8, 300, (paper) => {
    const g = paper.at();
    g.fillStyle = 'rgba(255,255,255,.28)';
    g.fill(roundRect(2, 0, 4, 300, 2));
  }),
  swift_hand: drawn(HAND.w, HAND.h, (paper) => hand(paper, 38, 10)),
  touch_hand: drawn(HAND.w, HAND.h, (paper) => hand(paper, 38, 10)),
  indicator: drawn(INDICATOR.w, INDICATOR.h, indicator),
  scope: { w: SCOPE, h: SCOPE, draw: () => scope(SCOPE) },
  cartridge: { ...CARTRIDGE, draw: () => cartridge(CARTRIDGE.w, CARTRIDGE.h) },
  flash: { w: 96, h: 96, draw: () => hitFlash(96) },
  smoke: drawn(64, 64, (paper) => {
    const g = paper.at();
    const soft = g.createRadialGradient(32, 32, 2, 32, 32, 31);
    soft.addColorStop(0, 'rgba(244,247,255,.6)');
    soft.addColorStop(0.5, 'rgba(236,241,252,.34)');
    soft.addColorStop(1, 'rgba(236,241,252,0)');
    g.fillStyle = soft;
    g.fillRect(0, 0, 64, 64);
  }),
  trail: drawn(210, 34, (paper) => {
    const g = paper.at();
    const fade = g.createLinearGradient(0, 0, 210, 0);
    fade.addColorStop(0, 'rgba(255,255,255,0)');
    fade.addColorStop(1, 'rgba(255,255,255,.75)');
    g.fillStyle = fade;
    g.beginPath();
    g.moveTo(0, 17);
    g.lineTo(210, 2);
    g.lineTo(210, 32);
    g.fill();
  }),
};

export default [
  atlas({ file: 'sprites/interface.webp', trim: false, quality: 92, frames }),
  states('audio_icon', { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  states('but_fullscreen', { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
  grid({
    file: 'sprites/skeet_icon.png',
    ...ICON,
    columns: 3,
    frames: (['hit', 'available', 'nohit'] as const).map((shot) => () => targetIcon(ICON.w, ICON.h, shot)),
  }),
  grid({
    file: 'sprites/joypad.webp',
    w: STICK,
    h: STICK,
    columns: 2,
    quality: 90,
    frames: [
      drawing(STICK, STICK, (paper) => {
        const g = paper.at([STICK / 2, STICK / 2]);
        g.fillStyle = 'rgba(16,26,70,.34)';
        g.strokeStyle = 'rgba(255,255,255,.7)';
        g.lineWidth = 5;
        g.beginPath();
        g.arc(0, 0, 92, 0, 7);
        g.fill();
        g.stroke();
      }),
      drawing(STICK, STICK, (paper) =>
        button(paper, STICK / 2, STICK / 2, { w: KNOB, h: KNOB }, { tone: TONES.blue, corner: 0.5 }),
      ),
    ],
  }),
] satisfies Recipe[];
