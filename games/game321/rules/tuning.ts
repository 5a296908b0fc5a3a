/** The adjustable numbers that the page hands to the game. */
export interface TuningRecord {
  /** Of the scope: what each held direction adds to its speed in a tick, what is left of it, and the most of it, in px. */
  scope_accelleration: number;
  scope_friction: number;
  max_scope_speed: number;
  /** For a hit in the middle of a target. */
  max_points_earned_per_skeet: number;
  /** Flights are this many times as quick; on phones the second factor comes on top. */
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
  // So a beginner shatters about 10 of 25 targets, and a practised hand 15, by keys and by thumbs, which are slower.
  standard_skeet_speed: 1,
  mobile_skeet_speed_factor: 0.9,
  fullscreen: true,
  check_orientation: true,
};
