import type { Recipe } from '../../../art/recipe.ts';
import { football, singleFiles, soundTable, ui } from '../../../art/sound/index.ts';

const files = singleFiles('sounds', ['mp3', 'ogg'], { kick: football.kick, click: ui.click });

export default [...files, soundTable(files)] satisfies Recipe[];
