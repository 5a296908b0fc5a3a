import { newCanvas } from '../../../art/base/canvas.ts';
import { type AtlasFrame, atlas, grid, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  buttonPicture,
  cut,
  drawing,
  ICONS,
  label,
  moved,
  onButton,
  type Paper,
  panel,
  roundRect,
  TONES,
  union,
} from '../../../art/ui/index.ts';
import { key } from '../../../art/ui/keyboard-key.ts';
import { LOGO, studioOnDark } from '../../../art/ui/studio-mark.ts';
import { ball, football } from '../../../art/world/index.ts';
import { playersCard } from './parts/cards.ts';
import { facing, type Side } from './parts/players.ts';

// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
const SMALL = { w: 104, h: 111 };
const LARGE = { w: 150, h: 160 };
const KEY = { w: 96, h: 106 };
const KICK_OFF = { w: 200, h: 214 };
const MODE = { w: 420, h: 160 };
const CARD = { w: 410, h: 330 };
const LEVEL = { w: 142, h: 150 };
const BOX = { w: 900, h: 640 };

const moulded = (size: { w: number; h: number }, look: ButtonLook): AtlasFrame => ({
  ...size,
  draw: buttonPicture(size.w, size.h, look),
});
const drawn = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame => ({
  w,
  h,
  draw: drawing(w, h, paint),
});

/** Two states side by side. */
const states = (name: string, size: { w: number; h: number }, ...looks: [ButtonLook, ButtonLook]) =>
  grid({
    file: `sprites/${name}.png`,
    ...size,
    columns: 2,
    frames: looks.map((look) => buttonPicture(size.w, size.h, look)),
  });

/** A level's button stands a little to the left in its frame, as the game prints its number. */
const LEVEL_MARGIN = 14;
const level = (look: ButtonLook) => async () => {
  const [canvas, g] = newCanvas(LEVEL.w + LEVEL_MARGIN, LEVEL.h);
  g.drawImage(await buttonPicture(LEVEL.w, LEVEL.h, { corner: 0.27, dish: 0.5, ...look })(), 0, 0);
  return canvas;
};

const bin = () =>
  union(
    cut(roundRect(-25, -16, 50, 56, 9), roundRect(-13, -4, 7, 32, 3.5), roundRect(6, -4, 7, 32, 3.5)),
    roundRect(-33, -32, 66, 12, 5),
    roundRect(-12, -42, 24, 12, 5),
  );

/** For a thumb that holds it: it steers rods up or down. */
const steering = (turn: number) =>
  moulded({ w: 150, h: 179 }, { tone: TONES.blue, corner: 0.3, icon: moved(ICONS.play(), 0, 0, 1, turn) });

const kickOff = onButton(KICK_OFF.w, KICK_OFF.h, buttonPicture(KICK_OFF.w, KICK_OFF.h, {}), (paper) => {
  const middle = KICK_OFF.w / 2;
  paper.at([middle, 70]).drawImage(ball(football(), 260, { pitch: 20 }), -44, -44, 88, 88);
  label(paper, 'KICK', middle, 130, { size: 38 });
  label(paper, 'OFF', middle, 160, { size: 32 });
});

/** Whoever has won stands beside the result. */
const WINNER = 460;
const winner = (side: Side): AtlasFrame => ({ w: WINNER, h: WINNER, draw: () => facing(side, WINNER) });

const frames: Record<string, AtlasFrame> = {
  msg_box: drawn(BOX.w, BOX.h, (paper) =>
    panel(paper, [20, 12, BOX.w - 40, BOX.h - 46], { corner: 48, frameWidth: 18, depth: 11, board: 'dark' }),
  ),
  tvw_logo: { ...LOGO, draw: studioOnDark },
  friendly_mode: moulded(MODE, { label: 'FRIENDLY', labelSize: 0.4 }),
  tournament_mode: moulded(MODE, { tone: TONES.amber, label: 'TOURNAMENT', labelSize: 0.4 }),
  but_p1: { ...CARD, draw: playersCard(CARD.w, CARD.h, 1) },
  but_p2: { ...CARD, draw: playersCard(CARD.w, CARD.h, 2) },
  but_info: moulded(SMALL, { tone: TONES.blue, icon: ICONS.info }),
  but_help: moulded(SMALL, { tone: TONES.blue, label: '?', labelSize: 0.7 }),
  but_delete_save: moulded(SMALL, { tone: TONES.red, icon: bin }),
  but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
  but_pause: moulded(SMALL, { tone: TONES.amber, icon: ICONS.pause }),
  winner_blue: winner('blue'),
  winner_red: winner('red'),
  but_yes_big: moulded(LARGE, { icon: ICONS.check }),
  but_no_big: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
  but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
  but_restart: moulded(LARGE, { tone: TONES.amber, icon: ICONS.restart }),
  but_next: moulded(LARGE, { icon: ICONS.play }),
  but_kickoff: { ...KICK_OFF, draw: kickOff },
  arrow: steering(-Math.PI / 2),
  arrow_down: steering(Math.PI / 2),
  skip_arrow: moulded({ w: 90, h: 140 }, { tone: TONES.blue, icon: ICONS.play }),
  skip_arrow_left: moulded({ w: 90, h: 140 }, { tone: TONES.blue, icon: moved(ICONS.play(), 0, 0, 1, Math.PI) }),
  key_w: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'W')),
  key_s: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'S')),
  key_up: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, ICONS.up)),
  key_down: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, () => moved(ICONS.up(), 0, 0, 1, Math.PI))),
};

export default [
  atlas({ file: 'sprites/interface.webp', form: 'table', trim: false, quality: 92, frames }),
  states('audio_icon', SMALL, { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  states('but_fullscreen', SMALL, { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
  grid({
    file: 'sprites/but_level.png',
    w: LEVEL.w + LEVEL_MARGIN,
    h: LEVEL.h,
    columns: 2,
    frames: [level({ tone: TONES.green }), level({ state: 'off' })],
  }),
] satisfies Recipe[];
