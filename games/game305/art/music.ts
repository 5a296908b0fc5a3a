import { type Recipe, sound } from '../../../art/recipe.ts';
import { loopWithMargin, song, street } from '../../../art/sound/index.ts';

// By itself: a song takes half a minute to play into a file.

export default [
  sound({
    file: 'sounds/soundtrack',
    formats: ['mp3', 'ogg'],
    music: true,
    make: async () => loopWithMargin(await song(street)).channels,
  }),
] satisfies Recipe[];
