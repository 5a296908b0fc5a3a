import { settings } from '../globals.ts';

const INK = '#1a1d42';

/** The game's white capitals, for panels and counters. */
export const lettering = (size: number) => ({ size, font: settings.FONT_GAME, colour: settings.TEXT_COLOR });

/** Letters with an outline, readable in front of any background. */
export const outlined = (size: number) => ({ ...lettering(size), outline: { colour: INK, width: size / 7 } });

/** Letters for the main text of a panel. */
export const golden = (size: number) => ({ ...outlined(size), colour: '#ffd23c' });
