import type { TuningRecord } from './tuning.ts';

const CANVAS_WIDTH = 768;
const CANVAS_HEIGHT = 1400;
const BALL_SIZE = 100;
const BOARD_SIDES_SIZE = 10;
/** Marks settings that have no value until the page's record provides it. */
const toCome: unknown = undefined;

/** The game's constants, and the values that each new game reads from the page's tuning record. */
export const createSettings = () => ({
  CANVAS_WIDTH,
  CANVAS_HEIGHT,
  CANVAS_WIDTH_HALF: CANVAS_WIDTH / 2,
  CANVAS_HEIGHT_HALF: CANVAS_HEIGHT / 2,
  EDGEBOARD_X: 0,
  EDGEBOARD_Y: 200,
  FPS: 30,
  DISABLE_SOUND_MOBILE: false,
  PRIMARY_FONT: 'comfortaa',
  PRIMARY_FONT_COLOUR: '#ee590b',

  STATE_LOADING: 0,
  STATE_MENU: 1,
  STATE_HELP: 2,
  STATE_GAME: 3,
  ON_MOUSE_DOWN: 0,
  ON_MOUSE_UP: 1,
  ON_MOUSE_OVER: 2,
  ON_MOUSE_OUT: 3,

  EDGE_LEFT: 0,
  EDGE_RIGHT: 1,

  BALL_SIZE,
  BALL_RADIUS_TOLERANCE_FACTOR: 1.05,
  /** The distance at which the ball is drawn smallest, and the share of its size that it loses up to there. */
  BALL_SCALE_MAX_LIMIT: 7,
  BALL_SCALE_VARIABLE_MIN: 0.2,

  SWIPE_LIMIT_MIN: 100,
  FORCE_X_LIMIT_MAX: 0.95,
  FORCE_X_LIMIT_MIN: -0.95,
  LAUNCH_POWER_LIMIT_MIN: 37,
  PHYSICS_ITERATIONS: 2,
  /** Only the sign of this number counts: each sub-step adds 1 px to the falling speed. */
  GRAVITY_Y: 0.4,
  BOTTOM_LIMIT: 1100,
  BALL_LIMIT_FADEOUT: CANVAS_HEIGHT / 2 + BALL_SIZE,

  BOARD_SIDES_SIZE,
  BOARD_SIDES_RADIUS: BOARD_SIDES_SIZE * 0.5,
  BOARD_HOOP_Y_OFFSET: 140,
  BALL_FORCE_MINIMUM_LIMIT: 8,
  DAMPING_VARIABLE: 0.9,
  BOARD_MOVEMENT_HORIZONTAL: 150,
  BOARD_MOVEMENT_VERTICAL: 100,
  BOARD_MOVEMENT_DURATION: 3000,

  PARTICLE_COLOR: ['#e91300', '#f12c00', '#ff4e02', '#ff6c07', '#f82000', '#af0302'],
  NO_BONUS: 1,
  PLAYER_LIFE_SIZE: 55,

  PLAYER_LIVES: toCome as number,
  BALL_POINTS: toCome as number,
  STAR_BONUS_POINTS: toCome as number,
  BONUS_NO_COLLISIONS: toCome as number,
  BONUS_MULTIPLIER: toCome as number,
  RANDOM_BALL_START_LIMIT: toCome as number,
  RANDOM_BONUS_OCCURRENCY: toCome as number,
  BOARD_HORIZONTAL_MOVEMENT_LIMIT: toCome as number,
  BOARD_VERTICAL_MOVEMENT_LIMIT: toCome as number,
  ENABLE_FULLSCREEN: toCome as boolean,
  ENABLE_CHECK_ORIENTATION: toCome as boolean,
});

export type Settings = ReturnType<typeof createSettings>;

/** Copies the record's numbers for the rules, unchanged. Called at the start of every game. */
export function readTuning(settings: Settings, record: TuningRecord): void {
  settings.PLAYER_LIVES = record.player_lives;
  settings.BALL_POINTS = record.ball_points;
  settings.STAR_BONUS_POINTS = record.star_bonus_points;
  settings.BONUS_NO_COLLISIONS = record.bonus_no_collision;
  settings.BONUS_MULTIPLIER = record.bonus_multiplier;
  settings.RANDOM_BALL_START_LIMIT = record.random_ball_start_limit;
  settings.RANDOM_BONUS_OCCURRENCY = record.random_bonus_occurrency;
  settings.BOARD_HORIZONTAL_MOVEMENT_LIMIT = record.board_horizontal_movement_limit;
  settings.BOARD_VERTICAL_MOVEMENT_LIMIT = record.board_vertical_movement_limit;
}
