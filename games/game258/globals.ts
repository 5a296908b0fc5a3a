import type { Texture } from 'pixi.js';
import { getSprite, globals } from '../../kits/class-per-file-studio/globals.ts';
import { createSettings } from './rules/settings.ts';

/** The records of this game that the page can read and set: the rules are handed them. */
export const settings = createSettings();

export const visit = {
  s_b2Players: false,
  /** The mode that was chosen: classic, not boosted. */
  s_bFriendly: false,
  /** The tutorial has yet to open by itself, in any match and in one of two people at a keyboard. */
  s_bFirstPlay: true,
  s_bFirstMultiPlayer: true,
  /** The pictures of the computer's levels. */
  get ARRAY_IMG_LEVEL(): Texture[] {
    return globals.s_oSpriteLibrary ? ['but_easy', 'but_medium', 'but_hard'].map(getSprite) : [];
  },
};
