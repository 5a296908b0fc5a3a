import { type NumberField, numberRecord, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { askHighscores, type Highscores, readHighscores } from './highscores.ts';
import { LEVELS } from './levels.ts';

/** States of a level. Each star of a won level adds 1 to `OPEN`. */
export const LOCKED = 0;
export const OPEN = 1;
const THREE_STARS = 4;
const HIGHEST = 999_999;

const levels = Array.from({ length: LEVELS }, (_, i) => i);
const stateField = (level: number) => 2 * level + 1;
const scoreField = (level: number) => 2 * level + 2;

const fields: NumberField[] = [
  // Unused, but stored records begin with this field.
  { first: 0, within: [0, 0] },
  ...levels.flatMap((level): NumberField[] => [
    { first: level === 0 ? OPEN : LOCKED, within: [LOCKED, THREE_STARS] },
    { first: 0, within: [0, HIGHEST] },
  ]),
];

/** Stars and scores of all levels, and the host's highscores for the challenge. */
export class ArcheryRecord extends SaveDataHandler {
  oHighscoreData: Highscores = readHighscores(null);

  constructor(
    saveDataId: string,
    store: TextStore,
    private readonly page: object,
  ) {
    super(saveDataId, store, numberRecord(fields));
    askHighscores(page, this.setHighscores);
  }

  override setInitialData(): void {
    super.setInitialData();
    // One level must be open, whatever was stored, unless all are won.
    const next = levels.find((level) => this.getLevelData(level).levelState <= OPEN);
    if (this.getLastUnlockedLevel() < 0 && next !== undefined) this.aLevelStore[stateField(next)] = OPEN;
  }

  getLevelData(level: number): { levelState: number; score: number } {
    return { levelState: this.aLevelStore[stateField(level)]!, score: this.aLevelStore[scoreField(level)]! };
  }

  /** Stores the latest state of a level, and its best score. */
  setLevelData(level: number, state: number, score: number): void {
    // The range behind the start screen isn't a level.
    if (!levels.includes(level)) return;
    this.aLevelStore[stateField(level)] = state;
    this.aLevelStore[scoreField(level)] = Math.max(score, this.aLevelStore[scoreField(level)]!);
    this.saveData();
  }

  getTotalScore(): number {
    return levels.reduce((sum, level) => sum + this.getLevelData(level).score, 0);
  }

  /** The level that the player must win next, or -1 if all are won. */
  getLastUnlockedLevel(): number {
    return levels.findIndex((level) => this.getLevelData(level).levelState === OPEN);
  }

  readonly setHighscores = (record: unknown): void => {
    this.oHighscoreData = readHighscores(record);
  };

  setChallengeHighscore(score: number): void {
    askHighscores(this.page, this.setHighscores, score);
  }

  /** The player's best challenge run in the host's lists. */
  get challengeBest(): number {
    return this.oHighscoreData.stats.ever.highscore;
  }
}
