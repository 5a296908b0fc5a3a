import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const CANVAS_WIDTH = 1120;
const CANVAS_HEIGHT = 1400;
const PLAYER_SPEED_STICKS = 10;
const MOST_POINTS_TO_WIN = 20;
/** Marks settings that have no value until the page's record provides it. */
const toCome: unknown = undefined;

/**
 * Speeds of the ball in pixels per sub-step, and of the computer's paddle in pixels per move. A paddle at full speed
 * makes two moves per tick.
 */
interface SpeedRow {
  start_speed: number;
  step: number;
  limit: number;
  cpu_speed: number;
}

/**
 * The game's constants, and the values that depend on the page's record and the player's choices. Misspelt names must
 * stay, because scripts of the page use them.
 */
export const createSettings = () => ({
  CANVAS_WIDTH,
  CANVAS_HEIGHT,
  EDGEBOARD_X: 170,
  EDGEBOARD_Y: 0,
  FPS: 30,
  PRIMARY_FONT: 'comfortaabold',
  DISABLE_SOUND_MOBILE: false,
  ENABLE_FULLSCREEN: toCome as boolean,
  ENABLE_CHECK_ORIENTATION: toCome as boolean,

  ...PAGE_CONSTANTS,
  STATE_LEVEL_SELECTION: 4,

  NUM_ROWS_PAGE_LEVEL: 1,
  NUM_COLS_PAGE_LEVEL: 3,
  NUM_LEVELS: 3,

  PHYSICS_ITERATIONS: 20,
  MS_AFTER_GOAL: 1500,
  POINTS_TO_WIN: toCome as number,
  PLAYER_1: 0,
  PLAYER_2: 1,
  BLUE_STICK: 0,
  RED_STICK: 1,
  GOALKEEPER: 0,
  VERTICAL_LINE_LEFT: 0,
  VERTICAL_LINE_RIGHT: 1,
  Y_OFFBOARD_MESSAGES_UP: -300,
  Y_OFFBOARD_MESSAGES_DOWN: CANVAS_HEIGHT + 300,
  Y_MESSAGES_ON_BOARD_UP: 262,
  Y_MESSAGES_ON_BOARD_DOWN: CANVAS_HEIGHT / 2 + 262,

  BALL_START_VELOCITY: 0.5,
  START_PROGRESSIVE_BALL_VELOCITY: 1.6,
  PROGRESSIVE_STEP_BALL_VELOCITY: 0.2,
  LIMIT_SPEED: 4.5,
  /** The end of a paddle sends the ball this many degrees away from straight ahead. */
  MAX_ANGLE_ROOT_COLLISION_BALL_EDGE: 30,
  SUPER_SHOT_POWER: 4,
  PLAYER_SPEED_STICKS,
  CPU_SPEED_STICKS: PLAYER_SPEED_STICKS,
  STICK_ACCELLERATION: 1.5,
  STICK_FRICTION: 0.75,
  MS_SPAWN_TIME_BALL_TRAJECTORY: 100,
  BALL_TRAJ_INSTANCE: 99,
  MS_TIME_FADE_BALL_TRAJ: 300,
  ARRAY_BALL_SPEED: [
    { start_speed: 0.6, step: 0.1, limit: 2, cpu_speed: 4 },
    { start_speed: 0.7, step: 0.1, limit: 2.8, cpu_speed: 7 },
    { start_speed: 0.8, step: 0.2, limit: 3.2, cpu_speed: 10 },
  ] as SpeedRow[],
  INDEX_DIFFICULT: 0,

  ADVANCED_MODE: false,
  LARGE_BONUS: 0,
  SHORT_MALUS: 1,
  SUPER_SHOT: 2,
  DOUBLE_BALLS: 3,
  CRAZY_BALL: 4,
  MIN_MS_SPAWN_POWER_UP: 10000,
  MAX_MS_SPAWN_POWER_UP: 15000,
  MS_STRONG_SHOT_POWER_UP: 6000,
  MS_CRAZY_BALL: 6000,
  /** A crazy ball swings by this many steps to each side. Each step is `STEP_UPDATE_CRAZY_BALL` degrees. */
  ANGLE_CRAZY_BALL: 20,
  STEP_UPDATE_CRAZY_BALL: 2,
  OCCURRENCES_LARGE_BONUS: toCome as number,
  OCCURRENCES_SHORT_MALUS: toCome as number,
  OCCURRENCES_SUPER_SHOTS: toCome as number,
  OCCURRENCES_DOUBLE_BALLS: toCome as number,
  OCCURRENCES_CRAZY_BALL: toCome as number,
});

export type Settings = ReturnType<typeof createSettings>;

/** Numbers that the page's record lacks get their usual values, because every match needs a number of goals. */
export function readTuning(settings: Settings, given: Partial<TuningRecord>): void {
  const record = { ...PAGE_TUNING, ...given };
  settings.POINTS_TO_WIN = Math.min(record.points_to_win, MOST_POINTS_TO_WIN);
  settings.OCCURRENCES_LARGE_BONUS = record.large_bonus_occurrences;
  settings.OCCURRENCES_SHORT_MALUS = record.short_malus_occurrences;
  settings.OCCURRENCES_SUPER_SHOTS = record.super_shots_occurrences;
  settings.OCCURRENCES_DOUBLE_BALLS = record.double_balls_occurrences;
  settings.OCCURRENCES_CRAZY_BALL = record.crazy_ball_occurrences;
}

/** Prepares a match against the computer. With each level (`row`), the balls and the computer get faster. */
export function chooseDifficulty(settings: Settings, row: number): void {
  chooseBallSpeed(settings, row);
  settings.CPU_SPEED_STICKS = settings.ARRAY_BALL_SPEED[row]!.cpu_speed;
}

/** Prepares a match between two players. */
export const chooseTwoPlayers = (settings: Settings): void => chooseBallSpeed(settings, 1);

function chooseBallSpeed(settings: Settings, row: number): void {
  const { start_speed, step, limit } = settings.ARRAY_BALL_SPEED[row]!;
  settings.START_PROGRESSIVE_BALL_VELOCITY = start_speed;
  settings.PROGRESSIVE_STEP_BALL_VELOCITY = step;
  settings.LIMIT_SPEED = limit;
  settings.INDEX_DIFFICULT = row;
}
