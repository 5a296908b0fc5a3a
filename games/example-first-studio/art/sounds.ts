import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { effectsFile, firstSounds, soundTable, ui } from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a', 'mp3'];
const first = firstSounds('snd', formats, { btnClick: ui.click });
const effects = effectsFile({
  file: 'snd/effects',
  formats,
  sounds: { btnClick: ui.click, coin: ui.coin },
});

export default [first, effects, soundTable([first, effects])] satisfies Recipe[];
