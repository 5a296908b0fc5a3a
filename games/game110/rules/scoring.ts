/** The number of pins that each ball of a player knocked down in one frame, in the order of the throws. */
export interface FrameRecord {
  pins: number[];
}

const PINS = 10;
const sum = (counts: readonly number[]) => counts.reduce((all, count) => all + count, 0);

export const calculateResPins = ({ pins }: FrameRecord): number => sum(pins);
/** How many pins the next ball of the frame can hit. After ten fallen pins, there is a new rack. */
export const calculateStrikeResLeftPins = (record: FrameRecord): number => PINS - (calculateResPins(record) % PINS);

const isStrike = ({ pins }: FrameRecord) => pins[0] === PINS;
const isSpare = (record: FrameRecord) =>
  !isStrike(record) && record.pins.length > 1 && sum(record.pins.slice(0, 2)) === PINS;

/** Whether the player has another ball in this frame. */
export function hasAnotherBall(record: FrameRecord, isLast: boolean): boolean {
  const balls = record.pins.length;
  const down = calculateResPins(record);
  return (down < PINS && balls < 2) || (isLast && down >= PINS && balls < 3);
}

export const SIGN = { spare: 10, strike: 11 };

/** The sign for the last ball: the number of fallen pins, or the number for a spare or a strike. */
export function signOf({ pins }: FrameRecord): number {
  let strike = true;
  let spare = false;
  let all = 0;
  pins.forEach((count, i) => {
    all += count;
    if (count !== PINS) strike = false;
    if (spare) strike = count === PINS;
    spare = i === 1 && pins[0] !== PINS && all === PINS;
  });
  return strike ? SIGN.strike : spare ? SIGN.spare : (pins[pins.length - 1] ?? 0);
}

const digits = (count: number) => (count === 0 ? '-' : String(count));

/** The texts in the cells of a frame, one for each ball. */
export function ballMarks(record: FrameRecord, isLast: boolean): string[] {
  const { pins } = record;
  const strike = isStrike(record);
  const spare = isSpare(record);
  if (!isLast && strike) return ['', 'x'];
  return pins.map((count, i) => {
    if (strike && count === PINS) return 'x';
    return spare && i === 1 ? '/' : digits(count);
  });
}

/** A player's total after each frame. Bonus balls that haven't been thrown yet count as 0. */
export function runningTotals(records: readonly (FrameRecord | undefined)[]): number[] {
  const totals: number[] = [];
  let all = 0;
  for (const [frame, record] of records.entries()) {
    if (!record) continue;
    if (!record.pins.length) break;
    const later = records.slice(frame).flatMap((one) => one?.pins ?? []);
    all += sum(isStrike(record) || isSpare(record) ? later.slice(0, 3) : record.pins);
    totals[frame] = all;
  }
  return totals;
}

/** The number of the player who has won, or −1 for a draw. */
export function winnerOf(scores: readonly number[]): number {
  const [own = 0, other = -1] = scores;
  return own > other ? 0 : own === other ? -1 : 1;
}
