import type { Pictures } from '../../kits/event-sheet/view/pictures.ts';
import table from './assets/tables/creatures.json';

const numberOf = (team: number) => String(team).padStart(2, '0');
/** The name of the pictures that show a limb of a team's creature. */
export const pictureOf = (team: number, part: string) => `${numberOf(team)} ${part}`;

/** Pictures of the creatures. A team's pictures are loaded when the team is about to play. */
export class Creatures {
  private readonly wanted = new Set<number>();

  constructor(private readonly pictures: Pick<Pictures, 'loadSheet' | 'frames'>) {}

  has(team: number): boolean {
    return this.pictures.frames(pictureOf(team, 'head')).length > 0;
  }

  load(team: number): void {
    if (this.wanted.has(team)) return;
    this.wanted.add(team);
    // Names in the sheet begin with the name of an object. Remove that part.
    const named = Object.entries(table).map(([name, place]) => [name.slice(name.indexOf('/') + 1), place] as const);
    const own = named.filter(([name]) => name.startsWith(`${numberOf(team)} `));
    void this.pictures.loadSheet('images/creatures.webp', Object.fromEntries(own)).then(() => {
      // If the pictures can't be loaded now, try again before the next match.
      if (!this.has(team)) this.wanted.delete(team);
    });
  }
}
