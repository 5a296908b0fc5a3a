import type { Recipe } from '../../../art/recipe.ts';
import {
  basketball,
  type Channels,
  effect,
  jingles,
  singleFiles,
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

const effects = singleFiles('sounds', ['mp3', 'ogg'], {
  swish: basketball.toss,
  boing: basketball.rim,
  score: basketball.basket,
  bonus: basketball.ignite,
  bonus_taken: ui.star2,
  malus: ui.lifeLost,
  newbestscore: jingles.record,
  game_over: gameOver,
});

const music = songFile({ file: 'sounds/soundtrack', formats: ['mp3', 'ogg'], heard: street, volume: 0.5 });

export default [...effects, music, soundTable([...effects, music])] satisfies Recipe[];
