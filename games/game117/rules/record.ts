import { type NumberField, numberRecord, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { tables } from './tables.ts';

/** Highest total of score and of coins. */
export const MOST = 99999;
/** Stored while the player hasn't chosen a way to steer. */
export const NOT_CHOSEN = 3;
/** Steps of each upgrade. Each bike has four upgrades. */
export const UPGRADE_STEPS = 5;
const UPGRADES = 4;

const [SCORE, COINS, BONUS_DAY, UNLOCKED, CONTROL, BIKES] = [0, 1, 2, 3, 4, 5];
const BIKE_FIELDS = 1 + UPGRADES;

const bikeFields = (bike: number): NumberField[] => [
  // The player always owns the first bike, whatever is stored.
  { first: bike === 0 ? 1 : 0, within: [bike === 0 ? 1 : 0, 1] },
  ...Array.from({ length: UPGRADES }, () => ({ first: 0, within: [0, UPGRADE_STEPS] as const })),
];

/** A stored total above `MOST` is kept until the next race. */
const total: NumberField = { first: 0, within: [0, Number.MAX_SAFE_INTEGER] };

const fields: NumberField[] = [
  total,
  total,
  { first: 0, within: [0, 31] },
  { first: 0, within: [0, tables.aLevelData.length] },
  { first: NOT_CHOSEN, within: [0, NOT_CHOSEN] },
  ...tables.aBikeData.flatMap((_, bike) => bikeFields(bike)),
];

const owned = (bike: number) => BIKES! + BIKE_FIELDS * bike;

/** The player's score, coins, levels, bikes and upgrades. */
export class BikeRecord extends SaveDataHandler {
  constructor(
    saveDataId: string,
    store: TextStore,
    private readonly today: () => Date = () => new Date(),
  ) {
    super(saveDataId, store, numberRecord(fields));
  }

  getTotalScore(): number {
    return this.aLevelStore[SCORE!]!;
  }

  setTotalScore(score: number): void {
    this.aLevelStore[SCORE!] = score;
  }

  getTotalCoins(): number {
    return this.aLevelStore[COINS!]!;
  }

  setTotalCoins(coins: number): void {
    this.aLevelStore[COINS!] = coins;
  }

  /** Whether the player can still win today's bonus level. */
  getCalendarStatus(): boolean {
    return this.aLevelStore[BONUS_DAY!] !== this.today().getDate();
  }

  setCalendarComplete(): void {
    this.aLevelStore[BONUS_DAY!] = this.today().getDate();
  }

  /** Index of the next level to win. When all are won, this is the number of levels. */
  getLastUnlockedLevel(): number {
    return this.aLevelStore[UNLOCKED!]!;
  }

  setLevelComplete(level: number): void {
    this.aLevelStore[UNLOCKED!] = Math.max(this.getLastUnlockedLevel(), level + 1);
  }

  getControlState(): number {
    return this.aLevelStore[CONTROL!]!;
  }

  setControlState(method: number): void {
    this.aLevelStore[CONTROL!] = method;
  }

  hasBike(bike: number): boolean {
    return this.aLevelStore[owned(bike)] === 1;
  }

  addBike(bike: number): void {
    this.aLevelStore[owned(bike)] = 1;
  }

  /** The best bike that the player has. */
  getLatestBike(): number {
    let latest = tables.aBikeData.length - 1;
    while (latest > 0 && !this.hasBike(latest)) latest--;
    return latest;
  }

  getBikeUpgrade(bike: number, slot: number): number {
    return this.aLevelStore[owned(bike) + 1 + slot]!;
  }

  addUpgrade(bike: number, slot: number): void {
    this.aLevelStore[owned(bike) + 1 + slot]! += 1;
  }
}
