import { isCareerPlace } from '../../../kits/canvas-studio/race/career.ts';
import { RaceRecord, type RecordPlan } from '../../../kits/canvas-studio/race/record.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { aCarBaseData, LOOKS, newTruck } from './catalogue.ts';
import { refreshStats } from './garage.ts';
import { ALL_PINS, aPinPos, isAllWon, isOpen, type Pin, type PinState } from './map.ts';
import type { CareerData, Player, Truck } from './player.ts';

/** The first map. Each pin: position (two digits), state, whether it is selected; then stage and race. */
const FIRST_PINS = '0511,1,1,.1600,1,2,.0700,1,2,.0300,1,2,.1300,1,2,.';
/** Indexes of the fields for the fuel and the map. The field after the fuel is its reset time. */
const FUEL = 8;
const MAP = 10;

/** The lists at the end of a truck's entry, with the number of looks of each kind. */
const OWNED = [
  ['aColoursOwned', LOOKS.colour],
  ['aRimsOwned', LOOKS.rims],
  ['aNeonOwned', LOOKS.shadow],
] as const satisfies [keyof Truck, number][];

/**
 * Reads the looks that a truck owns. A list without valid looks is left out, so that the truck keeps its original ones.
 */
function listsOf(entry: string) {
  const [, ...lists] = entry.split('.');
  return OWNED.flatMap(([field, count], i) => {
    const looks = (lists[i] ?? '').match(/\d+/g)?.map(Number) ?? [];
    const known = looks.filter((look) => look < count);
    return known.length > 0 ? [[field, known] as const] : [];
  });
}

function pinsOf(field: string): Pin[] {
  const entries = field.match(/[^.]+\./g) ?? [];
  return entries.map((entry) => {
    const [digits, stage, race] = entry.split(',') as [string, string, string];
    return {
      posId: Number(digits.slice(0, 2)),
      state: Number(digits[2]) as PinState,
      selected: digits[3] !== '0',
      careerStage: Number(stage),
      careerRace: Number(race),
    };
  });
}

/** Whether a stored map is valid. One race must be open, or all must be won. Otherwise the player couldn't go on. */
function isMap(field = ''): boolean {
  if (!/^(\d\d[0124]\d,\d{1,3},\d,\.){2,}$/.test(field)) return false;
  const pins = pinsOf(field);
  const areSound = pins.every((pin) => pin.posId < aPinPos.length && isCareerPlace(pin.careerStage, pin.careerRace));
  return areSound && pins.length <= ALL_PINS && (pins.some(isOpen) || isAllWon(pins));
}

const plan: RecordPlan = {
  separator: '|',
  fields: ['0', '100', '11', '0', '0', '0', '0', '1', '100', '0', FIRST_PINS],
  vehicle: '000000000000000000.0.0.0',
  counts: { body: aCarBaseData.length, ...LOOKS },
  isSound: { [MAP]: isMap },
};

/** The stored record, which includes the map. */
export class TruckRecord extends RaceRecord<Truck, Player & { aPinDisplay: Pin[] }> {
  constructor(saveDataId: string, store: TextStore, player: Player & { aPinDisplay: Pin[] }) {
    super(saveDataId, store, player, plan);
  }

  updateStats(trucks: Truck[]): void {
    refreshStats(trucks);
  }

  override getCareerData(): CareerData {
    return { ...super.getCareerData(), fuel: 100, fuelResetTime: Number(this.aLevelStore[FUEL + 1]) };
  }

  override setCareerData(): void {
    super.setCareerData();
    const { fuel, fuelResetTime } = this.player.oUserCareerData;
    this.aLevelStore.splice(FUEL, 2, String(fuel), String(fuelResetTime));
  }

  getPinData(): Pin[] {
    return pinsOf(this.aLevelStore[MAP]!);
  }

  /** Copies the map into the record. Call it after a won race. */
  setPinData(): void {
    const entries = this.player.aPinDisplay.map(
      ({ posId, state, selected, careerStage, careerRace }) =>
        `${String(posId).padStart(2, '0')}${state}${selected ? 1 : 0},${careerStage},${careerRace},.`,
    );
    this.aLevelStore[MAP] = entries.join('');
  }

  protected newVehicle(body: number): Truck {
    return newTruck(body);
  }

  protected override vehicleOf(entry: string): Truck {
    return { ...super.vehicleOf(entry), ...Object.fromEntries(listsOf(entry)) };
  }

  protected override entryOf(truck: Truck): string {
    return [super.entryOf(truck), ...OWNED.map(([field]) => truck[field].join(','))].join('.');
  }
}
