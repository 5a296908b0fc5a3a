import { picture, type Recipe } from '../../../art/recipe.ts';
import { TALL, type View, WIDE } from '../ground.ts';
import { field } from './parts/field.ts';

const ground = ({ name, width, height }: View, k: number) =>
  picture(`images/${name}.webp`, width * k, height * k, () => field(width, height, k), { quality: 76 });

export default [ground(TALL, 1.6), ground(WIDE, 1.2)] satisfies Recipe[];
