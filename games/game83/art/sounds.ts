import { data, type Recipe, type SoundFormat, sound } from '../../../art/recipe.ts';
import {
  airhockey,
  type Channels,
  effect,
  jingles,
  loopWithMargin,
  markedSprite,
  mono,
  neon,
  song,
  songPlace,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const EFFECTS: Record<string, () => Promise<Channels>> = {
  start: () => effect(ui.go),
  cpuc: () => effect(airhockey.paddle, 1),
  playerc: () => effect(airhockey.paddle, 3),
  bounce: () => effect(airhockey.wall),
  goal: () => effect(airhockey.goal),
  finish1: () => effect(jingles.win),
  click: () => effect(ui.click),
};

async function effects() {
  const clips: Record<string, Channels> = {};
  for (const [name, make] of Object.entries(EFFECTS)) clips[name] = mono(await make());
  return markedSprite(clips);
}

const places = async () => ({
  sprites: { effects: (await effects()).places },
  loops: { music: songPlace(neon) },
});

export default [
  sound({ file: 'sounds/effects', formats, make: async () => (await effects()).channels }),
  sound({
    file: 'sounds/music',
    formats,
    music: true,
    make: async () => loopWithMargin(await song(neon)).channels,
  }),
  data('tables/sounds.json', async () => JSON.stringify(await places())),
] satisfies Recipe[];
