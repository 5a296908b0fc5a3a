import type { Load } from './loading.ts';
import type { Clip, Clips, SoundFormat, Sounds } from './sound.ts';

/** `tables/sounds.json` of a game: what lies where in the files that hold several sounds, and in those that loop. */
export interface SoundTable {
  /** Each a `Clips`, as far as JSON knows. */
  sprites?: Record<string, object>;
  loops?: Record<string, readonly number[]>;
}

/** The file with nothing but what the first screen's buttons sound like. */
export const FIRST_FILE = 'first';

/**
 * What a first screen waits for of its sounds; the same names are in the file of all effects, which comes later. `files` is
 * what the addresses begin with, such as "sounds/".
 */
export const loadFirstSounds = (
  sounds: Sounds,
  files: string,
  formats: readonly SoundFormat[],
  { sprites = {} }: SoundTable,
): Load[] =>
  FIRST_FILE in sprites
    ? [() => sounds.load(files + FIRST_FILE, { formats, clips: sprites[FIRST_FILE] as Clips })]
    : [];

export const loadEffects = (
  sounds: Sounds,
  files: string,
  formats: readonly SoundFormat[],
  { sprites = {} }: SoundTable,
): Load[] =>
  Object.entries(sprites)
    .filter(([file]) => file !== FIRST_FILE)
    .map(
      ([file, clips]) =>
        () =>
          sounds.load(files + file, { formats, clips: clips as Clips }),
    );

/** Loops are large: a game may begin without them, and they set in when they are there. */
export const loadLoops = (
  sounds: Sounds,
  files: string,
  formats: readonly SoundFormat[],
  { loops = {} }: SoundTable,
): Load[] =>
  Object.entries(loops).map(
    ([name, place]) =>
      () =>
        sounds.load(files + name, { formats, clips: { [name]: place as unknown as Clip } }),
  );
