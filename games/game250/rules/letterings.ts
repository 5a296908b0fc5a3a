import { spiel } from './state.ts';

/**
 * x and y in units of the overlay from where such messages stand, scale, picture, seconds left, a spare, seconds in all,
 * and their copy.
 */
type Schriftzug = number[];

const AKTUELL = 4;
const START = 6;
const KOPIE = 7;

export const TOR = 0;
const DANEBEN = 1;
export const AUFSTIEG = 2;
export const GO = 4;

export const schrift_TorPos: Schriftzug = [0, 0, 0.5, TOR, 0, 0, 1.3, 0];
export const schrift_DanebenPos: Schriftzug = [0, 0, 0.5, DANEBEN, 0, 0, 1.1, 0];
export const schrift_AufstiegPos: Schriftzug = [0, 0, 0.5, AUFSTIEG, 0, 0, 1.3, 0];
export const schrift_GoPos: Schriftzug = [0, 0, 0.6, GO, 0, 0, 0.9, 0];

export const schriftzuege: Schriftzug[] = [];

export function schriftzugEin(record: Schriftzug): void {
  record[KOPIE] = record[START]!;
  record[AKTUELL] = record[START]!;
  schriftzuege.push(record);
}

export function updateSchriftzuege(): void {
  for (const record of schriftzuege) record[AKTUELL] = Math.max(0, record[AKTUELL]! - spiel.step);
}

export function resetSchriftzuege(): void {
  schriftzuege.length = 0;
}

/** Seconds since it appeared, and seconds until it goes. */
export const alterVon = (record: Schriftzug): [since: number, left: number] => [
  record[KOPIE]! - record[AKTUELL]!,
  record[AKTUELL]!,
];
