import type { AtlasFrame } from '../recipe.ts';
import { strip } from '../strip.ts';
import { type ButtonLook, buttonPicture } from './button.ts';
import * as ICONS from './icons.ts';
import { drawing, type Paper } from './paper.ts';
import { blue } from './tones.ts';
import { type WordLook, wordPicture } from './words.ts';

// Pictures of an atlas, each in its own size, which is told only once.

interface Size {
  w: number;
  h: number;
}

export const moulded = (size: Size, look: ButtonLook): AtlasFrame => ({
  ...size,
  draw: buttonPicture(size.w, size.h, look),
});

export const worded = (text: string, w: number, h: number, look?: WordLook): AtlasFrame => ({
  w,
  h,
  draw: wordPicture(text, w, h, look),
});

export const drawn = (w: number, h: number, paint: (paper: Paper) => void, unit?: number): AtlasFrame => ({
  w,
  h,
  draw: drawing(w, h, paint, unit),
});

/** Two states side by side; the left one stands for on. */
const toggle = ({ w, h }: Size, on: ButtonLook['icon'], off: ButtonLook['icon']): AtlasFrame =>
  strip({ w, h, frames: [on, off].map((icon) => buttonPicture(w, h, { tone: blue, icon })) });

/** The switches that all screens of a game have in their corner. */
export const cornerSwitches = (size: Size) => ({
  audio_icon: toggle(size, ICONS.sound, ICONS.mute),
  but_fullscreen: toggle(size, ICONS.shrink, ICONS.expand),
});
