import {
  type NumberField,
  numberRecord,
  type RecordLayout,
  SaveDataHandler,
} from '../../../kits/canvas-studio/save-data.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { CountryFlags, SELECTABLE_COUNTRIES } from './countries.ts';
import { aEnemyCountries, CUPS, MATCHES_PER_CUP, spareEnemyCountry, type TourPosition } from './tour.ts';

/** The stored country while the player hasn't chosen one. */
export const NO_COUNTRY = 1234;
/** Stored for a won cup. The current cup's field is its next match, counted from 1. Locked cups have 0. */
const WON = MATCHES_PER_CUP + 1;
/** Indexes of the fields after those of the cups. */
const COUNTRY = CUPS;
const CONTROL = CUPS + 1;

const fields: NumberField[] = [
  ...Array.from({ length: CUPS }, (_, cup) => ({ first: cup === 0 ? 1 : 0, within: [0, WON] as const })),
  { first: NO_COUNTRY, within: [0, NO_COUNTRY] },
  { first: 0, within: [0, 1] },
];

/** The stored fields of all cups: won cups, then the current cup with its next match, then locked cups. */
const cupFields = ({ cupId, gameId }: TourPosition) =>
  Array.from({ length: CUPS }, (_, cup) => (cup < cupId ? WON : cup === cupId ? gameId + 1 : 0));

/** Counts the won cups in any order, so that one damaged field doesn't lose the cups after it. */
const cupsWon = (values: number[]) => values.slice(0, CUPS).filter((state) => state === WON).length;

/** The stored field of the last cup that the player has begun. */
const lastBegun = (values: number[]) =>
  values
    .slice(0, CUPS)
    .reverse()
    .find((state) => state !== 0) ?? 1;

/** Countries that have a flag in the game. */
const { aIds: shownCountries } = new CountryFlags([
  ...SELECTABLE_COUNTRIES,
  ...aEnemyCountries.flat(),
  spareEnemyCountry,
]);

function soundRecord(values: number[]): number[] {
  const [country = NO_COUNTRY, control = 0] = values.slice(COUNTRY);
  const cupId = cupsWon(values);
  const last = lastBegun(values);
  const gameId = last === WON && cupId < CUPS ? 0 : last - 1;
  return [...cupFields({ cupId, gameId }), shownCountries.includes(country) ? country : NO_COUNTRY, control];
}

const numbers = numberRecord(fields);
const layout: RecordLayout<number> = { ...numbers, read: (pieces) => soundRecord(numbers.read(pieces)) };

/** The stored record: position in the tour, country and control mode. */
export class TourRecord extends SaveDataHandler {
  constructor(saveDataId: string, store: TextStore) {
    super(saveDataId, store, layout);
  }

  getUserId(): number {
    return this.aLevelStore[COUNTRY]!;
  }

  setUserId(id: number): void {
    this.aLevelStore[COUNTRY] = id;
  }

  getControlState(): number {
    return this.aLevelStore[CONTROL]!;
  }

  setControlState(mode: number): void {
    this.aLevelStore[CONTROL] = mode;
  }

  getCurCupId(): number {
    return cupsWon(this.aLevelStore);
  }

  getCurGameId(): number {
    return lastBegun(this.aLevelStore) - 1;
  }

  setGameData(position: TourPosition): void {
    this.aLevelStore.splice(0, CUPS, ...cupFields(position));
  }
}
