import { newCanvas } from '../../../art/base/canvas.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { type AtlasFrame, atlas, grid, type Recipe } from '../../../art/recipe.ts';
import { moulded } from '../../../art/ui/atlas-frames.ts';
import { type ButtonLook, buttonPicture, drawn, ICONS, panel, pausedPlate, TONES } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';

// Sizes in pixels, large enough for a thumb on a phone. Buttons in the corners share one size, so that they line up.
const SMALL = { w: 78, h: 84 };
const PAUSED = { w: 360, h: 116 };
const LARGE = { w: 140, h: 150 };
const HAND = { w: 140, h: 170 };

/** A switch with two pictures side by side: on at the left, off at the right. */
const toggle = (name: string, on: ButtonLook, off: ButtonLook) =>
  grid({
    file: `sprites/${name}.png`,
    ...SMALL,
    columns: 2,
    frames: [on, off].map((look) => buttonPicture(SMALL.w, SMALL.h, look)),
  });

const box = (w: number, h: number): AtlasFrame =>
  drawn(w, h, (paper) =>
    panel(paper, [18, 14, w - 36, h - 48], { corner: 40, frameWidth: 16, depth: 11, board: 'dark' }),
  );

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
  paused: drawn(PAUSED.w, PAUSED.h, (paper) => pausedPlate(paper, 180, 50, 330, 84)),
  msg_box_small: box(560, 380),
  but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
  but_pause: moulded(SMALL, { tone: TONES.amber, icon: ICONS.pause }),
  but_continue: moulded(LARGE, { icon: ICONS.play }),
  but_yes: moulded(LARGE, { icon: ICONS.check }),
  but_no: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
  but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
  but_restart: moulded(LARGE, { icon: ICONS.restart }),
  shot_left: { w: 60, h: 60, draw: () => ball(football(), 60) },
  hand_touch: hand,
  cursor: hand,
};

export default [
  atlas({ file: 'sprites/interface.webp', trim: false, quality: 92, frames }),
  toggle('audio_icon', { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  toggle('but_fullscreen', { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
] satisfies Recipe[];
