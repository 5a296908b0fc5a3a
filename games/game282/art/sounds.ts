import type { Recipe } from '../../../art/recipe.ts';
import {
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  samba,
  songFile,
  soundTable,
  tablefootball,
  ui,
} from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const first = firstSounds('sounds', formats, { click: ui.click });
const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    click: ui.click,
    whistle: football.whistle,
    ball_kick: tablefootball.kick,
    ball_wall: tablefootball.wall,
    stick: tablefootball.rod,
    goal: tablefootball.goal,
    goal_exultance: crowd.goal,
    miss_goal: crowd.ooh,
    applause: jingles.win,
    game_over: jingles.beaten,
  },
});
const music = songFile({ file: 'sounds/soundtrack', formats, heard: samba, volume: 0.1 });

const files = [first, effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
