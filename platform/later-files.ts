import { type Load, loadInTurn } from './loading.ts';

/**
 * Files that a game loads after its first screen: named groups, in the order in which a player needs them. A screen
 * names the groups it needs; until they are loaded, its kit shows a waiting sign.
 */
export class LaterFiles {
  private readonly asked = new Map<string, Promise<void>>();
  private readonly arrived = new Set<string>();

  constructor(private readonly groups: Readonly<Record<string, readonly Load[]>>) {}

  /** Loads the groups one after another. Call it once the first screen is shown. */
  async start(): Promise<void> {
    for (const name of Object.keys(this.groups)) await this.want(name);
  }

  has(names: readonly string[]): boolean {
    return names.every((name) => this.arrived.has(name) || !this.groups[name]);
  }

  /** Loads a group now, out of turn, because a screen is waiting for it. Never rejects. */
  want(name: string): Promise<void> {
    let loading = this.asked.get(name);
    if (!loading) {
      loading = loadInTurn([this.groups[name] ?? []]).then(() => void this.arrived.add(name));
      this.asked.set(name, loading);
    }
    return loading;
  }
}
