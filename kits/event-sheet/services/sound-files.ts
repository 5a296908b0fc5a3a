import type { Sounds } from '../../../platform/sound.ts';
import * as files from '../../../platform/sound-files.ts';

/** How to load what a game's `tables/sounds.json` tells of. */
export const soundLoads = (sounds: Sounds, table: files.SoundTable) =>
  files.soundLoads(sounds, 'sounds/', ['ogg', 'm4a'], table);
