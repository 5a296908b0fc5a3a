import type { KitSettings } from '../../kits/class-per-file-studio/settings.ts';

export const HITS_KEY = 'example_hits';

/** Settings that scripts of the page can read and change. */
export const settings: KitSettings = {
  CANVAS_WIDTH: 1280,
  CANVAS_HEIGHT: 768,
  EDGEBOARD_X: 90,
  EDGEBOARD_Y: 95,
  FPS: 30,
  DISABLE_SOUND_MOBILE: false,
  ENABLE_FULLSCREEN: true,
  ENABLE_CHECK_ORIENTATION: true,
  PRIMARY_FONT: 'comfortaa',
};
