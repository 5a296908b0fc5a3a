// The round clock and the goal count are kept as texts in base 62, so that they can't be found as plain numbers.

const DIGITS = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
/** Values have four decimal places. */
const PARTS = 10000;

export const ZEIT_INDEX = 0;
export const TORE_INDEX = 1;

export const zahlenSafe: string[] = [];

export function base62encodeInt(n: unknown): string {
  if (typeof n !== 'number' || !Number.isInteger(n) || n < 0) return '';
  let text = '';
  let rest = n;
  do {
    text = DIGITS[rest % 62] + text;
    rest = Math.floor(rest / 62);
  } while (rest > 0);
  return text;
}

export function base62decodeInt(text: unknown): number {
  const digits = String(text);
  if (!/^[0-9a-zA-Z]+$/.test(digits)) return -1;
  return [...digits].reduce((value, digit) => value * 62 + DIGITS.indexOf(digit), 0);
}

export function schreibeZahlensafe(index: number, value: number): void {
  zahlenSafe[index] = base62encodeInt((value * PARTS) | 0);
}

export const leseZahlensafe = (index: number): number => base62decodeInt(zahlenSafe[index] ?? '') / PARTS;

export const zahlensafe_dazu = (index: number, amount: number): void =>
  schreibeZahlensafe(index, leseZahlensafe(index) + amount);

export function direktInZahlensafe(index: number, text: string): void {
  zahlenSafe[index] = text;
}

export const direktAusZahlensafe = (index: number): string | undefined => zahlenSafe[index];

export function loescheZahlensafe(): void {
  zahlenSafe.length = 0;
}
