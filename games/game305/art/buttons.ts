import { grid, picture, type Recipe } from '../../../art/recipe.ts';
import { type ButtonLook, buttonPicture, ICONS, TONES } from '../../../art/ui/index.ts';

// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
const SMALL = { w: 96, h: 103 };
const LARGE = { w: 132, h: 142 };

const button = (name: string, { w, h }: typeof SMALL, look: ButtonLook) =>
  picture(`sprites/${name}.png`, w, h, buttonPicture(w, h, look));

/** Two states side by side; the left one stands for on. */
const toggle = (name: string, on: ButtonLook, off: ButtonLook) =>
  grid({
    file: `sprites/${name}.png`,
    ...SMALL,
    columns: 2,
    frames: [on, off].map((look) => buttonPicture(SMALL.w, SMALL.h, look)),
  });

export default [
  button('but_play', { w: 336, h: 150 }, { icon: ICONS.play, label: 'PLAY' }),
  button('but_credits', SMALL, { tone: TONES.blue, icon: ICONS.info }),
  toggle('audio_icon', { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  toggle('but_fullscreen', { tone: TONES.blue, icon: ICONS.shrink }, { tone: TONES.blue, icon: ICONS.expand }),
  button('but_exit', SMALL, { tone: TONES.red, icon: ICONS.close }),
  button('but_yes', LARGE, { icon: ICONS.check }),
  button('but_no', LARGE, { tone: TONES.red, icon: ICONS.close }),
  button('but_home', LARGE, { tone: TONES.blue, icon: ICONS.home }),
  button('but_restart', LARGE, { icon: ICONS.restart }),
] satisfies Recipe[];
