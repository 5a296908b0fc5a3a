/** The host app's leaderboards. The host may put an object of this form on the page as `leaderboards`. */
interface LeaderboardPlugin {
  isLoggedIn?(): boolean;
  logIn?(): void;
  submitScore?(board: string, score: number): void;
  open?(board: string): void;
}

/** Uses the host's leaderboards. If they are missing or fail, nothing happens. */
export class Leaderboards {
  constructor(private readonly page: object = window) {}

  /** Whether the host can show leaderboards. */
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

  /** Opens a leaderboard. Players who aren't logged in are asked to log in instead. */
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
