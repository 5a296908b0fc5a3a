import type { OpenGame } from './open-game.ts';

/**
 * How to get into a game: the default export of its `way.ts`. Tests and the bench use it, at 844 × 390 or, for a game
 * that is held upright, 390 × 844.
 */
export interface Way {
  /** True on the page as soon as the first screen can be used. */
  ready: string;
  /** Goes from the first screen into play. */
  toPlay(game: OpenGame): Promise<void>;
  /** Does what a player does, for a few seconds. */
  play?(game: OpenGame): Promise<void>;
}
