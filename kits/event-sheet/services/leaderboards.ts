/** The host app's leaderboards. The host may put an object of this form on the page as `leaderboards`. */
interface LeaderboardPlugin {
  isLoggedIn?(): boolean;
  logIn?(): void;
  submitScore?(board: string, score: number): void;
  open?(board: string): void;
}

/** Without the host's leaderboards nothing happens, and no game fails because of them. */
export class Leaderboards {
  constructor(private readonly page: object = window) {}

  /** Whether the player can be offered to see them. */
  get areThere(): boolean {
    let there = false;
    this.use(({ open }) => {
      there = typeof open === 'function';
    });
    return there;
  }

  submit(board: string, score: number): void {
    this.use((plugin) => plugin.submitScore?.(board, score));
  }

  /** Somebody who isn't logged in is asked to do that first. */
  open(board: string): void {
    this.use((plugin) => (plugin.isLoggedIn?.() === false ? plugin.logIn?.() : plugin.open?.(board)));
  }

  private use(act: (plugin: LeaderboardPlugin) => void): void {
    try {
      const plugin = (this.page as { leaderboards?: LeaderboardPlugin }).leaderboards;
      if (plugin) act(plugin);
    } catch (error) {
      console.warn('the host refused its leaderboards', error);
    }
  }
}
