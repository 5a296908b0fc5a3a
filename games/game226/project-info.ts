import { type TextStore, wholeNumber } from '../../platform/storage.ts';

/** What outlives a game: settings, best results, and how the last game ended. */
interface ProjectInfo {
  guideOn: number;
  /** 1 to 5: how strong the computer is. */
  aiRating: number;
  bestScore: number;
  /** In frames, 60 a second; 0 for none. */
  bestTime: number;
  numGames: number;
  /** 1 against the computer, 2 for two players. */
  mode: 1 | 2;
  levelName: string;
  tutorial: boolean;
  lastBreaker: 'p1' | 'p2' | 'none';
  /** The last game ended with a cleared table: the next goes on from its score. */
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

/** Takes over what is stored, and stores what is missing. Rubbish counts as missing, but stays where it is. */
export function readStored(info: ProjectInfo, store: TextStore): void {
  for (const name of Object.keys(STORED) as StoredName[]) {
    const [first, low, high] = STORED[name];
    const text = store.read(name);
    info[name] = wholeNumber(text, first, low, high);
    if (text === null) store.write(name, String(first));
  }
}

/** The game may be open in another window, too: what was reached there isn't lost. */
export function catchUp(info: ProjectInfo, store: TextStore): void {
  const stored = { ...info };
  readStored(stored, store);
  info.bestScore = Math.max(info.bestScore, stored.bestScore);
  info.numGames = Math.max(info.numGames, stored.numGames);
  // 0 is no time yet.
  info.bestTime = Math.min(info.bestTime || stored.bestTime, stored.bestTime || info.bestTime);
}

export function keep(info: ProjectInfo, store: TextStore, name: StoredName, value: number): void {
  info[name] = value;
  store.write(name, String(value));
}
