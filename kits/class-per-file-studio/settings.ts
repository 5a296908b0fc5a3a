/** The constants of a game that the kit reads and writes; a game's own settings record has these among others. */
export interface KitSettings {
  CANVAS_WIDTH: number;
  CANVAS_HEIGHT: number;
  /** Logical pixels at the sides, and at top and bottom, that may be cropped to fill the window. */
  EDGEBOARD_X: number;
  EDGEBOARD_Y: number;
  /** What may be cropped at the sides, where that is less than the margin within which screens place their objects. */
  CROPPED_X?: number;
  /** Ticks a second, the same on every display. */
  FPS: number;
  DISABLE_SOUND_MOBILE: boolean;
  ENABLE_FULLSCREEN: boolean;
  ENABLE_CHECK_ORIENTATION: boolean;
  PRIMARY_FONT: string;
  /** Only of games with a level menu; the menu lowers them to what fits. */
  NUM_ROWS_PAGE_LEVEL?: number;
  NUM_COLS_PAGE_LEVEL?: number;
}

/** The keys of the page's tuning record that all games share. */
export interface CommonTuning {
  fullscreen?: boolean;
  check_orientation?: boolean;
}

export const ON_MOUSE_DOWN = 0;
export const ON_MOUSE_UP = 1;
export const ON_BUT_NO_DOWN = 7;
export const ON_BUT_YES_DOWN = 8;

export const STATE_LOADING = 0;
export const STATE_MENU = 1;
export const STATE_GAME = 3;
export const STATE_LEVEL_SELECTION = 4;
