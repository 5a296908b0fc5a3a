/** The adjustable numbers that the page passes to the game. */
export interface TuningRecord {
  ball_to_throw: number;
  /** Largest distance in pixels from the ball to the line of the perfect hit, for any hit and for a perfect one. */
  offset_hit: number;
  offset_perfect_hit: number;
  /** Steps per tick of the ball above the stadium. It lands after 40 steps. */
  step_spd_stadium: number;
  /** Points for hits to the near field, to the far field and into the stands. */
  score_area1: number;
  score_area2: number;
  score_area3: number;
  fullscreen: boolean;
  check_orientation: boolean;
}

export const PAGE_TUNING: TuningRecord = {
  ball_to_throw: 10,
  offset_hit: 120,
  offset_perfect_hit: 30,
  step_spd_stadium: 1,
  score_area1: 100,
  score_area2: 200,
  score_area3: 500,
  fullscreen: true,
  check_orientation: true,
};
