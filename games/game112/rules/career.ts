import { aStatData, aUpgradeCosts, MOST_STEPS } from './cars.ts';
import { prize, totalLevels } from './levels.ts';
import type { Garage } from './record.ts';

const CARS = 6;
/** Number of levels that the player must win for the next car. */
const WINS_PER_CAR = 2;

const isWon = (places: readonly number[]) => places.includes(1);
const hasPodium = (places: readonly number[]) => places.some((place) => place >= 1 && place <= 3);

/** Number of levels that the player has won with any car. */
export const getLevelsFinishedFirst = ({ aLevelResultData }: Garage) => aLevelResultData.filter(isWon).length;

export const isCarOpen = (garage: Garage, car: number) => getLevelsFinishedFirst(garage) >= WINS_PER_CAR * car;
export const isLevelOpen = ({ aLevelResultData }: Garage, level: number) =>
  level === 0 || hasPodium(aLevelResultData[level - 1]!);

/** The best car and the last level that the player can choose. */
export const getDefaultUserCar = (garage: Garage) =>
  Math.min(CARS - 1, Math.floor(getLevelsFinishedFirst(garage) / WINS_PER_CAR));
export const getDefaultLevel = ({ aLevelResultData }: Garage) =>
  Math.min(totalLevels - 1, aLevelResultData.map(hasPodium).lastIndexOf(true) + 1);

/** Price of the next step of an upgrade, or null after the last step. */
export function nextCost({ aUserCarData }: Garage, car: number, stat: number): number | null {
  const steps = aUserCarData[car]![stat]!;
  return steps < MOST_STEPS ? aUpgradeCosts[car]![steps]! : null;
}

export const canBuy = (garage: Garage, car: number, stat: number) => {
  const cost = nextCost(garage, car, stat);
  return cost !== null && garage.curCash >= cost;
};

export function buyUpgrade(garage: Garage, car: number, stat: number): boolean {
  if (!(stat in aStatData) || !canBuy(garage, car, stat)) return false;
  garage.curCash -= nextCost(garage, car, stat)!;
  garage.aUserCarData[car]![stat]!++;
  garage.save();
  garage.getUserCarData();
  return true;
}

interface Outcome {
  curWinnings: number;
  /** Whether the player has won the next car with this race. */
  wonBonusCar: boolean;
}

/** Pays the prize for a place (0 is the first), and stores the place if it is this car's best on the level. */
export function settleRace(garage: Garage, level: number, car: number, place: number): Outcome {
  const curWinnings = prize(level, place);
  const places = garage.aLevelResultData[level]!;
  const wins = getLevelsFinishedFirst(garage);
  const isNewWin = place === 0 && !isWon(places);
  garage.curCash += curWinnings;
  if (!places[car] || place + 1 < places[car]) places[car] = place + 1;
  garage.save();
  return { curWinnings, wonBonusCar: isNewWin && wins % WINS_PER_CAR === 1 && wins < WINS_PER_CAR * (CARS - 1) };
}
