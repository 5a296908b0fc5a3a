import type { Recipe } from '../../../art/recipe.ts';
import { effectsFile, soundTable, tabletennis, ui } from '../../../art/sound/index.ts';

const effects = effectsFile({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  sounds: { hit: tabletennis.bat, click: ui.click },
});

export default [effects, soundTable([effects])] satisfies Recipe[];
