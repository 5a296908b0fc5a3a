import { type Recipe, sound } from '../../../art/recipe.ts';
import { loopWithMargin, neon, song } from '../../../art/sound/index.ts';

// By itself: a song takes half a minute to play into a file.

export default [
  sound({
    file: 'sounds/music',
    formats: ['ogg', 'm4a'],
    music: true,
    make: async () => loopWithMargin(await song(neon)).channels,
  }),
] satisfies Recipe[];
