import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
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
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    ball: football.kick,
    click: ui.click,
    goal: crowd.goal,
    ohh: crowd.ooh,
    ref: football.whistle,
    tap: ui.on,
    net: football.net,
    post: football.post,
    catch: football.catch,
    bounce: football.bounce,
    clapping: crowd.clapping,
    end: football.whistleEnd,
    win: jingles.win,
    lose: jingles.lose,
  },
});
const stands = loopFile({ file: 'sounds/crowd', formats, heard: stadiumMurmur });
const music = songFile({ file: 'sounds/musicbg', formats, heard: samba, volume: 0.5 });
const files = [effects, stands, music];

export default [...files, soundTable(files)] satisfies Recipe[];
