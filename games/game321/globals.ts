import { createSettings } from './rules/settings.ts';

/** The record of this game that the page can read and set: the rules are handed it. */
export const settings = createSettings();
