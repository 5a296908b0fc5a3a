/** How far a player has come, as both games keep it. */
export interface CareerRecord {
  cash: number;
  /** Level and experience: a hundred points for each level. */
  levelNum: number;
  careerStage: number;
  careerRace: number;
  /** Place of the chosen vehicle in the garage. */
  curCarId: number;
  racesWon: number;
  totalWinnings: number;
  /** Metres. */
  totalDistance: number;
  /** Vehicles received so far; selling one doesn't lower it. */
  carsOwned: number;
}

/** How many races a stage of the career has. */
export const racesInStage = (stage: number): number => (stage <= 3 ? 3 : stage <= 7 ? 5 : 7);

/** Whether a record can mean it. A race too many for its stage leads to the next one when it is won. */
export const isCareerPlace = (stage: number, race: number): boolean =>
  stage >= 1 && race >= 1 && race <= racesInStage(Infinity);

/** Extra money for a lead of this many hundredths of a second; none for who was slower. */
export function timeBonus(reward: number, lead: number): number {
  if (lead < 0) return 0;
  const part = lead < 25 ? 10 : lead < 50 ? 7 : lead < 100 ? 5 : lead < 200 ? 3 : 2;
  return Math.round(reward / part);
}

/** `levelNum` counts a hundred points for each level. */
export const levelOf = (levelNum: number): number => Math.floor(levelNum / 100);
export const towardsNextLevel = (levelNum: number): number => (levelNum % 100) / 100;

/** What money won makes of `levelNum`: each level takes longer than the last. */
export const withExperience = (levelNum: number, totalReward: number): number =>
  Math.round(levelNum + totalReward / 12 / levelOf(levelNum));

/** Pays for a race; tells whether that brought a new level. */
export function earn(career: CareerRecord, totalReward: number): boolean {
  const level = levelOf(career.levelNum);
  career.cash += totalReward;
  career.totalWinnings += totalReward;
  career.levelNum = withExperience(career.levelNum, totalReward);
  return levelOf(career.levelNum) > level;
}
