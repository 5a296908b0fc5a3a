import type { Recipe } from '../../../art/recipe.ts';
import { football, singleFiles, ui } from '../../../art/sound/index.ts';

export default singleFiles('sounds', ['mp3', 'ogg'], { kick: football.kick, click: ui.click }) satisfies Recipe[];
