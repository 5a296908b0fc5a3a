import type { Sounds } from '../../../platform/sound.ts';
import * as files from '../../../platform/sound-files.ts';

/** Returns the functions that load the sounds in a game's `tables/sounds.json`. */
export const soundLoads = (sounds: Sounds, table: files.SoundTable) =>
  files.soundLoads(sounds, 'sounds/', ['ogg', 'm4a'], table);
