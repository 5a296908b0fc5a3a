import type { Recipe } from '../../../art/recipe.ts';
import { effectsFile, firstSounds, soundTable, tabletennis, ui } from '../../../art/sound/index.ts';

const effects = effectsFile({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  sounds: { hit: tabletennis.bat, click: ui.click },
});

const first = firstSounds('audio', ['ogg', 'm4a'], { click: ui.click });

export default [first, effects, soundTable([first, effects])] satisfies Recipe[];
