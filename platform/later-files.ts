import { type Load, loadInTurn } from './loading.ts';

/**
 * What a game loads behind its first screen: groups by name, in the order in which a player comes to them. A screen names
 * the groups that it needs, and its kit shows that it waits until they are there.
 */
export class LaterFiles {
  private readonly asked = new Map<string, Promise<void>>();
  private readonly arrived = new Set<string>();

  constructor(private readonly groups: Readonly<Record<string, readonly Load[]>>) {}

  /** Loads one group after the other. Call it when the first screen shows. */
  async start(): Promise<void> {
    for (const name of Object.keys(this.groups)) await this.want(name);
  }

  has(names: readonly string[]): boolean {
    return names.every((name) => this.arrived.has(name) || !this.groups[name]);
  }

  /** Somebody waits for it: it doesn't wait for its turn. Settles in any case, as each `Load` does. */
  want(name: string): Promise<void> {
    let loading = this.asked.get(name);
    if (!loading) {
      loading = loadInTurn([this.groups[name] ?? []]).then(() => void this.arrived.add(name));
      this.asked.set(name, loading);
    }
    return loading;
  }
}
