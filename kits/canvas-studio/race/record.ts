import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { type RecordLayout, SaveDataHandler } from '../save-data.ts';
import { type CareerRecord, isCareerPlace } from './career.ts';
import { LOOK_TABS, type LookTab, type Owner, type Vehicle } from './garage.ts';
import { MOST_STEPS, UPGRADE_TABS, UPGRADES } from './upgrades.ts';

/** Format and first values of a game's record. */
export interface RecordPlan {
  separator: string;
  /** First values: the career in the order of `getCareerData`, then the game's own fields. */
  fields: readonly string[];
  /** The vehicle of a new player, in the format of the record. */
  vehicle: string;
  /** Number of models, and number of each kind of look. */
  counts: Record<'body' | LookTab, number>;
  /** Checks for the game's own fields that aren't numbers, by the index of the field. */
  isSound?: Record<number, (text?: string) => boolean>;
}

/** Smallest valid value of each career field, except for `POSITION`, which has its own check. */
const LEAST = [0, 100, 0, 0, 0, 0, 0, 1];
/** Indexes of two fields: the stage and race (as one number), and the current vehicle. */
const POSITION = 2;
const CURRENT = 3;

/** The fields of a stored vehicle. Each has two digits. */
const DIGITS = ['body', ...LOOK_TABS, ...UPGRADE_TABS.map((tab) => UPGRADES[tab].steps)] as const;

const placeOf = (position: number) => [Math.floor(position / 10), position % 10] as const;
const isPosition = (text?: string) => isCareerPlace(...placeOf(wholeNumber(text, 0)));

function layoutOf({ separator, fields, vehicle, counts, isSound }: RecordPlan): RecordLayout<string> {
  const isVehicle = (entry: string) => /^\d{18}(\.|$)/.test(entry) && Number(entry.slice(0, 2)) < counts.body;
  const texts: RecordPlan['isSound'] = { ...isSound, [POSITION]: isPosition };
  return {
    separator,
    defaults: () => [...fields, vehicle],
    /** Keeps all valid fields and vehicles. A damaged field gets its first value, a damaged vehicle is removed. */
    read(pieces) {
      const vehicles = pieces.slice(fields.length).filter(isVehicle);
      if (vehicles.length === 0) vehicles.push(vehicle);
      const sound = fields.map((first, i) => {
        if (texts[i]) return texts[i](pieces[i]) ? pieces[i]! : first;
        return String(wholeNumber(pieces[i], Number(first), LEAST[i], i === CURRENT ? vehicles.length - 1 : 1e15));
      });
      return [...sound, ...vehicles];
    },
  };
}

/** Stores a player's career and garage as one text. */
export abstract class RaceRecord<Kind extends Vehicle, Player extends Owner<Kind>> extends SaveDataHandler<string> {
  constructor(
    saveDataId: string,
    store: TextStore,
    protected readonly player: Player,
    private readonly plan: RecordPlan,
  ) {
    super(saveDataId, store, layoutOf(plan));
  }

  /** Calculates the stats of vehicles from their upgrades. */
  abstract updateStats(vehicles: Kind[]): void;
  /** Returns a new vehicle of this model, without upgrades. */
  protected abstract newVehicle(body: number): Kind;

  getCareerData(): CareerRecord {
    const [cash, levelNum, position, curCarId, racesWon, totalWinnings, totalDistance, carsOwned] =
      this.aLevelStore.map(Number) as [number, number, number, number, number, number, number, number];
    const [careerStage, careerRace] = placeOf(position);
    return { cash, levelNum, careerStage, careerRace, curCarId, racesWon, totalWinnings, totalDistance, carsOwned };
  }

  getGarageData(): Kind[] {
    const vehicles = this.aLevelStore.slice(this.plan.fields.length).map((entry) => this.vehicleOf(entry));
    this.updateStats(vehicles);
    return vehicles;
  }

  setCareerData(): void {
    const data = this.player.oUserCareerData;
    const { cash, levelNum, curCarId, racesWon, totalWinnings, totalDistance, carsOwned } = data;
    const position = 10 * data.careerStage + data.careerRace;
    const fields = [cash, levelNum, position, curCarId, racesWon, totalWinnings, totalDistance, carsOwned];
    this.aLevelStore.splice(0, fields.length, ...fields.map(String));
  }

  setGarageData(): void {
    const entries = this.player.aUserGarageData.map((vehicle) => this.entryOf(vehicle));
    this.aLevelStore.splice(this.plan.fields.length, Infinity, ...entries);
  }

  /** Stores the current career and garage. */
  saveAll(): void {
    this.setCareerData();
    this.setGarageData();
    this.saveData();
  }

  /** Reads a stored vehicle. A number that is too high becomes the last model, look or step that exists. */
  protected vehicleOf(entry: string): Kind {
    const counts: Partial<Record<string, number>> = this.plan.counts;
    const numbers = DIGITS.map((field, i) => {
      const count = counts[field] ?? MOST_STEPS + 1;
      return [field, Math.min(count - 1, Number(entry.slice(2 * i, 2 * i + 2)))] as const;
    });
    return { ...this.newVehicle(numbers[0]![1]), ...Object.fromEntries(numbers) };
  }

  protected entryOf(vehicle: Kind): string {
    return DIGITS.map((field) => String(vehicle[field]).padStart(2, '0')).join('');
  }
}
