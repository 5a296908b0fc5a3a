import { Table } from '../../../kits/event-sheet/documents/table.ts';
import enemies from '../assets/enemies.json';
import levels from '../assets/levels.json';

const read = (document: object): Table => {
  const table = new Table();
  table.load(JSON.stringify(document));
  return table;
};

/** A row for each kind of monster: its walking speed in units a second, and its health. A full shot costs it 60. */
export const KINDS = read(enemies);
/** The three kinds of monsters on each level. All three are equally likely. */
export const SENDS = read(levels);

export const LEVEL_COUNT = SENDS.width;

export const kindOf = (kind: number) => ({ speed: Number(KINDS.at(kind, 0)), health: Number(KINDS.at(kind, 1)) });

/** Scripts of the page may have set any number as the level. */
const known = (level: number) => Math.min(LEVEL_COUNT - 1, Math.max(0, Math.floor(level) || 0));

/** The kind of monster that represents a level. */
export const leaderOf = (level: number): number => LEADERS[known(level)]!;
const LEADERS = [1, 9, 12, 6, 4, 2, 9, 7, 5, 10, 13, 11, 11, 4, 2, 8, 6, 14, 8, 3];

export interface Level {
  kinds: readonly [number, number, number];
  /** Seconds between two arrivals, how many monsters arrive together, and how many there can be at most. */
  every: number;
  together: number;
  most: number;
  /** The monsters' speed, as a multiple of the walking speed of their kind. */
  speed: number;
  /** Seconds for which the goal is closed after a goal, and the width of the slime that guards it. */
  rest: number;
  keeper: number;
  /** Seconds between two cars, and the cars' speed. */
  cars: number;
  carSpeed: number;
  /** How far down the sides of the pitch monsters can appear, in units. */
  flank: number;
  /** Whether monsters arrive from both sides at once. */
  pincer: boolean;
}

interface Numbers extends Partial<Pick<Level, 'flank' | 'pincer'>> {
  arrivals: readonly [number, number, number, number];
  goal: readonly [number, number];
  cars: readonly [number, number];
}

/**
 * Numbers for each level, tuned with simulated players: fewer of them win the later levels, and few win the last.
 * `arrivals`: every, together, most, speed. `goal`: rest, keeper. `cars`: seconds between two cars, speed.
 */
const NUMBERS: readonly Numbers[] = [
  { arrivals: [3.5, 1, 10, 0.8], goal: [4.5, 0], cars: [12, 70], flank: 60 },
  { arrivals: [3.5, 1, 12, 0.88], goal: [3.2, 0], cars: [8, 75], flank: 110 },
  { arrivals: [2.2, 1, 12, 1.18], goal: [2.5, 0], cars: [7, 80], flank: 120 },
  { arrivals: [7, 2, 16, 1.52], goal: [2, 0], cars: [4.5, 80], flank: 120 },
  { arrivals: [4, 7, 30, 0.7], goal: [3, 0], cars: [8, 90] },
  { arrivals: [1.25, 1, 20, 1.2], goal: [1.5, 0], cars: [3.5, 90] },
  { arrivals: [2.8, 1, 20, 1.22], goal: [1.5, 50], cars: [3.5, 95] },
  { arrivals: [2, 2, 20, 0.8], goal: [3, 50], cars: [9, 100], pincer: true },
  { arrivals: [1.2, 1, 24, 0.86], goal: [1.5, 50], cars: [4.5, 100] },
  { arrivals: [11.5, 6, 30, 1.22], goal: [1.5, 60], cars: [4, 100] },
  { arrivals: [1.25, 1, 20, 0.94], goal: [2, 60], cars: [5, 110] },
  { arrivals: [1.15, 1, 20, 0.94], goal: [2, 60], cars: [5, 110] },
  { arrivals: [2.4, 2, 24, 0.94], goal: [1.5, 70], cars: [3.5, 150] },
  { arrivals: [3, 5, 30, 1.28], goal: [2, 70], cars: [6.5, 120] },
  { arrivals: [1.2, 1, 24, 1.74], goal: [1.5, 70], cars: [2.5, 100] },
  { arrivals: [1.2, 1, 24, 0.91], goal: [1.5, 90], cars: [4, 130] },
  { arrivals: [5.2, 4, 30, 1.1], goal: [1.5, 80], cars: [4.5, 140] },
  { arrivals: [2.2, 2, 24, 0.81], goal: [1.8, 80], cars: [5, 140], pincer: true },
  { arrivals: [3.6, 2, 30, 0.98], goal: [1.5, 90], cars: [4, 150] },
  { arrivals: [8.2, 4, 40, 1.06], goal: [1.5, 90], cars: [4, 150], pincer: true },
];

export function levelOf(number: number): Level {
  const level = known(number);
  const { arrivals, goal, cars, flank = 160, pincer = false } = NUMBERS[level]!;
  const [every, together, most, speed] = arrivals;
  const [rest, keeper] = goal;
  const [between, carSpeed] = cars;
  const kinds = [0, 1, 2].map((layer) => Number(SENDS.at(level, 1, layer))) as [number, number, number];
  return { kinds, every, together, most, speed, rest, keeper, cars: between, carSpeed, flank, pincer };
}

/** The points that a level needs, the points for a defeated monster there, and the stars for the time that is left. */
export const pointsNeeded = (level: number): number => (level < 3 ? 100 + 50 * level : 250);
export const monsterPoints = (level: number): number => Math.ceil(level / 2) + 1;
export const starsFor = (timeLeft: number): number => (timeLeft >= 30 ? 3 : timeLeft < 10 ? 1 : 2);
