import { createSettings } from './rules/settings.ts';
import type { CBall } from './screens/CBall.ts';
import type { CBatter } from './screens/CBatter.ts';
import type { CStadium } from './screens/CStadium.ts';

/** The records of this game that the page can read and set: the rules are handed them. */
export const settings = createSettings();

export const visit = {
  /** A ball on the field bounces before it counts. */
  s_bBounce: true,
  s_oBall: null as CBall | null,
  s_oBatter: null as CBatter | null,
  s_oStadium: null as CStadium | null,
};
