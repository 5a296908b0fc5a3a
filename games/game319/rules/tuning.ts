/** The adjustable numbers that the page passes to the game. Each list has one entry per match. */
export interface TuningRecord {
  /** Saves needed to win the match. */
  ball_to_saved: number[];
  /** Shots in the match. */
  max_launch: number[];
  /** Force of a shot: the most to either side, the range upwards, and the force towards the goal. */
  ball_force_left_right: number[];
  ball_force_up: { min: number; max: number }[];
  ball_force_velocity: number[];
  score_ball_saved: number;
  /** Extra points for a save that catches the ball. */
  score_perfect_ball_saved: number;
  score_goal_opponent: number;
  /** The gloves catch a ball that is less than this far from their centre, and only block others. */
  perfect_ball_saved_point: { x: number; z: number };
  /** Number of finished matches per advert. */
  num_levels_for_ads: number;
  fullscreen: boolean;
  check_orientation: boolean;
}

export const PAGE_TUNING: TuningRecord = {
  ball_to_saved: [3, 3, 3, 3, 3, 4, 3, 4, 3, 5],
  max_launch: [5, 5, 6, 5, 5, 6, 6, 6, 5, 6],
  ball_force_left_right: [5, 6, 7, 8, 9, 10, 7, 12, 10, 12],
  ball_force_up: [
    { min: 6, max: 9 },
    { min: 5, max: 9 },
    { min: 3, max: 9 },
    { min: 1, max: 8 },
    { min: 2, max: 8 },
    { min: 4, max: 8 },
    { min: 3, max: 9 },
    { min: 1, max: 10 },
    { min: 5, max: 8 },
    { min: 5, max: 10.5 },
  ],
  ball_force_velocity: [30, 40, 50, 60, 65, 60, 70, 64, 68, 65],
  score_ball_saved: 5,
  score_perfect_ball_saved: 10,
  score_goal_opponent: -5,
  perfect_ball_saved_point: { x: 0.7, z: 0.6 },
  num_levels_for_ads: 1,
  fullscreen: true,
  check_orientation: false,
};
