import type { CareerRecord } from '../../../kits/canvas-studio/race/career.ts';
import type { Machine } from '../../../kits/canvas-studio/race/machine.ts';
import type { Steps } from '../../../kits/canvas-studio/race/upgrades.ts';

export type CareerData = CareerRecord;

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
