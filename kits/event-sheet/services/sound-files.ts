import type { Load } from '../../../platform/loading.ts';
import type { Clip, Clips, Sounds } from '../../../platform/sound.ts';

/** What a game's `sounds.json` tells: the places of clips in files that hold several, and of loops in their own. */
export interface SoundTable {
  /** Each a `Clips`, as far as JSON knows. */
  sprites?: Record<string, object>;
  loops?: Record<string, readonly number[]>;
}

const FORMATS = ['ogg', 'm4a'] as const;

export const loadEffects = (sounds: Sounds, { sprites = {} }: SoundTable): Load[] =>
  Object.entries(sprites).map(
    ([file, clips]) =>
      () =>
        sounds.load(`sounds/${file}`, { formats: FORMATS, clips: clips as Clips }),
  );

/** Loops are large: a game may begin without them, and they set in when they are there. */
export const loadLoops = (sounds: Sounds, { loops = {} }: SoundTable): Load[] =>
  Object.entries(loops).map(
    ([name, place]) =>
      () =>
        sounds.load(`sounds/${name}`, { formats: FORMATS, clips: { [name]: place as unknown as Clip } }),
  );
