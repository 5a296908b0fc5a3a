import { vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const CANVAS_WIDTH = 1280;
const CANVAS_HEIGHT = 768;
const FPS = 30;
const STEP_RATE = 1.5;
/** A setting without a value until the page's tuning record provides one. */
const toCome: unknown = undefined;

/** The game's constants, and settings that come from the page's tuning record. `CScenario` explains the coordinates. */
export const createSettings = () => ({
  CANVAS_WIDTH,
  CANVAS_HEIGHT,
  CANVAS_WIDTH_HALF: CANVAS_WIDTH / 2,
  CANVAS_HEIGHT_HALF: CANVAS_HEIGHT / 2,
  EDGEBOARD_X: 90,
  EDGEBOARD_Y: 95,
  DISABLE_SOUND_MOBILE: false,
  ENABLE_FULLSCREEN: toCome as boolean,
  ENABLE_CHECK_ORIENTATION: toCome as boolean,

  // Fonts of buttons and short texts, and of the words that fall across the screen.
  FONT_GAME: 'title-caps, Arial',
  PRIMARY_FONT: 'title-caps, Arial',
  SECONDARY_FONT: 'title-caps',
  TEXT_COLOR: '#ffffff',
  TEXT_EXCELLENT_COLOR: ['#fff', '#5d96fe'],
  TEXT_SIZE: [80, 100, 130],

  FPS,
  FPS_DESKTOP: 60,
  FPS_TIME: 1 / FPS,
  ROLL_BALL_RATE: 60 / FPS,
  /** Physics steps per tick, and the seconds that each simulates. The physics run at twice normal speed. */
  PHYSICS_ACCURACY: 3,
  PHYSICS_STEP: 1 / (FPS * STEP_RATE),
  STEP_RATE,

  ...PAGE_CONSTANTS,
  ON_TWEEN_ENDED: 6,
  ON_BUT_NO_DOWN: 7,
  ON_BUT_YES_DOWN: 8,
  STATE_INIT: 0,
  STATE_PLAY: 1,
  STATE_FINISH: 2,
  STATE_PAUSE: 3,

  NUM_ROWS_PAGE_LEVEL: 2,
  NUM_COLS_PAGE_LEVEL: 5,

  /** Seconds from a goal or a save until the shot is counted. */
  TIME_RESET_AFTER_GOAL: 1,
  TIME_RESET_AFTER_KEEPER_SAVED: 2,
  TIME_RESET_AFTER_PERFECT_KEEPER_SAVED: 3,
  /** Milliseconds that the gloves hold a caught ball. */
  TIME_BALL_IN_HAND: 1000,

  FOV: 45,
  NEAR: 10,
  FAR: 2000,

  BALL_MASS: 0.5,
  BALL_RADIUS: 1,
  BALL_LINEAR_DAMPING: 0.2,
  BALL_VELOCITY_MULTIPLIER: 1,
  POSITION_BALL: vec(0, 125, -9),
  FIELD_Z: -10,
  GOAL_POSITION: vec(0, 33, -2.7),
  POLE_RIGHT_LEFT_SIZE: { radius: 0.5, height: 15 },
  POLE_UP_SIZE: { radius: 0.5, height: 35 },
  // The sizes of these boxes are half their width, depth and height.
  BACK_WALL_GOAL_POSITION: vec(0, 8, -2.7),
  BACK_WALL_GOAL_SIZE: vec(17.5, 0.1, 7.5),
  LEFT_RIGHT_WALL_GOAL_SIZE: vec(0.1, 25, 7.5),
  UP_WALL_GOAL_SIZE: vec(17.5, 25, 0.1),
  GOAL_LINE_POS: vec(0, 31, -2.7),
  HAND_KEEPER_SIZE: vec(1.8, 0.5, 1.5),
  HAND_KEEPER_POSITION: vec(0, 36, 0),
  LIMIT_HAND_RANGE_POS: { x: 16.8, zMin: -8.5, zMax: 3.1 },
  /** On phones, the gloves are this many page pixels beside the finger, which would otherwise hide them. */
  MOBILE_OFFSET_GLOVES_X: -100,
  HAND_KEEPER_ANGLE_RATE: 0.15,
  /** A ball that spins more slowly than this doesn't change its frame. */
  MIN_BALL_VEL_ROTATION: 0.1,
  /** How the picture shakes when the ball hits the net, from a soft hit to a hard one. */
  INTENSITY_DISPLAY_SHOCK: [
    { x: 30, y: 20, time: 75 },
    { x: 50, y: 25, time: 75 },
    { x: 70, y: 30, time: 75 },
    { x: 90, y: 40, time: 75 },
  ],

  BALL_TO_SAVED: toCome as number[],
  MATCH_LAUNCH: toCome as number[],
  BALL_FORCE_X: toCome as number[],
  BALL_FORCE_Y: toCome as number[],
  BALL_FORCE_Z: toCome as { min: number; max: number }[],
  SCORE_BALL_SAVED: toCome as number,
  SCORE_PERFECT_BALL_SAVED: toCome as number,
  SCORE_GOAL_OPPONENT: toCome as number,
  BALL_SAVED_POINT: toCome as { x: number; z: number },
  NUM_LEVEL_FOR_ADS: toCome as number,
});

export type Settings = ReturnType<typeof createSettings>;

/** Sets the number of ticks per second. The speed of the game stays the same. */
export function useTickRate(settings: Settings, rate: number): void {
  settings.FPS = rate;
  settings.FPS_TIME = 1 / rate;
  settings.ROLL_BALL_RATE = 60 / rate;
  settings.PHYSICS_STEP = 1 / (rate * settings.STEP_RATE);
}

/** Copies the values of the record. Missing values come from `PAGE_TUNING`. */
export function readTuning(settings: Settings, record: Partial<TuningRecord>): void {
  const tuning = { ...PAGE_TUNING, ...record };
  settings.BALL_TO_SAVED = [...tuning.ball_to_saved];
  settings.MATCH_LAUNCH = [...tuning.max_launch];
  settings.BALL_FORCE_X = [...tuning.ball_force_left_right];
  settings.BALL_FORCE_Y = [...tuning.ball_force_velocity];
  settings.BALL_FORCE_Z = tuning.ball_force_up.map((bounds) => ({ ...bounds }));
  settings.SCORE_BALL_SAVED = tuning.score_ball_saved;
  settings.SCORE_PERFECT_BALL_SAVED = tuning.score_perfect_ball_saved;
  settings.SCORE_GOAL_OPPONENT = tuning.score_goal_opponent;
  settings.BALL_SAVED_POINT = { ...tuning.perfect_ball_saved_point };
  settings.NUM_LEVEL_FOR_ADS = tuning.num_levels_for_ads;
}

/** Makes shots slower on phones, because a finger moves the gloves more slowly than a mouse. */
export function velocityBall(settings: Settings): void {
  const { BALL_VELOCITY_MULTIPLIER: share } = settings;
  settings.BALL_FORCE_X = settings.BALL_FORCE_X.map((force) => force * share);
  settings.BALL_FORCE_Y = settings.BALL_FORCE_Y.map((force) => force * share);
  settings.BALL_FORCE_Z = settings.BALL_FORCE_Z.map(({ min, max }) => ({
    min: min / (share + 0.1),
    max: max * (share + 0.1),
  }));
}
