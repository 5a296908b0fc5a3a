import type { Recipe } from '../../../art/recipe.ts';
import { songFile, street } from '../../../art/sound/index.ts';

// By itself: a song takes half a minute to play into a file.

export const music = songFile({ file: 'sounds/soundtrack', formats: ['mp3', 'ogg'], heard: street, volume: 0.5 });

export default [music] satisfies Recipe[];
