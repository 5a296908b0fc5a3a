import type { Pictures } from '../../kits/event-sheet/view/pictures.ts';
import table from './assets/tables/creatures.json';

const numberOf = (team: number) => String(team).padStart(2, '0');
/** The pictures of a limb of a team's creature. */
export const pictureOf = (team: number, part: string) => `${numberOf(team)} ${part}`;

/** The creatures' pictures: each team's are loaded when it is about to play. */
export class Creatures {
  private readonly wanted = new Set<number>();

  constructor(private readonly pictures: Pick<Pictures, 'loadSheet' | 'frames'>) {}

  has(team: number): boolean {
    return this.pictures.frames(pictureOf(team, 'head')).length > 0;
  }

  load(team: number): void {
    if (this.wanted.has(team)) return;
    this.wanted.add(team);
    // The sheet says first what each is a part of.
    const named = Object.entries(table).map(([name, place]) => [name.slice(name.indexOf('/') + 1), place] as const);
    const own = named.filter(([name]) => name.startsWith(`${numberOf(team)} `));
    void this.pictures.loadSheet('images/creatures.webp', Object.fromEntries(own)).then(() => {
      // What can't be had now is asked for again before the next match.
      if (!this.has(team)) this.wanted.delete(team);
    });
  }
}
