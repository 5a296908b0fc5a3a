import { Table } from '../../../kits/event-sheet/documents/table.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { LEVEL_COUNT } from './levels.ts';

const KEY = 'arrDataSaved';
export const MOST_STARS = 3;

/** The most stars that the player has won on each level, stored on the device. */
export class Stars {
  starsArray: Table;
  /** The text that this page last read from the store, or wrote to it. */
  private text: string | null;

  constructor(private readonly store: TextStore) {
    this.text = store.read(KEY);
    this.starsArray = tableOf(this.text);
  }

  /** Returns a valid number of stars, whatever is stored. */
  of(level: number): number {
    return starsIn(this.starsArray, level);
  }

  /** Stores the stars of a level if they are more than before. */
  win(level: number, stars: number): void {
    this.addOthers();
    if (stars <= this.of(level)) return;
    this.starsArray.set(stars, level);
    const text = this.starsArray.toText();
    if (this.store.write(KEY, text)) this.text = text;
  }

  /** Adds stars that the player has won in another window of the game. */
  addOthers(): void {
    const text = this.store.read(KEY);
    if (text === null || text === this.text) return;
    this.text = text;
    const others = tableOf(text);
    for (let level = 0; level < LEVEL_COUNT; level++)
      if (starsIn(others, level) > this.of(level)) this.starsArray.set(starsIn(others, level), level);
  }
}

function tableOf(text: string | null): Table {
  const table = new Table();
  table.load(text ?? '');
  table.resize(LEVEL_COUNT, 1, 1);
  return table;
}

const starsIn = (table: Table, level: number): number =>
  Math.min(MOST_STARS, Math.max(0, Math.floor(Number(table.at(level))) || 0));
