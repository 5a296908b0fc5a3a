import type { Recipe } from '../../../art/recipe.ts';
import {
  arcade,
  crowd,
  football,
  jingles,
  loopFile,
  samba,
  singleFiles,
  songFile,
  soundTable,
  stadiumMurmur,
  ui,
} from '../../../art/sound/index.ts';

const effects = singleFiles('sounds', ['mp3', 'ogg'], {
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
});
const music = songFile({ file: 'sounds/soundtrack', formats: ['mp3', 'ogg'], heard: samba, volume: 0.35 });
const murmur = loopFile({ file: 'sounds/crowd', formats: ['mp3', 'ogg'], heard: stadiumMurmur });

export default [...effects, music, murmur, soundTable([...effects, music, murmur])] satisfies Recipe[];
