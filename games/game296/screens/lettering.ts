import type { TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { settings } from '../globals.ts';

/** Style for words in front of the stadium and the grass. */
export const lettering = (size: number, colour = settings.TEXT_COLOR): TextOptions => ({
  size,
  colour,
  font: settings.FONT_GAME,
  outline: { colour: settings.TEXT_COLOR_STROKE, width: (settings.OUTLINE_WIDTH * size) / 50 },
});

export const GOLD = '#ffc928';
