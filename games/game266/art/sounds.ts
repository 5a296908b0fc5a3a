import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  crowd,
  effectsFile,
  football,
  jingles,
  loopFile,
  songFile,
  soundTable,
  stadiumMurmur,
  sunny,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    click: ui.click,
    win: jingles.win,
    lose: jingles.beaten,
    cup: jingles.record,
    point: ui.point,
    ding: ui.ding,
    whistle: football.whistle,
    endwhistlereferee: football.whistleEnd,
    ball_kick: football.kick,
    ballshoot: football.kickHard,
    ballhitglove: football.catch,
    ballhitgrass: football.bounce,
    balltonet: football.net,
    post: football.post,
    dirty_tackle: football.tackle,
    crowd_middle_goal: crowd.goal,
    near_miss: crowd.ooh,
    fansapplause: crowd.applause,
    fansoleee: crowd.ole,
    fanstatata: crowd.clapping,
    fansohhh: crowd.boo,
  },
});
const soccercrowd = loopFile({ file: 'sounds/soccercrowd', formats, heard: stadiumMurmur });
const music = songFile({ file: 'sounds/music', formats, heard: sunny, volume: 0.5 });
const files = [effects, soccercrowd, music];

export default [...files, soundTable(files)] satisfies Recipe[];
