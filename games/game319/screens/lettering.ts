import { settings } from '../globals.ts';

const INK = '#1a1d42';

/** The game's white capitals, for panels and counters. */
export const lettering = (size: number) => ({ size, font: settings.FONT_GAME, colour: settings.TEXT_COLOR });

/** Over the play, where anything may lie beneath. */
export const outlined = (size: number) => ({ ...lettering(size), outline: { colour: INK, width: size / 7 } });

/** What a panel is about. */
export const golden = (size: number) => ({ ...outlined(size), colour: '#ffd23c' });
