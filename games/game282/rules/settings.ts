import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const FPS = 30;
/** Without a value until the page's record or a menu gives one. */
const toCome: unknown = undefined;

/** The game's constants, and the globals that the page's record and the choice of a match fill. */
export const createSettings = () => ({
  CANVAS_WIDTH: 1920,
  CANVAS_HEIGHT: 1080,
  EDGEBOARD_X: 256,
  EDGEBOARD_Y: 84,
  /** The table is a little wider than what lies between the margins. */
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
  /** In px a sub-step. */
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

/** What the page leaves out is as on the game's own page: without goals to win no match would end. */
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
