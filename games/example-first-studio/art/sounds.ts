import type { Recipe } from '../../../art/recipe.ts';
import { effectsFile, soundTable, ui } from '../../../art/sound/index.ts';

const effects = effectsFile({
  file: 'snd/effects',
  formats: ['ogg', 'm4a', 'mp3'],
  sounds: { btnClick: ui.click, coin: ui.coin },
});

export default [effects, soundTable([effects])] satisfies Recipe[];
