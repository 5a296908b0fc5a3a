import type { Recipe, SoundFormat } from '../recipe.ts';
import {
  crowd,
  effectsFile,
  football,
  jingles,
  loopFile,
  samba,
  songFile,
  soundTable,
  stadiumMurmur,
  ui,
} from '../sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    click: ui.click,
    whistle: football.whistle,
    crowd_middle_goal: crowd.goal,
    near_miss: crowd.ooh,
    dirty_tackle: crowd.boo,
    ball_kick: football.kick,
    post: football.post,
    net: football.net,
    catch: football.catch,
    bounce: football.bounce,
    point: ui.point,
    win: jingles.win,
    lose: jingles.beaten,
    cup: jingles.record,
  },
});
const stadium = loopFile({ file: 'sounds/crowd', formats, heard: stadiumMurmur });
const music = songFile({ file: 'sounds/music', formats, heard: samba, volume: 0.5 });
const files = [effects, stadium, music];

export default [...files, soundTable(files)] satisfies Recipe[];
