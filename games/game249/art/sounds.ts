import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  arcade,
  basketball,
  crowd,
  football,
  loopFile,
  singleFiles,
  songFile,
  soundTable,
  stadiumMurmur,
  sunny,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'mp3'];

const files = [
  ...singleFiles('sound', formats, {
    SndBonus: arcade.powerUp,
    SndCheer: crowd.goal,
    SndClick: ui.click,
    SndExplode: arcade.explosionSmall,
    SndHorn: basketball.buzzer,
    SndJump: arcade.jump,
    SndKicked: football.kick,
    SndPost: football.post,
    SndWhistle: football.whistle,
  }),
  loopFile({ file: 'sound/SndAmbLoop1', formats, heard: stadiumMurmur }),
  songFile({ file: 'sound/SndMusicLoop', formats, heard: sunny, volume: 0.7 }),
];

/** Sounds that belong to the game's package, but are never played. */
const spare = singleFiles('sound', formats, {
  SndArcadeUp: ui.star3,
  SndBodyHit: football.tackle,
  SndClose: ui.close,
  SndCrowdMiss: crowd.ooh,
});

export default [...files, ...spare, soundTable(files)] satisfies Recipe[];
