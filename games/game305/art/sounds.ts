import type { Recipe } from '../../../art/recipe.ts';
import {
  basketball,
  type Channels,
  effect,
  effectsFile,
  firstSounds,
  jingles,
  songFile,
  soundTable,
  spriteOf,
  street,
  turned,
  ui,
} from '../../../art/sound/index.ts';

/** The horn of the hall, then a shrug; over before the music comes back. */
async function gameOver(): Promise<Channels> {
  const clips = [
    { at: 0, length: 0.7, clip: turned(await effect(basketball.buzzer), -3) },
    { at: 0.5, length: 1.5, clip: await effect(jingles.beaten) },
  ];
  return spriteOf(clips, 2);
}

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const first = firstSounds('sounds', formats, { boing: basketball.rim });
const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    swish: basketball.toss,
    boing: basketball.rim,
    score: basketball.basket,
    bonus: basketball.ignite,
    bonus_taken: ui.star2,
    malus: ui.lifeLost,
    newbestscore: jingles.record,
    game_over: gameOver,
  },
});
const music = songFile({ file: 'sounds/soundtrack', formats, heard: street, volume: 0.5 });

const files = [first, effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
