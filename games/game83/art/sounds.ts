import { data, type Recipe, sound } from '../../../art/recipe.ts';
import {
  airhockey,
  basketball,
  type Channels,
  effect,
  effectSprite,
  neon,
  songPlace,
  ui,
} from '../../../art/sound/index.ts';

const EFFECTS: Record<string, () => Promise<Channels>> = {
  start: () => effect(ui.go),
  cpuc: () => effect(airhockey.paddle, 1),
  playerc: () => effect(airhockey.paddle, 3),
  bounce: () => effect(airhockey.wall),
  goal: () => effect(airhockey.goal),
  // Heard whoever has won.
  finish1: () => effect(basketball.buzzer),
  click: () => effect(ui.click),
};

const effects = () => effectSprite(EFFECTS);

const places = async () => ({
  sprites: { effects: (await effects()).places },
  loops: { music: songPlace(neon) },
});

export default [
  sound({ file: 'sounds/effects', formats: ['ogg', 'm4a'], make: async () => (await effects()).channels }),
  data('tables/sounds.json', async () => JSON.stringify(await places())),
] satisfies Recipe[];
