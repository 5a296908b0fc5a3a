import { vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { FRAME, type Frames, KEEPER, KICKER, SHOOT_FRAME } from './frames.ts';
import { type AreaInfo, PAGE_TUNING, type TuningRecord } from './tuning.ts';

const CANVAS_WIDTH = 1360;
const CANVAS_HEIGHT = 640;
const CANVAS_WIDTH_HALF = CANVAS_WIDTH / 2;
const CANVAS_HEIGHT_HALF = CANVAS_HEIGHT / 2;
const FPS = 60;
/** Physics steps per tick. Each simulates half a tick, so the physics run at 1.5 times normal speed. */
const PHYSICS_ACCURACY = 3;
const STEP_RATE = 2;

// The goal, in units of the physics world: the posts are 35 apart, the bar is 15 above the grass, and the goal line is
// 60 away from the penalty spot.
const POST = 0.44;
const NET_DEPTH = 8;

/** The numbers of the keeper's animations. */
const [IDLE, RIGHT, LEFT, CENTER_DOWN, CENTER_UP, LEFT_DOWN, RIGHT_DOWN] = [0, 1, 2, 3, 4, 5, 6] as const;
const moves: Frames[] = Object.values(KEEPER);
const KEEPER_AT = { x: CANVAS_WIDTH_HALF - 100, y: CANVAS_HEIGHT_HALF - 225 };

/** Ranges of the kick's impulse for the areas of the goal: upwards for the rows, and sideways for the columns. */
const ROWS = [
  [8, 11],
  [5, 8],
  [0, 5],
] as const;
const COLUMNS = [
  [-11, -7],
  [-7, -3.6],
  [-3.6, 3.6],
  [3.6, 7],
  [7, 11],
] as const;

/** A setting without a value until the page's tuning record provides one. */
const toCome: unknown = undefined;

/**
 * The game's constants, and the settings that each new game takes from the page's tuning record. Misspelt names must
 * stay, because scripts of the page use them.
 */
export const createSettings = () => ({
  CANVAS_WIDTH,
  CANVAS_HEIGHT,
  CANVAS_WIDTH_HALF,
  CANVAS_HEIGHT_HALF,
  EDGEBOARD_X: 10,
  EDGEBOARD_Y: 10,
  FPS,
  FPS_DESKTOP: 60,
  FPS_TIME: 1 / FPS,
  DISABLE_SOUND_MOBILE: false,
  PRIMARY_FONT: 'lilitaone',
  FONT_GAME: 'lilitaone',
  SECONDARY_FONT: 'lilitaone',
  TEXT_COLOR: '#fff3d6',
  TEXT_COLOR_STROKE: '#1a1d42',
  TEXT_EXCELLENT_COLOR: ['#fff', '#ffe14a', '#ff9d2e', '#ff5f7a', '#7fe3ff'],
  OUTLINE_WIDTH: 9,
  MS_EFFECT_ADD: 1500,
  MS_TIME_FADE_HELP_TEXT: 500,
  MS_ROLLING_SCORE: 750,
  LOCALSTORAGE_STRING: ['penalty_kick_best_score'],
  LOCAL_BEST_SCORE: 0,

  ...PAGE_CONSTANTS,
  STATE_INIT: 0,
  STATE_PLAY: 1,
  STATE_FINISH: 2,
  STATE_PAUSE: 3,

  // The camera is 50 units behind the penalty spot and looks slightly down.
  FOV: 15,
  NEAR: 1,
  FAR: 1000,
  CAMERA_POSITION: vec(-1.11, -50, -3.67),
  CAMERA_TURN: { x: 88.6, y: 0.03 },

  PHYSICS_ACCURACY,
  STEP_RATE,
  PHYSICS_STEP: 1 / (FPS * STEP_RATE),
  GROUND_Z: -9,
  POSITION_BALL: vec(0, 0, -8.36),
  BALL_RADIUS: 0.64,
  BALL_MASS: 0.5,
  BALL_LINEAR_DAMPING: 0.2,
  /** Only scripts of the page use this value. It is lower on phones. */
  BALL_VELOCITY_MULTIPLIER: 1,
  POLE_RIGHT_LEFT_SIZE: { radius_top: POST, radius_bottom: POST, height: 15, segments: 10 },
  POLE_UP_SIZE: { radius_top: POST, radius_bottom: POST, height: 35, segments: 10 },
  BACK_WALL_GOAL_POSITION: vec(0, 60 + NET_DEPTH, -1.5),
  BACK_WALL_GOAL_SIZE: { width: 17.5, depth: 0.1, height: 7.5 },
  LEFT_RIGHT_WALL_GOAL_SIZE: { width: 0.1, depth: NET_DEPTH, height: 7.5 },
  UP_WALL_GOAL_SIZE: { width: 17.5, depth: NET_DEPTH, height: 0.1 },
  // The ball touches this area only when it is completely behind the goal line.
  GOAL_LINE_POS: vec(0, 61.5, -1.5),
  SHOW_AREAS_GOAL: false,
  NUM_AREA_GOAL: { w: 5, h: 3 },
  AREA_GOAL_PROPERTIES: { width: 3.5, depth: 0.1, height: 2.5 },
  FIRST_AREA_GOAL_POS: vec(-14, 61.5, 3.5),
  BALL_OUT_Y: 72,

  // With this value, the ball's picture (175 pixels wide) is as large as a ball of `BALL_RADIUS` at each distance.
  BALL_SCALE_FACTOR: 0,
  /** The ball's shadow is invisible when the ball is higher than the goal's height divided by this factor. */
  SHADOWN_FACTOR: 1.11,
  ROLL_BALL_RATE: 1,
  MIN_BALL_VEL_ROTATION: 0.1,

  // With these values, the ball crosses the goal line about where the swipe ended.
  FORCE_RATE: 0.004,
  FORCE_MAX: 0.5,
  HIT_BALL_MIN_FORCE: 12,
  HIT_BALL_MAX_FORCE: 300,
  FORCE_MULTIPLIER_AXIS: { x: 0.063, z: 0.0525 },
  MIN_FORCE_Y: 42,
  MAX_FORCE_Y: 50,
  // Kicks into the upper corners have 100 chances out of 110. Without that risk, all good series would score the same.
  MAX_PERCENT_PROBABILITY: 110,
  CALCULATE_PROBABILITY: ROWS.flatMap(([zMin, zMax]) => COLUMNS.map(([xMin, xMax]) => ({ xMin, xMax, zMin, zMax }))),

  IDLE,
  RIGHT,
  LEFT,
  CENTER_DOWN,
  CENTER_UP,
  LEFT_DOWN,
  RIGHT_DOWN,
  // biome-ignore format: laid out like the areas of the goal
  AREA_GOALS_ANIM: [
    LEFT, LEFT, CENTER_UP, RIGHT, RIGHT,
    LEFT, LEFT, CENTER_UP, RIGHT, RIGHT,
    LEFT_DOWN, LEFT_DOWN, CENTER_DOWN, RIGHT_DOWN, RIGHT_DOWN,
  ] as number[],
  ANIM_GOAL_KEEPER_FAIL: [LEFT, RIGHT, LEFT_DOWN, RIGHT_DOWN] as number[],
  ANIM_GOAL_KEEPER_FAIL_ALT: [LEFT, RIGHT, LEFT_DOWN, RIGHT_DOWN] as number[],
  // Kicks with a sideways impulse beyond these values pass outside the posts.
  GOAL_KEEPER_TOLLERANCE_LEFT: -12,
  GOAL_KEEPER_TOLLERANCE_RIGHT: 12,
  GOAL_KEEPER_DEPTH_Y: 58,
  GOAL_SPRITE_SWAP_Y: 60,
  GOAL_SPRITE_SWAP_Z: 6,
  NUM_SPRITE_GOALKEEPER: moves.map(({ count }) => count),
  SPRITE_NAME_GOALKEEPER: moves.map(({ name }) => name),
  OFFSET_CONTAINER_GOALKEEPER: moves.map(({ part: [x, y] }) => ({ x: x - KEEPER_AT.x, y: y - KEEPER_AT.y })),
  NUM_SPRITE_PLAYER: KICKER.count,
  // In the pictures, the foot already reaches the ball two frames before the frame of the strike.
  SHOOT_FRAME: SHOOT_FRAME - 2,
  /** A frame changes when more than this many milliseconds have passed, which is at every second tick. */
  BUFFER_ANIM_PLAYER: FRAME * 900,

  TIME_RESET_AFTER_GOAL: 2000,
  TIME_RESET_AFTER_SAVE: 1700,
  TIME_RESET_AFTER_BALL_OUT: 1500,
  TIME_POLE_COLLISION_RESET: 800,

  MS_TIME_SWIPE_START: 3000,
  MS_TIME_SWIPE_END: 1500,
  START_HAND_SWIPE_POS: { x: 745, y: 550 },
  END_HAND_SWIPE_POS: [
    { x: 440, y: 195 },
    { x: 1010, y: 195 },
    { x: 950, y: 385 },
  ],

  // Ranges of the kick's forward impulse. The last range has no upper limit.
  FORCE_BALL_DISPLAY_SHOCK: [
    { min: 40, max: 44 },
    { min: 44, max: 47 },
    { min: 47, max: 49 },
    { min: 49, max: 50 },
  ],
  // How the picture shakes after a kick in each of these ranges: milliseconds per step, and pixels.
  INTENSITY_DISPLAY_SHOCK: [
    { time: 40, x: 4, y: 5 },
    { time: 45, x: 6, y: 7 },
    { time: 50, x: 8, y: 9 },
    { time: 55, x: 10, y: 11 },
  ],
  TEXT_SIZE: [110, 110, 115, 120, 130],

  AREAS_INFO: toCome as AreaInfo[],
  NUM_OF_PENALTY: toCome as number,
  MULTIPLIER_STEP: toCome as number,
  NUM_LEVEL_FOR_ADS: toCome as number,
  ENABLE_FULLSCREEN: toCome as boolean,
  ENABLE_CHECK_ORIENTATION: toCome as boolean,
});

export type Settings = ReturnType<typeof createSettings>;

/** Values that the page leaves out come from `PAGE_TUNING`. Without a number of penalties, a series would never end. */
export function readTuning(settings: Settings, given: Partial<TuningRecord>): void {
  const record = { ...PAGE_TUNING, ...given };
  settings.AREAS_INFO = record.area_goal;
  settings.NUM_OF_PENALTY = record.num_of_penalty;
  settings.MULTIPLIER_STEP = record.multiplier_step;
  settings.ENABLE_FULLSCREEN = record.fullscreen;
  settings.NUM_LEVEL_FOR_ADS = record.num_levels_for_ads;
}
