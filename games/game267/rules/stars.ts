import { Table } from '../../../kits/event-sheet/documents/table.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { LEVEL_COUNT } from './levels.ts';

const KEY = 'arrDataSaved';
export const MOST_STARS = 3;

/** The most stars that the player has won on each level, kept on the device. */
export class Stars {
  starsArray = new Table();

  constructor(private readonly store: TextStore) {
    this.starsArray.load(store.read(KEY) ?? '');
    this.starsArray.resize(LEVEL_COUNT, 1, 1);
  }

  /** Whatever is stored, it is a number of stars. */
  of(level: number): number {
    return Math.min(MOST_STARS, Math.max(0, Math.floor(Number(this.starsArray.at(level))) || 0));
  }

  /** Keeps them where they are more than before. */
  win(level: number, stars: number): void {
    if (stars <= this.of(level)) return;
    this.starsArray.set(stars, level);
    this.store.write(KEY, this.starsArray.toText());
  }
}
