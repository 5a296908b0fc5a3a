import {
  basketball,
  type Channels,
  effect,
  gameSounds,
  jingles,
  spriteOf,
  street,
  turned,
  ui,
} from '../../../art/sound/index.ts';

/** The hall's buzzer, then a short tune for a lost game. It ends before the music returns. */
async function gameOver(): Promise<Channels> {
  const clips = [
    { at: 0, length: 0.7, clip: turned(await effect(basketball.buzzer), -3) },
    { at: 0.5, length: 1.5, clip: await effect(jingles.beaten) },
  ];
  return spriteOf(clips, 2);
}

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['boing'],
  effects: {
    swish: basketball.toss,
    boing: basketball.rim,
    score: basketball.basket,
    bonus: basketball.ignite,
    bonus_taken: ui.star2,
    malus: ui.lifeLost,
    newbestscore: jingles.record,
    game_over: gameOver,
  },
  loops: { soundtrack: [street, 0.5] },
});
