import { LaterFiles } from '../../platform/later-files.ts';
import type { Load } from '../../platform/loading.ts';

/** Groups of files by name, in the order in which a player comes to them. */
export type LaterGroups = Readonly<Record<string, readonly Load[]>>;

/** What comes behind the first screen: loading screens ask how much of it is there. */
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

  /** A screen waits for them. They come one after the other: the last one may play with what the others brought. */
  async want(names: readonly string[]): Promise<void> {
    for (const name of names) await this.files.want(name);
  }

  /** How much of these groups is there, from 0 to 1. */
  part(names: readonly string[] = Object.keys(this.groups)): number {
    if (this.has(names)) return 1;
    const known = names.filter((name) => this.groups[name]);
    const sum = (count: (name: string) => number) => known.reduce((all, name) => all + count(name), 0);
    // The last file has come a moment before its group is done.
    return Math.min(0.99, sum((name) => this.there[name]!) / sum((name) => this.groups[name]!.length));
  }
}
