import type { Recipe } from '../../../art/recipe.ts';
import { neon, songFile } from '../../../art/sound/index.ts';

// By itself: a song takes half a minute to play into a file.

export const music = songFile({ file: 'sounds/music', formats: ['ogg', 'm4a'], heard: neon, volume: 1 });

export default [music] satisfies Recipe[];
