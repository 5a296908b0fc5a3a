import { isCareerPlace } from '../../../kits/canvas-studio/race/career.ts';
import { MOST_STEPS } from '../../../kits/canvas-studio/race/upgrades.ts';
import { type RecordLayout, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { LAST_MODEL, LOOKS, newTruck } from './catalogue.ts';
import { refreshStats } from './garage.ts';
import { ALL_PINS, aPinPos, isAllWon, isOpen, type Pin, type PinState } from './map.ts';
import type { CareerData, Player, Truck } from './player.ts';

const FIRST_PINS = '0511,1,1,.1600,1,2,.0700,1,2,.0300,1,2,.1300,1,2,.';
/** Fields before the trucks: the third one holds stage and race as one number, the last one the map. */
const FIRST = ['0', '100', '11', '0', '0', '0', '0', '1', '100', '0', FIRST_PINS];
const LEAST = [0, 100, 0, 0, 0, 0, 0, 1, 0, 0];
const POSITION = 2;
const CURRENT = 3;
const MAP = 10;

/** What a truck's digits say, two for each. */
const TRUCK_FIELDS = [
  ['body', LAST_MODEL],
  ['colour', LOOKS.colour - 1],
  ['rims', LOOKS.rims - 1],
  ['shadow', LOOKS.shadow - 1],
  ['engineUpgrade', MOST_STEPS],
  ['accUpgrade', MOST_STEPS],
  ['wheelsUpgrade', MOST_STEPS],
  ['weightUpgrade', MOST_STEPS],
  ['nitroUpgrade', MOST_STEPS],
] as const satisfies [keyof Truck, number][];
/** The lists that follow them. */
const OWNED = [
  ['aColoursOwned', LOOKS.colour],
  ['aRimsOwned', LOOKS.rims],
  ['aNeonOwned', LOOKS.shadow],
] as const satisfies [keyof Truck, number][];
const FIRST_TRUCK = '000000000000000000.0.0.0';

const two = (value: number) => String(value).padStart(2, '0');
/** No look or step beyond the last one there is. */
const numbersOf = (entry: string) =>
  TRUCK_FIELDS.map(([, last], i) => Math.min(last, Number(entry.slice(2 * i, 2 * i + 2))));
/** The looks that a truck owns; a list without any is left out, as each truck owns those that it was sold with. */
function listsOf(entry: string) {
  const [, ...lists] = entry.split('.');
  return OWNED.flatMap(([field, count], i) => {
    const looks = (lists[i] ?? '').match(/\d+/g)?.map(Number) ?? [];
    const known = looks.filter((look) => look < count);
    return known.length > 0 ? [[field, known] as const] : [];
  });
}

const isTruck = (entry: string) => /^\d{18}(\.|$)/.test(entry) && Number(entry.slice(0, 2)) <= LAST_MODEL;

function isPosition(text: string): boolean {
  const position = wholeNumber(text, 0);
  return isCareerPlace(Math.floor(position / 10), position % 10);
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

/** A map on which nothing can be driven would end the game. */
function isMap(field = ''): boolean {
  if (!/^(\d\d[0124]\d,\d{1,3},\d,\.){2,}$/.test(field)) return false;
  const pins = pinsOf(field);
  const areSound = pins.every((pin) => pin.posId < aPinPos.length && isCareerPlace(pin.careerStage, pin.careerRace));
  return areSound && pins.length <= ALL_PINS && (pins.some(isOpen) || isAllWon(pins));
}

/** Keeps every sound field and truck; what is damaged becomes what it was at first. */
function read(pieces: string[]): string[] {
  const trucks = pieces.slice(FIRST.length).filter(isTruck);
  if (trucks.length === 0) trucks.push(FIRST_TRUCK);
  const fields = FIRST.map((first, i) => {
    if (i === POSITION) return isPosition(pieces[i] ?? '') ? pieces[i]! : first;
    if (i === MAP) return isMap(pieces[i]) ? pieces[i]! : first;
    return String(wholeNumber(pieces[i], Number(first), LEAST[i], i === CURRENT ? trucks.length - 1 : 1e15));
  });
  return [...fields, ...trucks];
}

const layout: RecordLayout<string> = { separator: '|', defaults: () => [...FIRST, FIRST_TRUCK], read };

/** The player's career, map and garage as one text. */
export class TruckRecord extends SaveDataHandler<string> {
  constructor(
    saveDataId: string,
    store: TextStore,
    private readonly player: Player & { aPinDisplay: Pin[] },
  ) {
    super(saveDataId, store, layout);
  }

  getCareerData(): CareerData {
    const number = (i: number) => Number(this.aLevelStore[i]);
    const position = number(POSITION);
    return {
      cash: number(0),
      levelNum: number(1),
      careerStage: Math.floor(position / 10),
      careerRace: position % 10,
      curCarId: number(CURRENT),
      racesWon: number(4),
      totalWinnings: number(5),
      totalDistance: number(6),
      carsOwned: number(7),
      fuel: 100,
      fuelResetTime: number(9),
    };
  }

  getPinData(): Pin[] {
    return pinsOf(this.aLevelStore[MAP]!);
  }

  getGarageData(): Truck[] {
    const trucks = this.aLevelStore.slice(FIRST.length).map((entry) => {
      const numbers = numbersOf(entry);
      return {
        ...newTruck(numbers[0]!),
        ...Object.fromEntries(TRUCK_FIELDS.map(([field], i) => [field, numbers[i]!])),
        ...Object.fromEntries(listsOf(entry)),
      };
    });
    this.updateStats(trucks);
    return trucks;
  }

  updateStats(trucks: Truck[]): void {
    refreshStats(trucks);
  }

  setCareerData(): void {
    const data = this.player.oUserCareerData;
    const { cash, levelNum, curCarId, racesWon, totalWinnings, totalDistance, carsOwned, fuel, fuelResetTime } = data;
    const position = 10 * data.careerStage + data.careerRace;
    const fields = [cash, levelNum, position, curCarId, racesWon, totalWinnings, totalDistance, carsOwned];
    this.aLevelStore.splice(0, MAP, ...[...fields, fuel, fuelResetTime].map(String));
  }

  setPinData(): void {
    const entries = this.player.aPinDisplay.map(
      ({ posId, state, selected, careerStage, careerRace }) =>
        `${two(posId)}${state}${selected ? 1 : 0},${careerStage},${careerRace},.`,
    );
    this.aLevelStore[MAP] = entries.join('');
  }

  setGarageData(): void {
    const trucks = this.player.aUserGarageData.map((truck) => {
      const numbers = TRUCK_FIELDS.map(([field]) => two(truck[field])).join('');
      return [numbers, ...OWNED.map(([field]) => truck[field].join(','))].join('.');
    });
    this.aLevelStore.splice(FIRST.length, Infinity, ...trucks);
  }

  /** Stores career and garage as they are now. The map is stored as it was after the last won race. */
  saveAll(): void {
    this.setCareerData();
    this.setGarageData();
    this.saveData();
  }
}
