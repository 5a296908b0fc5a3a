import { type CareerRecord, isCareerPlace } from '../../../kits/canvas-studio/race/career.ts';
import type { Owner, Vehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { MOST_STEPS } from '../../../kits/canvas-studio/race/upgrades.ts';
import { type RecordLayout, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { aCarBaseData, LAST_MODEL } from './catalogue.ts';
import { LOOKS, refreshStats } from './garage.ts';

/** Fields before the cars; the third one holds stage and race as one number. */
const FIRST = ['250', '100', '11', '0', '0', '0', '0', '1'];
/** What a car's digits say, two for each. */
const CAR_FIELDS = [
  ['body', LAST_MODEL],
  ['colour', LOOKS.colour - 1],
  ['rims', LOOKS.rims - 1],
  ['shadow', LOOKS.shadow - 1],
  ['engineUpgrade', MOST_STEPS],
  ['accUpgrade', MOST_STEPS],
  ['wheelsUpgrade', MOST_STEPS],
  ['weightUpgrade', MOST_STEPS],
  ['nitroUpgrade', MOST_STEPS],
] as const satisfies [keyof Vehicle, number][];
const FIRST_CAR = '00'.repeat(CAR_FIELDS.length);

/** No look or step beyond the last one there is. */
const numbersOf = (entry: string) =>
  CAR_FIELDS.map(([, last], i) => Math.min(last, Number(entry.slice(2 * i, 2 * i + 2))));

const isCar = (entry: string) => /^\d{18}$/.test(entry) && Number(entry.slice(0, 2)) <= LAST_MODEL;

function isPosition(text: string): boolean {
  const position = wholeNumber(text, 0);
  return isCareerPlace(Math.floor(position / 10), position % 10);
}

/** Keeps every sound field and car; what is damaged becomes what it was at first. */
function read(pieces: string[]): string[] {
  const cars = pieces.slice(FIRST.length).filter(isCar);
  if (cars.length === 0) cars.push(FIRST_CAR);
  const least = [0, 100, 0, 0, 0, 0, 0, 1];
  const fields = FIRST.map((first, i) => {
    if (i === 2) return isPosition(pieces[i] ?? '') ? pieces[i]! : first;
    return String(wholeNumber(pieces[i], Number(first), least[i], i === 3 ? cars.length - 1 : 1e12));
  });
  return [...fields, ...cars];
}

const layout: RecordLayout<string> = { separator: ',', defaults: () => [...FIRST, FIRST_CAR], read };

/** The player's career and garage as one text. */
export class DragRecord extends SaveDataHandler<string> {
  constructor(
    saveDataId: string,
    store: TextStore,
    private readonly player: Owner,
  ) {
    super(saveDataId, store, layout);
  }

  getCareerData(): CareerRecord {
    const [cash, levelNum, position, curCarId, racesWon, totalWinnings, totalDistance, carsOwned] =
      this.aLevelStore.map(Number) as [number, number, number, number, number, number, number, number];
    const careerStage = Math.floor(position / 10);
    const careerRace = position % 10;
    return { cash, levelNum, careerStage, careerRace, curCarId, racesWon, totalWinnings, totalDistance, carsOwned };
  }

  getGarageData(): Vehicle[] {
    const cars = this.aLevelStore.slice(FIRST.length).map((entry) => {
      const numbers = numbersOf(entry);
      const { cost: _, ...model } = aCarBaseData[numbers[0]!]!;
      return { ...model, ...Object.fromEntries(CAR_FIELDS.map(([field], i) => [field, numbers[i]!])) };
    });
    this.updateStats(cars);
    return cars;
  }

  updateStats(cars: Vehicle[]): void {
    refreshStats(cars);
  }

  setCareerData(): void {
    const data = this.player.oUserCareerData;
    const { cash, levelNum, curCarId, racesWon, totalWinnings, totalDistance, carsOwned } = data;
    const position = 10 * data.careerStage + data.careerRace;
    const fields = [cash, levelNum, position, curCarId, racesWon, totalWinnings, totalDistance, carsOwned];
    this.aLevelStore.splice(0, FIRST.length, ...fields.map(String));
  }

  setGarageData(): void {
    const cars = this.player.aUserGarageData.map((car) =>
      CAR_FIELDS.map(([field]) => String(car[field]).padStart(2, '0')).join(''),
    );
    this.aLevelStore.splice(FIRST.length, Infinity, ...cars);
  }

  /** Stores everything that the player has now. */
  saveAll(): void {
    this.setCareerData();
    this.setGarageData();
    this.saveData();
  }
}
