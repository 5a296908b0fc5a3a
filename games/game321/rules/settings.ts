import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const FPS = 30;

/** The game's constants, and the settings that come from the page's tuning record. */
export const createSettings = () => ({
  CANVAS_WIDTH: 1280,
  CANVAS_HEIGHT: 768,
  EDGEBOARD_X: 90,
  EDGEBOARD_Y: 105,
  FPS,
  FPS_TIME: 1000 / FPS,
  DISABLE_SOUND_MOBILE: false,
  PRIMARY_FONT: 'arialbold',
  ENABLE_FULLSCREEN: PAGE_TUNING.fullscreen,
  ENABLE_CHECK_ORIENTATION: PAGE_TUNING.check_orientation,

  ...PAGE_CONSTANTS,
  ON_CONTROLLER_END: 8,
  ON_CONTROLLER_REMOVE: 9,
  ON_CONTROLLER_ROLL: 10,

  MAX_NUM_AMMO: 2,
  SCOPE_ACCELERATION: PAGE_TUNING.scope_accelleration,
  SCOPE_FRICTION: PAGE_TUNING.scope_friction,
  MAX_SCOPE_SPEED: PAGE_TUNING.max_scope_speed,
  MAX_POINTS_EARN: PAGE_TUNING.max_points_earned_per_skeet,
  STANDARD_SPEED_FACTOR: PAGE_TUNING.standard_skeet_speed,
  MOBILE_SPEED_FACTOR: PAGE_TUNING.mobile_skeet_speed_factor,

  // Kinds of flight.
  SKEET_AWAY: 0,
  SKEET_LINEAR: 1,
  SKEET_PARABOLIC: 2,
  // Results of a flight.
  SKEET_GONE: 0,
  SKEET_DESTROYED: 1,
  // Kinds of stage: one target or two.
  SHOT_SINGLE: 0,
  SHOT_DOUBLE: 1,
  /** Start and end of a flight vary by up to this many pixels: in x for flights from above, otherwise in y. */
  TRAJECTOR_RANGE_X: 100,
  TRAJECTOR_RANGE_Y: 50,

  // States of the shooter.
  PLAYER_IDLE: 0,
  PLAYER_AIM: 1,
  PLAYER_RECHARGE: 2,
  PLAYER_SHOOT: 3,
});

export type Settings = ReturnType<typeof createSettings>;

/** Copies the values of the record. Settings that it doesn't contain stay as they are. */
export function readTuning(settings: Settings, record: Partial<TuningRecord>): void {
  settings.SCOPE_ACCELERATION = record.scope_accelleration ?? settings.SCOPE_ACCELERATION;
  settings.SCOPE_FRICTION = record.scope_friction ?? settings.SCOPE_FRICTION;
  settings.MAX_SCOPE_SPEED = record.max_scope_speed ?? settings.MAX_SCOPE_SPEED;
  settings.MAX_POINTS_EARN = record.max_points_earned_per_skeet ?? settings.MAX_POINTS_EARN;
  settings.STANDARD_SPEED_FACTOR = record.standard_skeet_speed ?? settings.STANDARD_SPEED_FACTOR;
  settings.MOBILE_SPEED_FACTOR = record.mobile_skeet_speed_factor ?? settings.MOBILE_SPEED_FACTOR;
}
