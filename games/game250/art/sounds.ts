import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  loopFile,
  soundTable,
  stadiumMurmur,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const files = [
  firstSounds('sounds', formats, { click: ui.click }),
  effectsFile({
    file: 'sounds/effects',
    formats,
    sounds: {
      kickSoft: football.kickSoft,
      kick: football.kick,
      kickHard: football.kickHard,
      post: football.post,
      net: football.net,
      save: football.catch,
      bounce: football.bounce,
      whistle: football.whistle,
      whistleEnd: football.whistleEnd,
      goal: crowd.goal,
      ooh: crowd.ooh,
      disc: ui.star3,
      level: jingles.begin,
      record: jingles.record,
      count: ui.count,
      click: ui.click,
      beep: ui.beep,
    },
  }),
  loopFile({ file: 'sounds/crowd', formats, heard: stadiumMurmur }),
];

export default [...files, soundTable(files)] satisfies Recipe[];
