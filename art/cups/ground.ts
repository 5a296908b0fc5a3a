import { picture, type Recipe } from '../recipe.ts';
import { pitchGround } from './pitch-ground.ts';

/** The mown ground behind all screens around a match, for windows of every usual shape: 1240 × 640 units around the middle. */
export const cupGround: Recipe = picture(
  'images/ground.jpg',
  1736,
  896,
  () => pitchGround({ left: -220, top: -95, w: 1240, h: 640, fine: 1.4 }),
  { quality: 76 },
);
