import type { Load } from '../../../platform/loading.ts';
import type { Sounds } from '../../../platform/sound.ts';
import * as files from '../../../platform/sound-files.ts';

const FORMATS = ['ogg', 'm4a'] as const;

/** What the buttons of the first screen sound like. */
export const loadFirstSounds = (sounds: Sounds, table: files.SoundTable): Load[] =>
  files.loadFirstSounds(sounds, 'sounds/', FORMATS, table);

/** What a game's `tables/sounds.json` tells of. */
export const loadEffects = (sounds: Sounds, table: files.SoundTable): Load[] =>
  files.loadEffects(sounds, 'sounds/', FORMATS, table);

export const loadLoops = (sounds: Sounds, table: files.SoundTable): Load[] =>
  files.loadLoops(sounds, 'sounds/', FORMATS, table);
