/** The adjustable numbers that the page passes to the game. */
export interface TuningRecord {
  player_lives: number;
  ball_points: number;
  star_bonus_points: number;
  /** Factors for the points: of a basket without a touch of the hoop, and of everything while the bonus is on. */
  bonus_no_collision: number;
  bonus_multiplier: number;
  random_ball_start_limit: number;
  random_bonus_occurrency: number;
  board_horizontal_movement_limit: number;
  board_vertical_movement_limit: number;
  fullscreen: boolean;
  check_orientation: boolean;
}

export const PAGE_TUNING: TuningRecord = {
  player_lives: 3,
  ball_points: 1,
  star_bonus_points: 5,
  bonus_no_collision: 2,
  bonus_multiplier: 2,
  // The game gets harder at the start of a turn if the score has reached these limits.
  random_ball_start_limit: 5,
  board_horizontal_movement_limit: 10,
  board_vertical_movement_limit: 24,
  // A star appears if a random whole number from 0 to 99 is at most this.
  random_bonus_occurrency: 30,
  fullscreen: true,
  check_orientation: true,
};
