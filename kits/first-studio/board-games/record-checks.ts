import { parseRecord } from './dated-saves.ts';

// Checks for stored games. A game is only loaded if its record passes all of them.

export type Check = (value: unknown) => boolean;

export const isBoolean: Check = (value) => typeof value === 'boolean';

export const whole =
  (low: number, high = Number.MAX_SAFE_INTEGER): Check =>
  (value) =>
    Number.isInteger(value) && (value as number) >= low && (value as number) <= high;

export const pairOf =
  (check: Check): Check =>
  (value) =>
    Array.isArray(value) && value.length === 2 && value.every(check);

export const oneOf =
  (...values: unknown[]): Check =>
  (value) =>
    values.includes(value);

export const arePlayers: Check = pairOf(oneOf('human', 'computer'));

/** Returns the record in a text. Null if the text contains none, or if a property is missing or invalid. */
export function readWhole(text: string | null, members: Record<string, Check>): Record<string, unknown> | null {
  const record = parseRecord(text);
  return record && Object.entries(members).every(([name, check]) => check(record[name])) ? record : null;
}
