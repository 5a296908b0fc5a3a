import { LaterFiles } from '../../platform/later-files.ts';
import type { Load } from '../../platform/loading.ts';

/** Groups of files by name, in the order in which players need them. */
export type LaterGroups = Readonly<Record<string, readonly Load[]>>;

/** The files that are loaded after the first screen. Loading screens ask how much of them has arrived. */
export class Later {
  private readonly files: LaterFiles;
  private readonly there: Record<string, number> = {};

  constructor(private readonly groups: LaterGroups) {
    const counted = Object.entries(groups).map(([name, loads]) => {
      this.there[name] = 0;
      return [name, loads.map((load) => () => load().then(() => void this.there[name]!++))] as const;
    });
    this.files = new LaterFiles(Object.fromEntries(counted));
  }

  start(): Promise<void> {
    return this.files.start();
  }

  has(names: readonly string[]): boolean {
    return this.files.has(names);
  }

  /** Loads the groups that a screen waits for, one after another: the last one may use files of the others. */
  async want(names: readonly string[]): Promise<void> {
    for (const name of names) await this.files.want(name);
  }

  /** The share of these groups that has arrived, from 0 to 1. */
  part(names: readonly string[] = Object.keys(this.groups)): number {
    if (this.has(names)) return 1;
    const known = names.filter((name) => this.groups[name]);
    const sum = (count: (name: string) => number) => known.reduce((all, name) => all + count(name), 0);
    // Not 1 yet, because a group is complete only a moment after its last file has arrived.
    return Math.min(0.99, sum((name) => this.there[name]!) / sum((name) => this.groups[name]!.length));
  }
}
