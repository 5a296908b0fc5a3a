/** The adjustable numbers that the page passes to the game. */
export interface TuningRecord {
  /** Goals that win a match, 20 at most. */
  points_to_win: number;
  /** How often each power-up appears, compared to the others. */
  large_bonus_occurrences: number;
  short_malus_occurrences: number;
  super_shots_occurrences: number;
  double_balls_occurrences: number;
  crazy_ball_occurrences: number;
  fullscreen: boolean;
  check_orientation: boolean;
}

export const PAGE_TUNING: TuningRecord = {
  points_to_win: 5,
  large_bonus_occurrences: 3,
  short_malus_occurrences: 3,
  super_shots_occurrences: 2,
  double_balls_occurrences: 2,
  crazy_ball_occurrences: 2,
  fullscreen: true,
  check_orientation: true,
};
