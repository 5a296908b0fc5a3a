import type { CareerRecord } from '../../../kits/canvas-studio/race/career.ts';
import type { Machine } from '../../../kits/canvas-studio/race/machine.ts';
import type { Steps } from '../../../kits/canvas-studio/race/upgrades.ts';

/** Stage and race count the races won on the map; the pins there have stages and races of their own. */
export interface CareerData extends CareerRecord {
  /** Kept for old records. */
  fuel: number;
  fuelResetTime: number;
}

export interface Looks {
  colour: number;
  rims: number;
  /** The flag; 0 is none. */
  shadow: number;
}
export type LookTab = keyof Looks;

export interface Truck extends Machine, Looks, Steps {
  aColoursOwned: number[];
  aRimsOwned: number[];
  aNeonOwned: number[];
}

/** All that a player has reached, but for the map. */
export interface Player {
  oUserCareerData: CareerData;
  aUserGarageData: Truck[];
}

export const currentTruck = ({ oUserCareerData, aUserGarageData }: Player): Truck =>
  aUserGarageData[oUserCareerData.curCarId]!;

/** Nothing has been won yet. */
export const isBeginner = ({ careerStage, careerRace }: CareerData): boolean => careerStage === 1 && careerRace === 1;
