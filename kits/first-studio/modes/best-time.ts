import type { LocalSaves } from '../app/local-saves.ts';

const NAME = 'bestTime';

/** The quickest assembly in whole seconds, as it is stored; 0 while there is none. */
export class BestTime {
  constructor(private readonly saves: LocalSaves) {}

  get seconds(): number {
    const stored = this.saves.getVar(NAME);
    return typeof stored === 'number' && stored > 0 ? Math.floor(stored) : 0;
  }
  set seconds(seconds: number) {
    if (seconds !== this.seconds) this.saves.setVar(NAME, seconds);
  }
}
