import { state } from './state.ts';

/**
 * A message: its offset in x and y in units of the overlay, its scale and picture, seconds left, an unused value,
 * seconds in total, and a copy of that total.
 */
type Lettering = number[];

const LEFT = 4;
const START = 6;
const COPY = 7;

export const GOAL_WORD = 0;
const MISSED = 1;
export const LEVEL_UP = 2;
export const GO = 4;

export const GOAL_PLACE: Lettering = [0, 0, 0.5, GOAL_WORD, 0, 0, 1.3, 0];
export const MISSED_PLACE: Lettering = [0, 0, 0.5, MISSED, 0, 0, 1.1, 0];
export const LEVEL_UP_PLACE: Lettering = [0, 0, 0.5, LEVEL_UP, 0, 0, 1.3, 0];
export const GO_PLACE: Lettering = [0, 0, 0.6, GO, 0, 0, 0.9, 0];

export const shownLettering: Lettering[] = [];

export function showLettering(record: Lettering): void {
  record[COPY] = record[START]!;
  record[LEFT] = record[START]!;
  shownLettering.push(record);
}

export function updateLettering(): void {
  for (const record of shownLettering) record[LEFT] = Math.max(0, record[LEFT]! - state.step);
}

export function clearLettering(): void {
  shownLettering.length = 0;
}

/** Seconds since the message appeared, and seconds until it disappears. */
export const ageOf = (record: Lettering): [since: number, left: number] => [
  record[COPY]! - record[LEFT]!,
  record[LEFT]!,
];
