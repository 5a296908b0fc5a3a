import { createSettings } from './rules/settings.ts';
import type { CLevelSettings } from './screens/CLevelSettings.ts';

/** The records of this game that the page can read and set: the rules are handed them. */
export const settings = createSettings();

export const visit = {
  /** Another person moves the red rods. */
  s_b2Players: false,
  /** No match of the tournament. */
  s_bFriendly: false,
  /** The tutorial has yet to open by itself, in any match and in one of two people at a keyboard. */
  s_bFirstPlay: true,
  s_bFirstMultiPlayer: true,
  s_oLevelSettings: null as CLevelSettings | null,
};

/** There from the start of the game on. */
export const tournament = (): CLevelSettings => visit.s_oLevelSettings!;
