/** The settings that the kit reads and writes. A game's own settings record contains them and others. */
export interface KitSettings {
  CANVAS_WIDTH: number;
  CANVAS_HEIGHT: number;
  /** Canvas pixels that can be cropped at each side, and at top and bottom, to fill the window. */
  EDGEBOARD_X: number;
  EDGEBOARD_Y: number;
  /** Canvas pixels that can be cropped at each side, if that is less than `EDGEBOARD_X`. */
  CROPPED_X?: number;
  /** Ticks a second, the same on every display. */
  FPS: number;
  DISABLE_SOUND_MOBILE: boolean;
  ENABLE_FULLSCREEN: boolean;
  ENABLE_CHECK_ORIENTATION: boolean;
  PRIMARY_FONT: string;
  /** Only for games with a level menu. The menu reduces both numbers if the buttons don't fit. */
  NUM_ROWS_PAGE_LEVEL?: number;
  NUM_COLS_PAGE_LEVEL?: number;
}

/** The keys of the page's tuning record that all games share. */
export interface CommonTuning {
  fullscreen?: boolean;
  check_orientation?: boolean;
}

/** States and events by the names that scripts of the page use. Most games have them in their settings. */
export const PAGE_CONSTANTS = {
  STATE_LOADING: 0,
  STATE_MENU: 1,
  // Equal to the menu on purpose: there is no screen for help.
  STATE_HELP: 1,
  STATE_GAME: 3,
  ON_MOUSE_DOWN: 0,
  ON_MOUSE_UP: 1,
  ON_MOUSE_OVER: 2,
  ON_MOUSE_OUT: 3,
  ON_DRAG_START: 4,
  ON_DRAG_END: 5,
};

/** Texts for a share dialog of the page. The score is inserted between the two halves of each message. */
export const SHARE_TEXTS = {
  TEXT_SHARE_IMAGE: '200x200.jpg',
  TEXT_SHARE_TITLE: 'Congratulations!',
  TEXT_SHARE_MSG1: 'You collected <strong>',
  TEXT_SHARE_MSG2: ' points</strong>!<br><br>Share your score with your friends!',
  TEXT_SHARE_SHARE1: 'My score is ',
  TEXT_SHARE_SHARE2: ' points! Can you do better',
};

export const { ON_MOUSE_DOWN, ON_MOUSE_UP, STATE_LOADING, STATE_MENU, STATE_GAME } = PAGE_CONSTANTS;
export const STATE_LEVEL_SELECTION = 4;
export const ON_BUT_NO_DOWN = 7;
export const ON_BUT_YES_DOWN = 8;
