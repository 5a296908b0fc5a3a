import { type NumberField, numberRecord, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { askHighscores, type Highscores, readHighscores } from './highscores.ts';
import { LEVELS } from './levels.ts';

/** States of a level; above `open` it has been won, with one star more each. */
export const LOCKED = 0;
export const OPEN = 1;
const THREE_STARS = 4;
const HIGHEST = 999_999;

const levels = Array.from({ length: LEVELS }, (_, i) => i);
const stateField = (level: number) => 2 * level + 1;
const scoreField = (level: number) => 2 * level + 2;

const fields: NumberField[] = [
  { first: 0, within: [0, 0] },
  ...levels.flatMap((level): NumberField[] => [
    { first: level === 0 ? OPEN : LOCKED, within: [LOCKED, THREE_STARS] },
    { first: 0, within: [0, HIGHEST] },
  ]),
];

/** Stars and scores of all levels, and the host's list of challenge runs. */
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
    // Some level must be there to be played next, whatever was stored.
    const next = levels.find((level) => this.getLevelData(level).levelState <= OPEN);
    if (this.getLastUnlockedLevel() < 0 && next !== undefined) this.aLevelStore[stateField(next)] = OPEN;
  }

  getLevelData(level: number): { levelState: number; score: number } {
    return { levelState: this.aLevelStore[stateField(level)]!, score: this.aLevelStore[scoreField(level)]! };
  }

  /** The state is the latest one, the score the best. */
  setLevelData(level: number, state: number, score: number): void {
    // The open range of the start screen isn't a level.
    if (!levels.includes(level)) return;
    this.aLevelStore[stateField(level)] = state;
    this.aLevelStore[scoreField(level)] = Math.max(score, this.aLevelStore[scoreField(level)]!);
    this.saveData();
  }

  getTotalScore(): number {
    return levels.reduce((sum, level) => sum + this.getLevelData(level).score, 0);
  }

  /** The level to be won next; -1 when all are won. */
  getLastUnlockedLevel(): number {
    return levels.findIndex((level) => this.getLevelData(level).levelState === OPEN);
  }

  readonly setHighscores = (record: unknown): void => {
    this.oHighscoreData = readHighscores(record);
  };

  setChallengeHighscore(score: number): void {
    askHighscores(this.page, this.setHighscores, score);
  }

  /** Best challenge run that the host knows of. */
  get challengeBest(): number {
    return this.oHighscoreData.stats.ever.highscore;
  }
}
