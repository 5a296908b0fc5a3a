import { createSettings } from './rules/settings.ts';
import type { CLevelSettings } from './screens/CLevelSettings.ts';

/** Settings that scripts of the page can read and change. The rules receive them as an argument. */
export const settings = createSettings();

export const visit = {
  /** Whether a second player moves the red rods. */
  s_b2Players: false,
  /** Whether the match is a friendly one, not part of the tournament. */
  s_bFriendly: false,
  /**
   * Whether the tutorial still has to open: in the first match, and in the first match of two players at a keyboard.
   */
  s_bFirstPlay: true,
  s_bFirstMultiPlayer: true,
  s_oLevelSettings: null as CLevelSettings | null,
};

/** The tournament. It exists from the start of the game. */
export const tournament = (): CLevelSettings => visit.s_oLevelSettings!;
