import type { LocalSaves } from '../app/local-saves.ts';

const NAME = 'bestTime';

/** The stored best time of an assembly, in whole seconds. 0 if there is none. */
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
