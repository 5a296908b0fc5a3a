import type { Recipe } from '../../../art/recipe.ts';
import { effectsFile, football, soundTable, ui } from '../../../art/sound/index.ts';

const effects = effectsFile({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  sounds: { kick: football.kick, click: ui.click },
});

export default [effects, soundTable([effects])] satisfies Recipe[];
