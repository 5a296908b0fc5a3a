import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  crowd,
  effectsFile,
  firstSounds,
  football,
  loopFile,
  soundTable,
  stadiumMurmur,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    ballhit: football.kick,
    'achievement-unlocked': ui.unlock,
    // The ball comes down on the grass.
    ground: football.bounce,
    click: ui.click,
    locked: ui.refuse,
    missed: crowd.ooh,
    record: crowd.hall4,
  },
});
const stadium = loopFile({ file: 'sounds/crowd', formats, heard: { ...stadiumMurmur, loud: -21 } });

/** The menu's buttons, and the ball that hops below them. */
const first = firstSounds('sounds', formats, { click: ui.click, ballhit: football.kick });
const files = [first, effects, stadium];

export default [...files, soundTable(files)] satisfies Recipe[];
