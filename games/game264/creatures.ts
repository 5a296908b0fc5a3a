import type { Pictures } from '../../kits/event-sheet/view/pictures.ts';
import table from './assets/tables/creatures.json';

const numberOf = (team: number) => String(team).padStart(2, '0');
/** What all pictures of a team's creature begin with. */
export const animationOf = (team: number, part: string) => `${numberOf(team)} ${part}`;

/** The creatures' pictures: each team's are loaded when it is about to play. */
export class Creatures {
  private readonly wanted = new Set<number>();

  constructor(private readonly pictures: Pick<Pictures, 'loadSheet'>) {}

  load(team: number): void {
    if (this.wanted.has(team)) return;
    this.wanted.add(team);
    const own = Object.entries(table).filter(([name]) => name.includes(`/${numberOf(team)} `));
    void this.pictures.loadSheet('images/creatures.webp', Object.fromEntries(own));
  }
}
