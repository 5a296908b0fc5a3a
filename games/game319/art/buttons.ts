import { newCanvas } from '../../../art/base/canvas.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { type AtlasFrame, atlas, type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { moulded } from '../../../art/ui/atlas-frames.ts';
import {
  type ButtonLook,
  buttonPicture,
  drawn,
  hollow,
  ICONS,
  panel,
  pausedPlate,
  roundRect,
  SLOT,
  solid,
  TONES,
} from '../../../art/ui/index.ts';
import { LOGO, studioOnDark } from '../../../art/ui/studio-mark.ts';

// Sizes in pixels, large enough for a thumb on a phone. Buttons in the corners share one size, so that they line up.
const SMALL = { w: 96, h: 103 };
const PAUSED = { w: 360, h: 116 };
const LARGE = { w: 140, h: 150 };
const WIDE = { w: 330, h: 146 };
const BOX = { w: 960, h: 590 };
const SMALL_BOX = { w: 660, h: 400 };
const HUD = { w: 760, h: 104 };
/** Size of the help pictures. The mouse or the finger is on the right, because the gloves cover the middle. */
const HELP = { w: 400, h: 180 };

const box = (size: typeof BOX): AtlasFrame =>
  drawn(size.w, size.h, (paper) =>
    panel(paper, [20, 12, size.w - 40, size.h - 46], { corner: 42, frameWidth: 15, depth: 10, board: 'dark' }),
  );

/** Slots for the numbers that the game writes (match, shots, saves): x of the centre, and width. */
const SLOTS = [
  [70, 134],
  [350, 170],
  [640, 196],
] as const;
const counts = drawn(HUD.w, HUD.h, (paper) => {
  const { light, face, low, wall } = TONES.indigo;
  for (const [x, w] of SLOTS) {
    const [left, top, h] = [x - w / 2, 7, 84];
    solid(paper, roundRect(left, top, w, h, 26), { fill: [light, face, low], wall, depth: 4, inkWidth: 3, edge: 7 });
    hollow(paper, roundRect(left + 7, top + 7, w - 14, h - 14, 20), SLOT);
  }
});

/** A button with two pictures side by side, one for each state. */
const states = (name: string, size: { w: number; h: number }, ...looks: [ButtonLook, ButtonLook]) =>
  grid({
    file: `sprites/${name}.png`,
    ...size,
    columns: 2,
    frames: looks.map((look) => buttonPicture(size.w, size.h, look)),
  });

const mouse = drawn(HELP.w, HELP.h, (paper) => {
  const [x, y, w, h] = [292, 14, 92, 144];
  solid(paper, roundRect(x, y, w, h, 46), { fill: ['#FFFFFF', '#F3F1FA', '#D5D7EA'], depth: 8, inkWidth: 4, edge: 14 });
  const g = paper.at();
  g.fillStyle = '#8490a6';
  g.fillRect(x + 5, y + 60, w - 10, 4);
  g.fillRect(x + w / 2 - 2, y + 5, 4, 56);
  solid(paper, roundRect(x + w / 2 - 9, y + 20, 18, 32, 9), { fill: TONES.blue.face, inkWidth: 3, edge: 5, shadow: 0 });
});

/** The hand points up from below, like the player's own hand. */
const finger: Draw = () => {
  const [canvas, g] = newCanvas(HELP.w, HELP.h);
  const hand = pointingHand(110, 160, { gloves: ['#fff6e6', '#2e9df2'] });
  g.translate(338, 100);
  g.rotate(Math.PI - 0.35);
  g.drawImage(hand, -55, -80);
  return canvas;
};

/** Buttons of the title screen. */
export const menuButtons: Record<string, AtlasFrame> = {
  but_play: moulded(WIDE, { icon: ICONS.play, label: 'PLAY' }),
  // This button starts a new game. It appears beside the CONTINUE button.
  but_play_anew: moulded(WIDE, { tone: TONES.blue, icon: ICONS.play, label: 'PLAY' }),
  but_continue_big: moulded(WIDE, { label: 'CONTINUE', labelSize: 0.38 }),
  but_info: moulded(SMALL, { tone: TONES.blue, icon: ICONS.info }),
};

const frames: Record<string, AtlasFrame> = {
  paused: drawn(PAUSED.w, PAUSED.h, (paper) => pausedPlate(paper, 180, 50, 330, 84)),
  msg_box: box(BOX),
  msg_box_small: box(SMALL_BOX),
  gui_panel: counts,
  logo_tvw: { ...LOGO, draw: studioOnDark },
  but_continue: moulded(LARGE, { icon: ICONS.play }),
  but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
  but_restart: moulded(LARGE, { icon: ICONS.restart }),
  but_yes: moulded(LARGE, { icon: ICONS.check }),
  but_no: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
  but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
  but_pause: moulded(SMALL, { tone: TONES.amber, icon: ICONS.pause }),
  help_mouse: mouse,
  help_touch: { ...HELP, draw: finger },
};

/** Size of a match's button, and free pixels to its right, because the game writes the number left of the centre. */
const LEVEL = { w: 118, h: 126 };
const LEVEL_MARGIN = 14;
/** Free pixels above the button, because the game writes the number below the centre. */
const LEVEL_DROP = 8;
const onTheLeft =
  (draw: Draw): Draw =>
  async () => {
    const [canvas, g] = newCanvas(LEVEL.w + LEVEL_MARGIN, LEVEL.h + LEVEL_DROP);
    g.drawImage(await draw(), 0, LEVEL_DROP);
    return canvas;
  };

export default [
  atlas({ file: 'sprites/interface.webp', trim: false, quality: 92, frames }),
  states('audio_icon', SMALL, { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  states('but_fullscreen', SMALL, { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
  grid({
    file: 'sprites/but_level.png',
    w: LEVEL.w + LEVEL_MARGIN,
    h: LEVEL.h + LEVEL_DROP,
    columns: 2,
    frames: [
      { corner: 0.27, dish: 0.5, tone: TONES.green },
      { corner: 0.27, dish: 0.5, state: 'off' as const },
    ].map((look) => onTheLeft(buttonPicture(LEVEL.w, LEVEL.h, look))),
  }),
] satisfies Recipe[];
