import { createSettings } from './rules/settings.ts';
import type { CBall } from './screens/CBall.ts';
import type { CBatter } from './screens/CBatter.ts';
import type { CStadium } from './screens/CStadium.ts';

/** The game's settings. Scripts of the page can read and change them, and the rules receive them as a parameter. */
export const settings = createSettings();

export const visit = {
  /** Whether a ball that lands on the field bounces before it scores. */
  s_bBounce: true,
  s_oBall: null as CBall | null,
  s_oBatter: null as CBatter | null,
  s_oStadium: null as CStadium | null,
};
