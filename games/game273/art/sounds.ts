import { data, type Recipe, type SoundFormat, sound } from '../../../art/recipe.ts';
import {
  type Channels,
  effect,
  football,
  loop,
  loopWithMargin,
  markedSprite,
  mono,
  stadiumMurmur,
  turned,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = async () =>
  markedSprite({
    ballhit: mono(await effect(football.kick)),
    'achievement-unlocked': mono(await effect(ui.unlock)),
  });

/** The stadium is all the music there is here, so it is louder than a background. */
const crowd = (): { channels: Channels; place: [number, number] } =>
  loopWithMargin(turned(mono(loop(stadiumMurmur)), 5));

const places = async () => ({
  sprites: { effects: (await effects()).places },
  loops: { crowd: crowd().place },
});

export default [
  sound({ file: 'sounds/effects', formats, make: async () => (await effects()).channels }),
  sound({ file: 'sounds/crowd', formats, make: () => crowd().channels }),
  data('tables/sounds.json', async () => JSON.stringify(await places())),
] satisfies Recipe[];
