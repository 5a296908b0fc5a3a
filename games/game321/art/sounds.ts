import type { Recipe } from '../../../art/recipe.ts';
import {
  birdsAndWind,
  calm,
  crowd,
  effectsFile,
  firstSounds,
  jingles,
  loopFile,
  shooting,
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
    pull: shooting.pull,
    disc_launch: shooting.launcher,
    shot: shooting.shot,
    hit_disc: shooting.clay,
    reload: shooting.reload,
    applauses: crowd.applause,
    game_over: jingles.beaten,
  },
});

const ambience = loopFile({ file: 'sounds/ambience', formats, heard: birdsAndWind });
const music = songFile({ file: 'sounds/soundtrack', formats, heard: calm, volume: 0.5 });

const files = [first, effects, ambience, music];

export default [...files, soundTable(files)] satisfies Recipe[];
