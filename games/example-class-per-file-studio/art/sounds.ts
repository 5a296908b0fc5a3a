import type { Recipe } from '../../../art/recipe.ts';
import { effectsFile, firstSounds, football, soundTable, ui } from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const first = firstSounds('sounds', formats, { click: ui.click });
const effects = effectsFile({ file: 'sounds/effects', formats, sounds: { kick: football.kick, click: ui.click } });

const files = [first, effects];

export default [...files, soundTable(files)] satisfies Recipe[];
