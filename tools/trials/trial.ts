import { join } from 'node:path';
import type { Collection } from '../bed/collection.ts';
import type { OpenGame, OpenOptions } from '../bed/open-game.ts';
import type { Way } from '../bed/way.ts';
import { type Game, ROOT } from '../games.ts';

/** The game that is being tested, and how to open it. */
export interface Tried {
  game: Game;
  way: Way;
  width: number;
  height: number;
  open(options?: OpenOptions): Promise<OpenGame>;
}

/** A test of something that may go wrong for players. `run` returns the faults that it has found. */
export interface Trial {
  name: string;
  run(tried: Tried): Promise<string[]>;
}

export function triedIn(collection: Collection, game: Game, way: Way, width: number, height: number): Tried {
  const size = { width, height };
  return {
    game,
    way,
    ...size,
    open: (options = {}) => collection.open(game.folder, { ...size, query: 'ads=none', ...options }),
  };
}

/** Seconds until a game must be playable, whatever is missing. Slow files take some time. */
const PATIENCE = 60;
// Messages about files that the trial itself holds back.
const EXPECTED = /Failed to load resource|^no (picture|sound|file)|Unexpected token '<'/;

export const picturePath = (folder: string, name: string) => `shots/try-${folder}-${name.replace(/\W+/g, '-')}.png`;

/** Opens a game, waits for its first screen and calls `then`, by default the way into play. Returns what went wrong. */
export async function start(
  { game, way, open }: Tried,
  name: string,
  options: OpenOptions,
  then: (open: OpenGame) => Promise<unknown> = way.toPlay,
): Promise<string[]> {
  const opened = await open(options);
  const faults: string[] = [];
  try {
    await opened.until(way.ready, PATIENCE);
    const found = await then(opened);
    if (Array.isArray(found)) faults.push(...found);
    await opened.wait(1);
  } catch (error) {
    const picture = picturePath(game.folder, name);
    await opened.shot(join(ROOT, picture)).catch(() => undefined);
    faults.push(`stopped: ${String(error).split('\n')[0]} (${picture})`);
  }
  faults.push(...opened.faults.filter((fault) => !EXPECTED.test(fault)));
  await opened.close();
  return faults;
}
