import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  arcade,
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  pixel,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    soccer_kick_1: football.kick,
    soccer_kick_2: football.kickSoft,
    goal: crowd.goal,
    whistle: football.whistle,
    'explosion-1': arcade.explosionSmall,
    bump: arcade.punch,
    post: football.post,
    bounce: football.bounce,
    steal: football.tackle,
    wider: arcade.powerUp,
    click: ui.click,
    back: ui.back,
    found: ui.unlock,
    won: jingles.win,
    lost: jingles.lose,
  },
});
const theme = songFile({ file: 'sounds/theme', formats, heard: pixel, volume: 1 });
const first = firstSounds('sounds', formats, { click: ui.click });
const files = [first, effects, theme];

export default [...files, soundTable(files)] satisfies Recipe[];
