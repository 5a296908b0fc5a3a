import type { AtlasFrame } from '../recipe.ts';
import { strip } from '../strip.ts';
import { type ButtonLook, buttonPicture } from './button.ts';
import * as ICONS from './icons.ts';
import { drawing, type Paper } from './paper.ts';
import { blue } from './tones.ts';
import { type WordLook, wordPicture } from './words.ts';

// Pictures for an atlas. The caller gives each size only once, for the frame and its drawing.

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

/** Two states side by side. The left one means "on". */
const toggle = ({ w, h }: Size, on: ButtonLook['icon'], off: ButtonLook['icon']): AtlasFrame =>
  strip({ w, h, frames: [on, off].map((icon) => buttonPicture(w, h, { tone: blue, icon })) });

/** The sound and full-screen buttons in the corner of all screens. */
export const cornerSwitches = (size: Size) => ({
  audio_icon: toggle(size, ICONS.sound, ICONS.mute),
  but_fullscreen: toggle(size, ICONS.shrink, ICONS.expand),
});
