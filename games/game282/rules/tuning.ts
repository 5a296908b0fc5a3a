/** A match of the tournament. */
export interface Level {
  /** Goals that win the match. */
  points_to_win: number;
  /** The speed of the computer's rods: the greatest distance of one move, in pixels. Players have a speed of 10. */
  cpu_speed_sticks: number;
}

/** The adjustable numbers that the page passes to the game. */
export interface TuningRecord {
  levels: Level[];
  /** The same numbers for friendly matches, which two players can play, too. */
  num_goal_friendly: number;
  cpu_speed_stick_friendly: number;
  /** Rows and columns of buttons on a page of the level menu. */
  num_rows_page_level: number;
  num_cols_page_level: number;
  fullscreen: boolean;
  check_orientation: boolean;
}

const GOALS = [3, 3, 3, 3, 4, 4, 4, 5, 5, 5, 5, 6, 6, 6, 7];
const SPEEDS = [4, 4.5, 5, 5.5, 6, 6.5, 7, 7.5, 8, 8.5, 9, 9.5, 10, 11, 12];

export const PAGE_TUNING: TuningRecord = {
  levels: GOALS.map((points_to_win, i) => ({ points_to_win, cpu_speed_sticks: SPEEDS[i]! })),
  num_goal_friendly: 5,
  cpu_speed_stick_friendly: 10,
  num_rows_page_level: 3,
  num_cols_page_level: 5,
  fullscreen: true,
  check_orientation: true,
};
