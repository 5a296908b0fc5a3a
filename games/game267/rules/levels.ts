import { Table } from '../../../kits/event-sheet/documents/table.ts';
import enemies from '../data/enemies.json';
import levels from '../data/levels.json';

const read = (document: object): Table => {
  const table = new Table();
  table.load(JSON.stringify(document));
  return table;
};

/** A row for each kind of monster: walking speed in units a second, and health. A full shot takes 60. */
const KINDS = read(enemies);
/** The kinds that a level sends, each drawn as often as the others. */
const SENDS = read(levels);

export const LEVEL_COUNT = SENDS.width;

export const kindOf = (kind: number) => ({ speed: Number(KINDS.at(kind, 0)), health: Number(KINDS.at(kind, 1)) });

/** The monster that shows a level. */
export const leaderOf = (level: number): number => LEADERS[level]!;
const LEADERS = [1, 9, 12, 6, 4, 2, 9, 7, 5, 10, 13, 11, 11, 4, 2, 8, 6, 14, 8, 3];

export interface Level {
  kinds: readonly [number, number, number];
  /** Seconds between two arrivals, how many come together, and how many there are at most. */
  every: number;
  together: number;
  most: number;
  /** Times the walking speed of the kind. */
  speed: number;
  /** Seconds for which the goal is shut after a goal, and the keeper's width. */
  rest: number;
  keeper: number;
  /** Seconds between two cars, and their speed. */
  cars: number;
  carSpeed: number;
  /** How far down the sides of the pitch they may come in. */
  flank: number;
  /** They come from both sides at once. */
  pincer: boolean;
}

type Pace = Pick<Level, 'every' | 'together' | 'most' | 'speed'>;
type Numbers = readonly [
  arrivals: readonly [number, number, number, number],
  goal: readonly [number, number],
  cars: readonly [number, number],
  flank?: number,
  pincer?: boolean,
];

const pace = ([every, together, most, speed]: Numbers[0]): Pace => ({ every, together, most, speed });

/** Tuned on simulated people: each level is won by fewer than the one before, the last by few. */
const NUMBERS: readonly Numbers[] = [
  // every, together, most, speed    rest, keeper   cars, their speed
  [[3.5, 1, 10, 0.8], [4.5, 0], [12, 70], 60],
  [[3.5, 1, 12, 0.9], [3.2, 0], [8, 75], 110],
  [[2.2, 1, 12, 1.24], [2.5, 0], [7, 80], 120],
  [[7, 2, 16, 1.6], [2, 0], [4.5, 80], 120],
  [
    [4, 7, 30, 0.76],
    [3, 0],
    [8, 90],
  ],
  [
    [1.25, 1, 20, 1.3],
    [1.5, 0],
    [3.5, 90],
  ],
  [
    [2.8, 1, 20, 1.26],
    [1.5, 50],
    [3.5, 95],
  ],
  [[2, 2, 20, 0.86], [3, 50], [9, 100], 160, true],
  [
    [1.2, 1, 24, 0.9],
    [1.5, 50],
    [4.5, 100],
  ],
  [
    [11.5, 6, 30, 1.36],
    [1.5, 60],
    [4, 100],
  ],
  [
    [1.25, 1, 20, 1.05],
    [2, 60],
    [5, 110],
  ],
  [
    [1.15, 1, 20, 1.05],
    [2, 60],
    [5, 110],
  ],
  [
    [2.4, 2, 24, 0.98],
    [1.5, 70],
    [3.5, 150],
  ],
  [
    [3, 5, 30, 1.26],
    [2, 70],
    [6.5, 120],
  ],
  [
    [1.2, 1, 24, 1.8],
    [1.5, 70],
    [2.5, 100],
  ],
  [
    [1.2, 1, 24, 0.94],
    [1.5, 90],
    [4, 130],
  ],
  [
    [5.2, 4, 30, 1.17],
    [1.5, 80],
    [4.5, 140],
  ],
  [[2.2, 2, 24, 0.84], [1.8, 80], [5, 140], 160, true],
  [
    [3.6, 2, 30, 1.04],
    [1.5, 90],
    [4, 150],
  ],
  [[8.2, 4, 40, 1.12], [1.5, 90], [4, 150], 160, true],
];

/** The page may have set any number. */
export function levelOf(number: number): Level {
  const level = Math.min(LEVEL_COUNT - 1, Math.max(0, Math.floor(number) || 0));
  const [arrivals, [rest, keeper], [cars, carSpeed], flank = 160, pincer = false] = NUMBERS[level]!;
  const kinds = [0, 1, 2].map((layer) => Number(SENDS.at(level, 1, layer))) as [number, number, number];
  return { kinds, ...pace(arrivals), rest, keeper, cars, carSpeed, flank, pincer };
}

/** What a level asks for, what a finished monster is worth there, and the stars for the time that is left. */
export const pointsNeeded = (level: number): number => (level < 3 ? 100 + 50 * level : 250);
export const monsterPoints = (level: number): number => Math.ceil(level / 2) + 1;
export const starsFor = (timeLeft: number): number => (timeLeft >= 30 ? 3 : timeLeft < 10 ? 1 : 2);
