/** The adjustable numbers that the page passes to the game. */
export interface TuningRecord {
  /** The scope's acceleration, the share of its speed that friction leaves, and its top speed: per tick, in pixels. */
  scope_accelleration: number;
  scope_friction: number;
  max_scope_speed: number;
  /** Points for a hit in the centre of a target. */
  max_points_earned_per_skeet: number;
  /** Speed factors for all targets. The second one is applied in addition on phones. */
  standard_skeet_speed: number;
  mobile_skeet_speed_factor: number;
  fullscreen: boolean;
  check_orientation: boolean;
}

export const PAGE_TUNING: TuningRecord = {
  scope_accelleration: 1.5,
  scope_friction: 0.9,
  max_scope_speed: 15,
  max_points_earned_per_skeet: 100,
  // With these values, a beginner hits about 10 of 25 targets, and a practised player 15, with keys or on a phone.
  standard_skeet_speed: 1,
  mobile_skeet_speed_factor: 0.9,
  fullscreen: true,
  check_orientation: true,
};
