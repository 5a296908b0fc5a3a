import type { Services } from '../../kits/event-sheet/services.ts';
import s01 from './assets/tables/stripes01.json';
import s02 from './assets/tables/stripes02.json';
import s03 from './assets/tables/stripes03.json';
import s04 from './assets/tables/stripes04.json';
import s05 from './assets/tables/stripes05.json';
import s06 from './assets/tables/stripes06.json';
import s07 from './assets/tables/stripes07.json';
import s08 from './assets/tables/stripes08.json';
import s09 from './assets/tables/stripes09.json';
import s10 from './assets/tables/stripes10.json';
import s11 from './assets/tables/stripes11.json';
import s12 from './assets/tables/stripes12.json';
import s13 from './assets/tables/stripes13.json';
import s14 from './assets/tables/stripes14.json';

const TABLES = [s01, s02, s03, s04, s05, s06, s07, s08, s09, s10, s11, s12, s13, s14];

/** Patterns on the shooter's shirt. Each is loaded when a team that wears it is about to play. */
export class Patterns {
  private readonly wanted = new Set<number>();

  constructor(private readonly pictures: Pick<Services['pictures'], 'loadSheet' | 'frames'>) {}

  /** Loads a pattern by its number, which begins at 1. */
  load(pattern: number): void {
    const table = TABLES[pattern - 1];
    if (!table || this.wanted.has(pattern)) return;
    this.wanted.add(pattern);
    const number = String(pattern).padStart(2, '0');
    void this.pictures.loadSheet(`images/stripes${number}.webp`, table).then(() => {
      // If the pictures can't be loaded now, try again before the next match.
      if (this.pictures.frames(`s${number}`).length === 0) this.wanted.delete(pattern);
    });
  }
}
