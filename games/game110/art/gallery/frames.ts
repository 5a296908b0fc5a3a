import { BALLS } from './balls.ts';
import type { Frames } from './frame.ts';
import { INTERFACE } from './interface.ts';
import { GHOSTS, ROBOTS } from './robots.ts';
import { SCREENS } from './screens.ts';
import { SHELF } from './shelf.ts';
import { SNACKS } from './snacks.ts';
import { SPINNERS } from './spinners.ts';
import { TOOLS } from './tools.ts';

/** Each sheet is stored in its own file, so that a changed button doesn't change the file with the robots. */
export const SHEETS: Record<string, Frames> = {
  // The cards of the menu also show these two pictures, but their own sheets load later.
  common: { ...INTERFACE, ...TOOLS, fries: SNACKS.fries!, find2: SHELF.find2! },
  screens: SCREENS,
  robots: { ...ROBOTS, ...GHOSTS },
  balls: BALLS,
  snacks: SNACKS,
  shelf: SHELF,
  spinners: SPINNERS,
};

export const FRAMES: Frames = Object.assign({}, ...Object.values(SHEETS));
