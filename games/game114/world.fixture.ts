import { Sound } from '../../kits/event-sheet/services/sound.ts';
import { rehearsedServices } from '../../kits/event-sheet/services.ts';
import type { Pictures } from '../../kits/event-sheet/view/pictures.ts';
import { seeded } from '../../platform/random.ts';
import { silentSounds, testStore } from '../../tools/bed/fakes.ts';
import { newGlobals } from './rules/globals.ts';
import { Run } from './rules/run.ts';
import { type LayoutName, newArrays, Teams, type World } from './world.ts';

/** State and services that the screens need, without a page. `went` lists the screens that were opened. */
export function testWorld(seed = 'cup', store = testStore()) {
  const random = seeded(seed);
  const globals = newGlobals();
  const run = new Run(store, globals);
  run.load();
  const went: LayoutName[] = [];
  const sounds = silentSounds();
  const world: World = {
    ...rehearsedServices({ pictures: {} as Pictures, random }),
    sound: new Sound(sounds),
    globals,
    run,
    teams: new Teams(),
    arrays: newArrays(),
    say: (key) => key,
    strikerView: () => undefined,
    go: (name) => void went.push(name),
  };
  return { world, globals, run, went, store, sounds };
}
