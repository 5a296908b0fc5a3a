import type { Recipe } from '../../../art/recipe.ts';
import {
  breeze,
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const first = firstSounds('sounds', formats, { click: ui.click });
const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    click: ui.click,
    kick: football.kick,
    keep_ball: football.catch,
    drop_bounce_grass: football.bounce,
    // The other side's: the home crowd groans.
    goal: crowd.ooh,
    win: jingles.win,
  },
});

const music = songFile({ file: 'sounds/soundtrack', formats, heard: breeze, volume: 0.35 });

const files = [first, effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
