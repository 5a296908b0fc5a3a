/** The player's progress in the career. */
export interface CareerRecord {
  cash: number;
  /** Level and experience in one number: 250 is level 2, halfway to level 3. */
  levelNum: number;
  careerStage: number;
  careerRace: number;
  /** Index of the chosen vehicle in the garage. */
  curCarId: number;
  racesWon: number;
  totalWinnings: number;
  /** In metres. */
  totalDistance: number;
  /** Number of vehicles that the player has ever owned, including sold ones. */
  carsOwned: number;
}

/** Number of races in a stage of the career. */
export const racesInStage = (stage: number): number => (stage <= 3 ? 3 : stage <= 7 ? 5 : 7);

/**
 * Whether a stored place in the career is valid. The race number may be too high for its stage: then the next stage
 * begins after a win.
 */
export const isCareerPlace = (stage: number, race: number): boolean =>
  stage >= 1 && race >= 1 && race <= racesInStage(Infinity);

/** Extra money for a lead of this many hundredths of a second. A slower player gets none. */
export function timeBonus(reward: number, lead: number): number {
  if (lead < 0) return 0;
  const part = lead < 25 ? 10 : lead < 50 ? 7 : lead < 100 ? 5 : lead < 200 ? 3 : 2;
  return Math.round(reward / part);
}

/** Level of a `levelNum`, which has 100 points per level. */
export const levelOf = (levelNum: number): number => Math.floor(levelNum / 100);
export const towardsNextLevel = (levelNum: number): number => (levelNum % 100) / 100;

/** Returns the new `levelNum` after the player has won this money. A higher level needs more money. */
export const withExperience = (levelNum: number, totalReward: number): number =>
  Math.round(levelNum + totalReward / 12 / levelOf(levelNum));

/** Adds the money from a race. Returns whether the player has reached a new level. */
export function earn(career: CareerRecord, totalReward: number): boolean {
  const level = levelOf(career.levelNum);
  career.cash += totalReward;
  career.totalWinnings += totalReward;
  career.levelNum = withExperience(career.levelNum, totalReward);
  return levelOf(career.levelNum) > level;
}
