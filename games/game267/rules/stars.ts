import { Table } from '../../../kits/event-sheet/documents/table.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { LEVEL_COUNT } from './levels.ts';

const KEY = 'arrDataSaved';
export const MOST_STARS = 3;

/** The most stars that the player has won on each level, kept on the device. */
export class Stars {
  starsArray: Table;
  /** What this page has last read or written. */
  private text: string | null;

  constructor(private readonly store: TextStore) {
    this.text = store.read(KEY);
    this.starsArray = tableOf(this.text);
  }

  /** Whatever is stored, it is a number of stars. */
  of(level: number): number {
    return starsIn(this.starsArray, level);
  }

  /** Keeps them where they are more than before. */
  win(level: number, stars: number): void {
    this.addOthers();
    if (stars <= this.of(level)) return;
    this.starsArray.set(stars, level);
    const text = this.starsArray.toText();
    if (this.store.write(KEY, text)) this.text = text;
  }

  /** The game may be open in another window, too: what was won there counts as well. */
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
