import type { Recipe } from '../../../art/recipe.ts';
import {
  birdsAndWind,
  calm,
  crowd,
  jingles,
  loopFile,
  shooting,
  singleFiles,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const effects = singleFiles('sounds', formats, {
  click: ui.click,
  pull: shooting.pull,
  disc_launch: shooting.launcher,
  shot: shooting.shot,
  hit_disc: shooting.clay,
  reload: shooting.reload,
  applauses: crowd.applause,
  game_over: jingles.beaten,
});

const ambience = loopFile({ file: 'sounds/ambience', formats, heard: birdsAndWind });
const music = songFile({ file: 'sounds/soundtrack', formats, heard: calm, volume: 0.5 });

export default [...effects, ambience, music, soundTable([...effects, ambience, music])] satisfies Recipe[];
