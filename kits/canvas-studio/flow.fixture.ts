import { expect, vi } from 'vitest';
import type { KitConfig } from './config.ts';
import { Studio } from './studio.ts';
import { hand, testWorld } from './test-world.fixture.ts';

type Options = Parameters<typeof testWorld>[0] & {
  /** More global variables for the page. */
  page?: object;
};

/** Opens a game and waits for its first screen. The test then taps areas by name. */
export async function openStudioGame<Game>(
  { config, start }: { config: KitConfig; start: (studio: Studio) => Game },
  { page, ...options }: Options = {},
) {
  const it = testWorld(options);
  Object.assign(it.host.page, page);
  const studio = new Studio(config, it.world);
  const game = start(studio);
  // Some games load at once. Others wait until the page calls this function.
  (it.host.page as { extGameLoad?: () => void }).extGameLoad?.();
  await vi.waitFor(() => expect(studio.gameState).toBe('start'), 5000);
  const { tap, ...fingers } = hand(studio);
  return {
    ...it,
    ...fingers,
    studio,
    game,
    /** Taps these areas one after another, and waits a moment after each. Returns the screen that is open then. */
    go(...names: string[]) {
      for (const name of names) {
        tap(name);
        it.frames.play(0.6);
      }
      return studio.gameState;
    },
    /** Opens the credits, and double-clicks on BACK. Returns whether that led out of the game. */
    leavesByDoubleClick(credits: string): boolean {
      tap(credits);
      const [x, y] = studio.userInput.aHitAreas.find(({ id }) => id === 'backFromCredits')!.middle(studio.canvas);
      for (let i = 0; i < 2; i++) {
        it.frames.play(0.2);
        fingers.down(x, y);
        fingers.up(x, y);
      }
      return it.host.calls.flat().includes('moreGamesLink');
    },
    areas: () => [...new Set(studio.userInput.aHitAreas.map((area) => area.id))],
  };
}
