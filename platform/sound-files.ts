import type { Load } from './loading.ts';
import type { Clips, SoundFormat, Sounds } from './sound.ts';

/** `tables/sounds.json` of a game: what lies where in the files that hold several sounds, and in those that loop. */
export interface SoundTable {
  /** Each a `Clips`, as far as JSON knows. */
  sprites?: Record<string, object>;
  loops?: Record<string, readonly number[]>;
}

/** The file with nothing but what the first screen's buttons sound like. */
export const FIRST_FILE = 'first';

/** How to load a game's sounds, by when a player hears them. */
interface SoundLoads {
  /** What a first screen waits for; the same names are in the file of all effects, which comes later. */
  first: Load[];
  effects: Load[];
  /** Loops are large: a game may begin without them, and they set in when they are there. */
  loops: Load[];
}

/** `folder` is what the addresses begin with, such as "sounds/". */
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
