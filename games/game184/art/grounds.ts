import { picture, type Recipe } from '../../../art/recipe.ts';
import { stadium } from './parts/pixels/stadium.ts';

const ground = (file: string, options: Parameters<typeof stadium>[0]): Recipe => {
  const made = stadium(options);
  return picture(`images/${file}.png`, made.w, made.h, () => made.canvas());
};

export default [
  // The crowd cheers in four frames.
  ...[0, 1, 2, 3].map((beat) => ground(`ground${beat}`, { beat, joy: 0.5 })),
  ground('menu', { joy: 0.1, empty: true }),
] satisfies Recipe[];
