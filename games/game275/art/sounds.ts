import type { Recipe } from '../../../art/recipe.ts';
import {
  baseball,
  basketball,
  crowd,
  football,
  loopFile,
  singleFiles,
  songFile,
  soundTable,
  stadiumMurmur,
  sunny,
  ui,
} from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const effects = singleFiles('sounds', formats, {
  click: ui.click,
  baseball_countdown_1: ui.beep,
  baseball_countdown_2: ui.go,
  baseball_hit_ball: baseball.bat,
  baseball_glove: baseball.glove,
  baseball_crowd_strike: crowd.ooh,
  baseball_drop_bounce_grass: football.bounce,
  baseball_applauses: crowd.applause,
  crowd_ohhh: crowd.ole,
  baseball_crowd_homerun: crowd.goal,
  baseball_buzzer: basketball.buzzer,
});

const cheering = loopFile({ file: 'sounds/crowd_cheering', formats, heard: stadiumMurmur });
const music = songFile({ file: 'sounds/soundtrack', formats, heard: sunny, volume: 0.2 });

export default [...effects, cheering, music, soundTable([...effects, cheering, music])] satisfies Recipe[];
