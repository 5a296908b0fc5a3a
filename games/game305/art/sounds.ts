import { data, type Recipe, sound } from '../../../art/recipe.ts';
import {
  basketball,
  type Channels,
  effect,
  jingles,
  mono,
  songPlace,
  spriteOf,
  street,
  turned,
  ui,
} from '../../../art/sound/index.ts';

/** The horn of the hall, then a shrug; over before the music comes back. */
async function gameOver(): Promise<Channels> {
  const clips = [
    { at: 0, length: 0.7, clip: turned(await effect(basketball.buzzer), -3) },
    { at: 0.5, length: 1.5, clip: mono(await effect(jingles.beaten)) },
  ];
  return spriteOf(clips, 2);
}

const EFFECTS: Record<string, () => Promise<Channels>> = {
  swish: () => effect(basketball.toss),
  boing: () => effect(basketball.rim),
  score: () => effect(basketball.basket),
  bonus: () => effect(basketball.ignite),
  bonus_taken: () => effect(ui.star2),
  malus: () => effect(ui.lifeLost),
  newbestscore: () => effect(jingles.record),
  game_over: gameOver,
};

export default [
  ...Object.entries(EFFECTS).map(([name, make]) =>
    sound({ file: `sounds/${name}`, formats: ['mp3', 'ogg'], make: async () => mono(await make()) }),
  ),
  data('tables/sounds.json', async () => JSON.stringify({ loops: { soundtrack: songPlace(street) } })),
] satisfies Recipe[];
