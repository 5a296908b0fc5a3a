import { createSettings } from './rules/settings.ts';

/** The game's settings. Scripts of the page can read and change them, and the rules receive them as a parameter. */
export const settings = createSettings();
