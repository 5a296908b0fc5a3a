import type { Recipe } from '../../../art/recipe.ts';
import { songFile, sunny } from '../../../art/sound/index.ts';

// By itself: a song takes half a minute to play into a file.

export const music = songFile({ file: 'audio/music', formats: ['ogg', 'm4a'], heard: sunny, volume: 0.1 });

export default [music] satisfies Recipe[];
