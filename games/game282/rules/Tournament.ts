import { wholeNumber } from '../../../platform/storage.ts';
import type { Settings } from './settings.ts';
import type { Level } from './tuning.ts';

const UNLOCKED = 'level_wendlecroft';
const SCORE = 'score_wendlecroft_';

/** The store for the player's progress. All values are texts. */
interface Progress {
  getItem(key: string): string | null;
  saveItem(key: string, value: unknown): void;
  removeItem(key: string): void;
}

export const storedKeys = (levels: number): string[] => [
  UNLOCKED,
  ...Array.from({ length: levels }, (_, i) => SCORE + i),
];

/** The tournament: its levels, the current level, and the progress of the player. */
export class Tournament {
  _iCurrentLevel = 0;

  constructor(
    private readonly levels: readonly Level[],
    private readonly settings: Settings,
    private readonly progress: Progress,
  ) {}

  loadLevel(index: number): void {
    const level = this.levels[index];
    if (!level) return;
    this._iCurrentLevel = index;
    this.settings.POINTS_TO_WIN = level.points_to_win;
    this.settings.CPU_SPEED_STICKS = level.cpu_speed_sticks;
  }

  nextLevel(): void {
    this.loadLevel(this._iCurrentLevel + 1);
  }

  /** The number of the next level, counted from 1. */
  getNextLevel(): number {
    return this._iCurrentLevel + 2;
  }

  getCurrentLevel(): number {
    return this._iCurrentLevel;
  }

  getNumLevel(): number {
    return this.levels.length;
  }

  isLast(): boolean {
    return this._iCurrentLevel === this.levels.length - 1;
  }

  /**
   * The number of the highest open level, counted from 1. After the last level is won, it is one more than the number
   * of levels.
   */
  readUnlocked(): number {
    return Math.max(1, wholeNumber(this.progress.getItem(UNLOCKED), 1));
  }

  /**
   * `known`: the highest open level when the player chose this level. Another window may have opened more levels since
   * then.
   */
  unlockNext(known: number): void {
    const next = this.getNextLevel();
    if (known < next && this.readUnlocked() < next) this.progress.saveItem(UNLOCKED, next);
  }

  storeScore(score: number): void {
    this.progress.saveItem(SCORE + this._iCurrentLevel, score);
  }

  /** The sum of the scores of all levels. */
  totalScore(): number {
    return this.levels.reduce((sum, _, i) => sum + wholeNumber(this.progress.getItem(SCORE + i), 0), 0);
  }

  /** Locks the levels again, and sets the scores of played levels to 0. */
  erase(): void {
    this.progress.removeItem(UNLOCKED);
    this.levels.forEach((_, i) => {
      if (this.progress.getItem(SCORE + i) !== null) this.progress.saveItem(SCORE + i, 0);
    });
  }
}
