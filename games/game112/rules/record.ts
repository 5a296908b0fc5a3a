import { type NumberField, numberRecord, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { aStatData, MOST_STEPS, upgraded } from './cars.ts';
import { totalLevels } from './levels.ts';

const CARS = 6;
/** Number of stored fields for each car: four upgrades, and one that isn't used. */
const STEPS = 5;
/** Indexes of the first upgrade and of the first place. Field 0 is the cash. */
const UPGRADES = 1;
const PLACES = UPGRADES + CARS * STEPS;
const LAST_PLACE = 6;

const field = (most: number): NumberField => ({ first: 0, within: [0, most] });
const fields = [
  field(Number.MAX_SAFE_INTEGER),
  ...Array.from({ length: CARS * STEPS }, (_, i) => field(i % STEPS < aStatData.length ? MOST_STEPS : 0)),
  ...Array.from({ length: totalLevels * CARS }, () => field(LAST_PLACE)),
];
const cars = Array.from({ length: CARS }, (_, car) => car);
const levels = Array.from({ length: totalLevels }, (_, level) => level);

/** The player's cash, cars and results, and the text in which they are stored. */
export class Garage extends SaveDataHandler {
  curCash = 0;
  /** The current handling of each car, and how many steps of each upgrade the player has bought. */
  aCarData = cars.map((car) => upgraded(car, []));
  aUserCarData: number[][] = cars.map(() => []);
  /** Best place of each car on each level: 1 to 6, 0 if it hasn't raced there. */
  aLevelResultData: number[][] = [];

  constructor(store: TextStore, saveDataId = 'velkarisqorvela') {
    super(saveDataId, store, numberRecord(fields));
    this.getData();
  }

  /** Takes all values from the record. */
  getData(): void {
    this.curCash = this.aLevelStore[0]!;
    this.getLevelData();
    this.getUserCarData();
  }

  getLevelData(): void {
    this.aLevelResultData = levels.map((level) => {
      const at = PLACES + level * CARS;
      return this.aLevelStore.slice(at, at + CARS);
    });
  }

  getUserCarData(): void {
    this.aUserCarData = cars.map((car) => {
      const at = UPGRADES + car * STEPS;
      return this.aLevelStore.slice(at, at + STEPS);
    });
    this.aCarData = this.aUserCarData.map((steps, car) => upgraded(car, steps));
  }

  /** Gives all cars the handling that they have without upgrades. */
  setCarData(): void {
    this.aCarData = cars.map((car) => upgraded(car, []));
  }

  setData(): void {
    this.aLevelStore = [this.curCash, ...this.aUserCarData.flat(), ...this.aLevelResultData.flat()];
  }

  save(): void {
    this.setData();
    this.saveData();
  }

  override resetData(): void {
    super.resetData();
    this.getData();
  }
}
