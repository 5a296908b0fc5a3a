import type { Recipe } from '../../../art/recipe.ts';
import {
  baseball,
  basketball,
  crowd,
  effectsFile,
  firstSounds,
  football,
  loopFile,
  parade,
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
  },
});

const cheering = loopFile({ file: 'sounds/crowd_cheering', formats, heard: stadiumMurmur });
const music = songFile({ file: 'sounds/soundtrack', formats, heard: parade, volume: 0.2 });

const files = [first, effects, cheering, music];

export default [...files, soundTable(files)] satisfies Recipe[];
