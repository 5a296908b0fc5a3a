import { BALLS } from './balls.ts';
import type { Frames } from './frame.ts';
import { INTERFACE } from './interface.ts';
import { GHOSTS, ROBOTS } from './robots.ts';
import { SCREENS } from './screens.ts';
import { SHELF } from './shelf.ts';
import { SNACKS } from './snacks.ts';
import { SPINNERS } from './spinners.ts';
import { TOOLS } from './tools.ts';

/** Each a file of its own: a changed button draws no robots again. */
export const SHEETS: Record<string, Frames> = {
  // Two things that lie in later files are on the menu's cards too.
  common: { ...INTERFACE, ...TOOLS, fries: SNACKS.fries!, find2: SHELF.find2! },
  screens: SCREENS,
  robots: { ...ROBOTS, ...GHOSTS },
  balls: BALLS,
  snacks: SNACKS,
  shelf: SHELF,
  spinners: SPINNERS,
};

export const FRAMES: Frames = Object.assign({}, ...Object.values(SHEETS));
