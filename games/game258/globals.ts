import type { Texture } from 'pixi.js';
import { getSprite, globals } from '../../kits/class-per-file-studio/globals.ts';
import { createSettings } from './rules/settings.ts';

/** Settings that scripts of the page can read and change. The rules receive them as an argument. */
export const settings = createSettings();

export const visit = {
  s_b2Players: false,
  /** Whether the player has chosen the classic mode, not the boosted one. */
  s_bFriendly: false,
  /**
   * Whether the tutorial still has to open: in the first match, and in the first match of two players at a keyboard.
   */
  s_bFirstPlay: true,
  s_bFirstMultiPlayer: true,
  /** The pictures of the computer's levels. */
  get ARRAY_IMG_LEVEL(): Texture[] {
    return globals.s_oSpriteLibrary ? ['but_easy', 'but_medium', 'but_hard'].map(getSprite) : [];
  },
};
