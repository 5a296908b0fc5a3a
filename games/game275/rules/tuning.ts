/** The adjustable numbers that the page hands to the game. */
export interface TuningRecord {
  ball_to_throw: number;
  /** How far, in px, the ball may be from the line of the perfect hit when the bat gets there, to be hit, and hit perfectly. */
  offset_hit: number;
  offset_perfect_hit: number;
  /** Steps a tick of the ball over the stadium; it lands after 40. */
  step_spd_stadium: number;
  /** Points of the near field, the far field and the stands. */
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
