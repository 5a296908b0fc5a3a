import { earn, levelOf, timeBonus } from '../../../kits/canvas-studio/race/career.ts';
import { currentVehicle, type Owner } from '../../../kits/canvas-studio/race/garage.ts';
import { isLost, type RaceProgress } from '../../../kits/canvas-studio/race/race-progress.ts';
import { getCutomBonus } from './garage.ts';
import { getMaxRaces, type RaceType } from './opponents.ts';

/** The prize for a race, and the values from which it is calculated. */
interface Prize {
  reward: number;
  background: number;
  /** Multiplier for the launch, from 1 to 1.5. */
  startMultiplier: number;
  gearShiftMultiplierTotal: number;
  gearsShifted: number;
  /** Multiplier for the gear changes, from 1 to 1.8. */
  gearShiftMultiplier: number;
  timeBonus: number;
  customBonus: number;
  levelBonus: number;
  totalReward: number;
  newLevel: boolean;
}

export type DragProgress = RaceProgress & Prize;
type Times = Pick<RaceProgress, 'userFinishTime' | 'enemyFinishTime' | 'raceLength'>;

export const newPrize = ({ reward, background }: Pick<Prize, 'reward' | 'background'>): Prize => ({
  reward,
  background,
  startMultiplier: 1,
  gearShiftMultiplierTotal: 0,
  gearsShifted: 0,
  gearShiftMultiplier: 1,
  timeBonus: 0,
  customBonus: 0,
  levelBonus: 0,
  totalReward: 0,
  newLevel: false,
});

/** Converts the accuracy of a launch to its multiplier. */
export const startMultiplier = (accuracy: number): number =>
  Math.max(1, Math.round(10 * (1.5 - (accuracy - 0.1)) + 1e-9) / 10);

export const gearShiftMultiplier = ({ gearsShifted, gearShiftMultiplierTotal }: Prize): number =>
  gearsShifted === 0 ? 1 : Math.max(1, Math.round((gearShiftMultiplierTotal / gearsShifted) * 9) / 10);

/** Pays for a race, and moves the career on after a win. */
export function settleRace(player: Owner, type: RaceType, race: Times & Prize): void {
  const career = player.oUserCareerData;
  race.timeBonus = timeBonus(race.reward, race.enemyFinishTime - race.userFinishTime);
  if (isLost(race)) {
    race.reward = Math.round(race.reward / 4);
  } else {
    if (type === 'career') career.careerRace += 1;
    if (career.careerRace > getMaxRaces(career)) {
      career.careerStage += 1;
      career.careerRace = 1;
    }
    career.racesWon += 1;
  }
  career.totalDistance += 1000 * race.raceLength;
  race.customBonus = getCutomBonus(currentVehicle(player));
  race.levelBonus = 50 * levelOf(career.levelNum);
  const earned = race.reward + race.timeBonus + race.customBonus + race.levelBonus;
  race.totalReward = Math.round(earned * race.startMultiplier * race.gearShiftMultiplier);
  race.newLevel = earn(career, race.totalReward);
}
