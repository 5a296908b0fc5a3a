import { Table, textOf } from '../../kits/event-sheet/documents/table.ts';
import gametext from './assets/gametext.json';

/** A row for each text, a column for each language. */
export const gameTextArray = new Table();
gameTextArray.load(JSON.stringify(gametext));

const LANGUAGES = ['en', 'es', 'fr', 'de'];
/** The column of a language, by its two-letter code. Languages without texts get English. */
export const languageIdOf = (language: string): number => Math.max(0, LANGUAGES.indexOf(language));

export const TEXT = {
  credits: 0,
  pickLevel: 2,
  level: 3,
  paused: 4,
  victory: 5,
  youLost: 6,
  outOfTime: 7,
  gameCompleted: 9,
  /** The first of the tutorial's five lines. */
  tutorialLine: 10,
  pleaseWait: 17,
  getPoints: 18,
  tutorial: 19,
} as const;

export const say = (row: number, language: number): string => textOf(gameTextArray, row, language);
