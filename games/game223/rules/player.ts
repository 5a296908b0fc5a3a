import type { CareerRecord } from '../../../kits/canvas-studio/race/career.ts';
import type { Owner, Vehicle } from '../../../kits/canvas-studio/race/garage.ts';

/**
 * `careerStage` and `careerRace` count the races that the player has won on the map. Each pin has its own stage and
 * race.
 */
export interface CareerData extends CareerRecord {
  /** Not used any more, but stored records contain it. */
  fuel: number;
  fuelResetTime: number;
}

export interface Truck extends Vehicle {
  aColoursOwned: number[];
  aRimsOwned: number[];
  /** The flags that the truck owns. The name must stay, because scripts of hosts' pages use it. */
  aNeonOwned: number[];
}

/** Everything that the player has reached, except for the map. */
export interface Player extends Owner<Truck> {
  oUserCareerData: CareerData;
}

/** Whether the player hasn't won a race yet. */
export const isBeginner = ({ careerStage, careerRace }: CareerData): boolean => careerStage === 1 && careerRace === 1;
