import { grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames } from '../../../art/ui/index.ts';

export default [
  grid({ file: 'images/lapNumbers_44x51.png', w: 44, h: 51, columns: 10, frames: digitFrames(44, 51) }),
  grid({ file: 'images/coinNumbers_48x56.png', w: 48, h: 56, columns: 10, frames: digitFrames(48, 56) }),
] satisfies Recipe[];
