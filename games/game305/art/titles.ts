import { picture, type Recipe } from '../../../art/recipe.ts';
import { LOGO, studio } from '../../../art/ui/studio-mark.ts';
import { logo } from './parts/logo.ts';

export default [
  picture('sprites/logo_menu.png', 640, 440, logo),
  picture('sprites/logo_tvw.png', LOGO.w, LOGO.h, studio),
] satisfies Recipe[];
