import { grid, picture, type Recipe } from '../../../art/recipe.ts';
import { type ButtonLook, buttonPicture } from '../../../art/ui/index.ts';
import { expand, shrinkBack } from './parts/signs.ts';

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
  button('but_play', { w: 336, h: 150 }, { icon: 'play', label: 'PLAY' }),
  button('but_credits', SMALL, { tone: 'blue', icon: 'info' }),
  toggle('audio_icon', { tone: 'blue', icon: 'sound' }, { tone: 'blue', icon: 'mute' }),
  toggle('but_fullscreen', { tone: 'blue', sign: shrinkBack() }, { tone: 'blue', sign: expand() }),
  button('but_exit', SMALL, { tone: 'red', icon: 'close' }),
  button('but_yes', LARGE, { icon: 'check' }),
  button('but_no', LARGE, { tone: 'red', icon: 'close' }),
  button('but_home', LARGE, { tone: 'blue', icon: 'home' }),
  button('but_restart', LARGE, { icon: 'restart' }),
] satisfies Recipe[];
