import type { Recipe } from '../../../art/recipe.ts';
import { crowd, football, jingles, singleFiles, songFile, soundTable, sunny, ui } from '../../../art/sound/index.ts';

const effects = singleFiles('sounds', ['mp3', 'ogg'], {
  click: ui.click,
  kick: football.kick,
  keep_ball: football.catch,
  drop_bounce_grass: football.bounce,
  // The other side's: the home crowd groans.
  goal: crowd.ooh,
  win: jingles.win,
});

const music = songFile({ file: 'sounds/soundtrack', formats: ['mp3', 'ogg'], heard: sunny, volume: 0.35 });

export default [...effects, music, soundTable([...effects, music])] satisfies Recipe[];
