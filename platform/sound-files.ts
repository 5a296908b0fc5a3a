import type { Load } from './loading.ts';
import type { Clips, SoundFormat, Sounds } from './sound.ts';

/** A game's `tables/sounds.json`. `sprites` are files with several sounds, `loops` files with one loop each. */
export interface SoundTable {
  /** Each value is a `Clips`; the type of imported JSON is less exact. */
  sprites?: Record<string, object>;
  loops?: Record<string, readonly number[]>;
}

/** Name of the file that holds only the first screen's button sounds. */
export const FIRST_FILE = 'first';

/** A game's sound files, grouped by when they are needed. */
interface SoundLoads {
  /** Loaded before the first screen. The same sounds are also in the file with all effects, which is loaded later. */
  first: Load[];
  effects: Load[];
  /** Loops are large files: the game starts without them, and each begins to play once it is loaded. */
  loops: Load[];
}

/** `folder`: beginning of the files' addresses, such as "sounds/". */
export function soundLoads(
  sounds: Sounds,
  folder: string,
  formats: readonly SoundFormat[],
  { sprites = {}, loops = {} }: SoundTable,
): SoundLoads {
  const load =
    (file: string, clips: object): Load =>
    () =>
      sounds.load(folder + file, { formats, clips: clips as Clips });
  const { [FIRST_FILE]: first, ...effects } = sprites;
  return {
    first: first ? [load(FIRST_FILE, first)] : [],
    effects: Object.entries(effects).map(([file, clips]) => load(file, clips)),
    loops: Object.entries(loops).map(([name, place]) => load(name, { [name]: place })),
  };
}
