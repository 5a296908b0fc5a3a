import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Game } from '../games.ts';
import type { OpenGame } from './open-game.ts';

/** How to get into a game: the default export of its `way.ts`. */
export interface Way {
  /** An expression that is true on the page as soon as the first screen can be used. */
  ready: string;
  /** Goes from the first screen into play. */
  toPlay(game: OpenGame): Promise<void>;
  /** Does what a player does, for a few seconds. */
  play?(game: OpenGame): Promise<void>;
  /** Makes the game save its record, as at the end of a match. Trials then check that nothing was lost. */
  save?(game: OpenGame): Promise<void>;
}

/** A game's way, and the window size for which it is written. */
export async function wayInto(game: Game): Promise<{ way: Way; width: number; height: number }> {
  const { default: way } = (await import(pathToFileURL(join(game.path, 'way.ts')).href)) as { default: Way };
  return game.orientation === 'portrait' ? { way, width: 390, height: 844 } : { way, width: 844, height: 390 };
}
