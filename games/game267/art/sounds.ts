import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  arcade,
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  songFile,
  soundTable,
  street,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    monster_footsteps_v2: arcade.stomp,
    hurt4: arcade.grunt,
    hurt_99: { ...arcade.grunt, loud: -20 },
    'punching-light-armour': arcade.punch,
    'punch-6': arcade.punch,
    'hit-mic06': football.bounce,
    'church-bell': { ...arcade.bell, loud: -18 },
    lost: jingles.lose,
    'ta da sound effect': jingles.win,
    pickupcoin: ui.coin,
    kickSoft: football.kickSoft,
    kick: football.kick,
    kickHard: football.kickHard,
    net: football.net,
    post: football.post,
    catch: football.catch,
    goal: crowd.goal,
    explosion: arcade.explosion,
    full: ui.ding,
    whistle: football.whistle,
    beep: ui.beep,
    click: ui.click,
  },
});

const music = songFile({ file: 'sounds/music', formats, heard: street, volume: 1 });

const first = firstSounds('sounds', formats, { click: ui.click });
const files = [first, effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
