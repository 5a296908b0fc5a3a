import type { Recipe } from '../../../art/recipe.ts';
import {
  arcade,
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  loopFile,
  samba,
  songFile,
  soundTable,
  stadiumMurmur,
  ui,
} from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const first = firstSounds('sounds', formats, { click: ui.click });
const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    click: ui.click,
    swipe: arcade.swoosh,
    kick: football.kickHard,
    drop_bounce_grass: football.bounce,
    pole: football.post,
    net: football.net,
    gloves: football.catch,
    goal: crowd.goal,
    ball_saved: crowd.ooh,
    full_time: jingles.win,
    new_best: jingles.record,
  },
});
const music = songFile({ file: 'sounds/soundtrack', formats, heard: samba, volume: 0.35 });
const murmur = loopFile({ file: 'sounds/crowd', formats, heard: stadiumMurmur });

const files = [first, effects, music, murmur];

export default [...files, soundTable(files)] satisfies Recipe[];
