/** The chance that a kick into an area of the goal scores. A goal brings the same number of points. */
export interface AreaInfo {
  /** Number of the area, row by row from the upper left, with five areas per row. */
  id: number;
  /** Chances out of `MAX_PERCENT_PROBABILITY`. */
  probability: number;
}

/** The adjustable numbers that the page hands to the game. */
export interface TuningRecord {
  area_goal: AreaInfo[];
  num_of_penalty: number;
  multiplier_step: number;
  fullscreen: boolean;
  num_levels_for_ads: number;
}

// biome-ignore format: laid out like the areas of the goal
const CHANCES = [
  100, 80, 60, 80, 100,
   75, 60, 50, 60,  75,
   80, 65, 70, 65,  80,
];

export const PAGE_TUNING: TuningRecord = {
  area_goal: CHANCES.map((probability, id) => ({ id, probability })),
  num_of_penalty: 15,
  multiplier_step: 0.1,
  fullscreen: true,
  num_levels_for_ads: 2,
};
