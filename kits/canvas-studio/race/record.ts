import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { type RecordLayout, SaveDataHandler } from '../save-data.ts';
import { type CareerRecord, isCareerPlace } from './career.ts';
import { LOOK_TABS, type LookTab, type Owner, type Vehicle } from './garage.ts';
import { MOST_STEPS, UPGRADE_TABS, UPGRADES } from './upgrades.ts';

/** What a game's record begins with, and how its text looks. */
export interface RecordPlan {
  separator: string;
  /** First values of the career, in the order of `getCareerData`, and of what the game adds to it. */
  fields: readonly string[];
  /** A new player's vehicle. */
  vehicle: string;
  /** How many models and looks there are. */
  counts: Record<'body' | LookTab, number>;
  /** Tells for fields of the game's own that aren't numbers, by their place, whether they can mean it. */
  isSound?: Record<number, (text?: string) => boolean>;
}

const LEAST = [0, 100, 0, 0, 0, 0, 0, 1];
/** Place of stage and race as one number, and of the current vehicle. */
const POSITION = 2;
const CURRENT = 3;

/** What a vehicle's digits say, two for each. */
const DIGITS = ['body', ...LOOK_TABS, ...UPGRADE_TABS.map((tab) => UPGRADES[tab].steps)] as const;

const placeOf = (position: number) => [Math.floor(position / 10), position % 10] as const;
const isPosition = (text?: string) => isCareerPlace(...placeOf(wholeNumber(text, 0)));

function layoutOf({ separator, fields, vehicle, counts, isSound }: RecordPlan): RecordLayout<string> {
  const isVehicle = (entry: string) => /^\d{18}(\.|$)/.test(entry) && Number(entry.slice(0, 2)) < counts.body;
  const texts: RecordPlan['isSound'] = { ...isSound, [POSITION]: isPosition };
  return {
    separator,
    defaults: () => [...fields, vehicle],
    /** Keeps every sound field and vehicle; what is damaged becomes what it was at first. */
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

/** A player's career and garage as one text. */
export abstract class RaceRecord<Kind extends Vehicle, Player extends Owner<Kind>> extends SaveDataHandler<string> {
  constructor(
    saveDataId: string,
    store: TextStore,
    protected readonly player: Player,
    private readonly plan: RecordPlan,
  ) {
    super(saveDataId, store, layoutOf(plan));
  }

  /** Brings the stats of vehicles in line with their steps. */
  abstract updateStats(vehicles: Kind[]): void;
  /** A vehicle as it leaves the shop. */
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

  /** Stores career and garage as they are now. */
  saveAll(): void {
    this.setCareerData();
    this.setGarageData();
    this.saveData();
  }

  /** No model, look or step beyond the last one there is. */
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
