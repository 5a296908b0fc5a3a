import { type TextStore, wholeNumber } from '../../platform/storage.ts';

/** Data that outlives a match: settings, best results, and how the last match ended. */
interface ProjectInfo {
  guideOn: number;
  /** The computer's strength, from 1 to 5. */
  aiRating: number;
  bestScore: number;
  /** In frames, 60 per second. 0 means that there is no best time yet. */
  bestTime: number;
  numGames: number;
  /** 1 is a match against the computer, 2 a match of two players. */
  mode: 1 | 2;
  levelName: string;
  tutorial: boolean;
  lastBreaker: 'p1' | 'p2' | 'none';
  /** Whether the last match ended with an empty table. Then the next match continues from its score. */
  levelComplete: boolean;
  score: number;
}

const STORED = {
  guideOn: [1, 0, 1],
  aiRating: [2, 1, 5],
  bestScore: [0, 0, 1e9],
  numGames: [0, 0, 1e9],
  bestTime: [0, 0, 1e9],
} as const satisfies Partial<Record<keyof ProjectInfo, readonly [first: number, low: number, high: number]>>;
type StoredName = keyof typeof STORED;

export const newProjectInfo = (): ProjectInfo => ({
  guideOn: 1,
  aiRating: 2,
  bestScore: 0,
  bestTime: 0,
  numGames: 0,
  mode: 1,
  levelName: '',
  tutorial: false,
  lastBreaker: 'none',
  levelComplete: false,
  score: 0,
});

/**
 * Reads the stored values, and stores the default for each missing one. An invalid text is ignored, but not
 * overwritten.
 */
export function readStored(info: ProjectInfo, store: TextStore): void {
  for (const name of Object.keys(STORED) as StoredName[]) {
    const [first, low, high] = STORED[name];
    const text = store.read(name);
    info[name] = wholeNumber(text, first, low, high);
    if (text === null) store.write(name, String(first));
  }
}

/** The game may be open in two windows. This takes over better results that the other window has stored. */
export function catchUp(info: ProjectInfo, store: TextStore): void {
  const stored = { ...info };
  readStored(stored, store);
  info.bestScore = Math.max(info.bestScore, stored.bestScore);
  info.numGames = Math.max(info.numGames, stored.numGames);
  // 0 means that there is no best time yet.
  info.bestTime = Math.min(info.bestTime || stored.bestTime, stored.bestTime || info.bestTime);
}

export function keep(info: ProjectInfo, store: TextStore, name: StoredName, value: number): void {
  info[name] = value;
  store.write(name, String(value));
}
