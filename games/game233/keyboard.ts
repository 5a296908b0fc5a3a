/** A key of the keyboard on the screen. x, y is its upper left corner. */
export interface Key {
  label: string;
  /** The character that the key writes, or the name of the key's function. */
  keyValue: string;
  x: number;
  y: number;
  w: number;
  h: number;
}

const ROWS: readonly { top: number; left: number; labels: readonly string[] }[] = [
  { top: 365, left: 170, labels: ['!', '?', '/', '-', '_', ',', '.', ':', 'RESET', 'SUPR'] },
  { top: 433, left: 170, labels: [...'QWERTYUIOP'] },
  { top: 497, left: 168, labels: [...'@ASDFGHJKL'] },
  { top: 561, left: 170, labels: [...'ZXCVBNM+'] },
];
const APART = 96;
const SIZE = { w: 72, h: 46 };

/** The keys, in the order of their pictures. */
export const KEYS: readonly Key[] = [
  ...ROWS.flatMap(({ top, left, labels }) =>
    // Only the first key of the third row is 2 pixels further left.
    labels.map((label, i) => ({ label, keyValue: label, x: (i ? 170 : left) + APART * i, y: top, ...SIZE })),
  ),
  { label: 'ENTER', keyValue: 'ENTER', x: 940, y: 561, w: 165, h: 96 },
  { label: '', keyValue: ' ', x: 266, y: 625, w: 648, h: 32 },
];
