import { spiel } from './state.ts';

/**
 * x and y in units of the overlay from where such messages stand, scale, picture, seconds left, a spare, seconds in all,
 * and their copy.
 */
type Schriftzug = number[];

const AKTUELL = 4;
const START = 6;
const KOPIE = 7;

export const GOAL_WORD = 0;
const DANEBEN = 1;
export const LEVEL_UP = 2;
export const GO = 4;

export const GOAL_PLACE: Schriftzug = [0, 0, 0.5, GOAL_WORD, 0, 0, 1.3, 0];
export const MISSED_PLACE: Schriftzug = [0, 0, 0.5, DANEBEN, 0, 0, 1.1, 0];
export const LEVEL_UP_PLACE: Schriftzug = [0, 0, 0.5, LEVEL_UP, 0, 0, 1.3, 0];
export const GO_PLACE: Schriftzug = [0, 0, 0.6, GO, 0, 0, 0.9, 0];

export const shownLettering: Schriftzug[] = [];

export function showLettering(record: Schriftzug): void {
  record[KOPIE] = record[START]!;
  record[AKTUELL] = record[START]!;
  shownLettering.push(record);
}

export function updateLettering(): void {
  for (const record of shownLettering) record[AKTUELL] = Math.max(0, record[AKTUELL]! - spiel.step);
}

export function clearLettering(): void {
  shownLettering.length = 0;
}

/** Seconds since it appeared, and seconds until it goes. */
export const ageOf = (record: Schriftzug): [since: number, left: number] => [
  record[KOPIE]! - record[AKTUELL]!,
  record[AKTUELL]!,
];
