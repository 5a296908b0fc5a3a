import type { CareerRecord } from '../../../kits/canvas-studio/race/career.ts';
import type { Owner, Vehicle } from '../../../kits/canvas-studio/race/garage.ts';

/** Stage and race count the races won on the map; the pins there have stages and races of their own. */
export interface CareerData extends CareerRecord {
  /** Kept for old records. */
  fuel: number;
  fuelResetTime: number;
}

export interface Truck extends Vehicle {
  aColoursOwned: number[];
  aRimsOwned: number[];
  aNeonOwned: number[];
}

/** All that a player has reached, but for the map. */
export interface Player extends Owner<Truck> {
  oUserCareerData: CareerData;
}

/** Nothing has been won yet. */
export const isBeginner = ({ careerStage, careerRace }: CareerData): boolean => careerStage === 1 && careerRace === 1;
