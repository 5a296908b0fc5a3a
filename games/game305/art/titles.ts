import { picture, type Recipe } from '../../../art/recipe.ts';
import { logo } from './parts/logo.ts';
import { LOGO, studio } from './parts/studio.ts';

export default [
  picture('sprites/logo_menu.png', 640, 440, logo),
  picture('sprites/logo_tvw.png', LOGO.w, LOGO.h, studio),
] satisfies Recipe[];
