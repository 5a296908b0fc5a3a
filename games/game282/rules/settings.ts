import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const FPS = 30;
/** Marks settings that have no value until the page's record or a menu provides it. */
const toCome: unknown = undefined;

/**
 * The game's constants, and the values that depend on the page's record and the player's choices. Misspelt names must
 * stay, because scripts of the page use them.
 */
export const createSettings = () => ({
  CANVAS_WIDTH: 1920,
  CANVAS_HEIGHT: 1080,
  EDGEBOARD_X: 256,
  EDGEBOARD_Y: 84,
  /** How much a window can cut off at each side. It is less than `EDGEBOARD_X`, because the table is a little wider. */
  CROPPED_X: 196,
  FPS,
  FPS_TIME: 1000 / FPS,
  PRIMARY_FONT: 'comfortaabold',
  DISABLE_SOUND_MOBILE: false,
  ENABLE_FULLSCREEN: toCome as boolean,
  ENABLE_CHECK_ORIENTATION: toCome as boolean,

  ...PAGE_CONSTANTS,
  STATE_LEVEL_SELECTION: 4,

  NUM_ROWS_PAGE_LEVEL: toCome as number,
  NUM_COLS_PAGE_LEVEL: toCome as number,

  PHYSICS_ITERATIONS: 10,
  /** In pixels per sub-step. */
  BALL_START_VELOCITY: 1.5,
  BALL_SPRITE_ANIM_MULTIPLIER: 0.4,
  STICK_ACCELLERATION: 1,
  STICK_FRICTION: 0.91,
  PLAYER_SPEED_STICKS: 10,
  CPU_SPEED_STICK_FRIENDLY: toCome as number,
  NUM_GOAL_FRIENDLY: toCome as number,
  CPU_SPEED_STICKS: toCome as number | undefined,
  POINTS_TO_WIN: 1,
  TIME_GOAL_ANIMATION: 2500,
  SOUNDTRACK_VOLUME_IN_GAME: 0.1,

  BLUE_STICK: 0,
  RED_STICK: 1,
  GOALKEEPER: 0,
  DEFENDER: 1,
  MIDFIELDER: 2,
  STRIKER: 3,
  HORIZONTAL_LINE_UP: 0,
  HORIZONTAL_LINE_DOWN: 1,
  VERTICAL_LINE_LEFT_UP: 2,
  VERTICAL_LINE_LEFT_DOWN: 3,
  VERTICAL_LINE_RIGHT_UP: 4,
  VERTICAL_LINE_RIGHT_DOWN: 5,
});

export type Settings = ReturnType<typeof createSettings>;

/** Numbers that the page's record lacks get their usual values, because every match needs a number of goals. */
export function readTuning(settings: Settings, given: Partial<TuningRecord>): void {
  const record = { ...PAGE_TUNING, ...given };
  settings.NUM_GOAL_FRIENDLY = record.num_goal_friendly;
  settings.CPU_SPEED_STICK_FRIENDLY = record.cpu_speed_stick_friendly;
  settings.NUM_ROWS_PAGE_LEVEL = record.num_rows_page_level;
  settings.NUM_COLS_PAGE_LEVEL = record.num_cols_page_level;
}

export function chooseFriendly(settings: Settings): void {
  settings.CPU_SPEED_STICKS = settings.CPU_SPEED_STICK_FRIENDLY;
  settings.POINTS_TO_WIN = settings.NUM_GOAL_FRIENDLY;
}
