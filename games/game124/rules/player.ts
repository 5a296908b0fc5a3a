import type { Machine } from '../../../kits/canvas-studio/race/machine.ts';
import type { Steps } from '../../../kits/canvas-studio/race/upgrades.ts';

export interface CareerData {
  cash: number;
  /** Level and experience: a hundred points for each level. */
  levelNum: number;
  careerStage: number;
  careerRace: number;
  /** Place of the chosen car in the garage. */
  curCarId: number;
  racesWon: number;
  totalWinnings: number;
  /** Metres. */
  totalDistance: number;
  /** Cars bought so far; selling one doesn't lower it. */
  carsOwned: number;
}

export interface Looks {
  colour: number;
  rims: number;
  /** What lies under the car: its shadow, or one of the lights. */
  shadow: number;
}

export interface Car extends Machine, Looks, Steps {}

/** All that a player has reached. */
export interface Player {
  oUserCareerData: CareerData;
  aUserGarageData: Car[];
}

export const currentCar = ({ oUserCareerData, aUserGarageData }: Player): Car =>
  aUserGarageData[oUserCareerData.curCarId]!;
