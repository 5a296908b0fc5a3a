import type { TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { settings } from '../globals.ts';

/** Red letters with a white outline. */
export const lettering = (size: number): TextOptions => ({
  size,
  font: settings.FONT2,
  colour: '#d8262f',
  outline: { colour: '#fff', width: Math.max(5, size / 7) },
});

/** Letters on panels: white, or `GOLD` for the main text. */
export const onPanel = (size: number, colour = '#fff'): TextOptions => ({
  size,
  colour,
  font: settings.FONT2,
  outline: { colour: '#1a1d42', width: size / 7 },
});

export const GOLD = '#ffd23c';
