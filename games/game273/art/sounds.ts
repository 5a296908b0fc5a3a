import { data, type Recipe, type SoundFormat, sound } from '../../../art/recipe.ts';
import {
  type Channels,
  crowd,
  effect,
  effectSprite,
  football,
  loop,
  loopWithMargin,
  mono,
  stadiumMurmur,
  turned,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const EFFECTS: Record<string, () => Promise<Channels>> = {
  ballhit: () => effect(football.kick),
  'achievement-unlocked': () => effect(ui.unlock),
  // The ball comes down on the grass.
  ground: () => effect(football.kickSoft),
  click: () => effect(ui.click),
  locked: () => effect(ui.refuse),
  missed: () => effect(crowd.ooh),
  record: () => effect(crowd.hall4),
};

const effects = () => effectSprite(EFFECTS);

/** The stadium is all the music there is here, so it is louder than a background. */
const murmur = (): { channels: Channels; place: [number, number] } =>
  loopWithMargin(turned(mono(loop(stadiumMurmur)), 5));

const places = async () => ({
  sprites: { effects: (await effects()).places },
  loops: { crowd: murmur().place },
});

export default [
  sound({ file: 'sounds/effects', formats, make: async () => (await effects()).channels }),
  sound({ file: 'sounds/crowd', formats, make: () => murmur().channels }),
  data('tables/sounds.json', async () => JSON.stringify(await places())),
] satisfies Recipe[];
