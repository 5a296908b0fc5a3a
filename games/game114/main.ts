import { defineGame } from '../../kits/event-sheet/start.ts';
import { playerLanguage } from '../../shell/language.ts';
import { loadFirst, loadRest, NEEDS } from './assets.ts';
import { publishWorld } from './page-names.ts';
import { SCREEN } from './pitch.ts';
import { newGlobals } from './rules/globals.ts';
import { Run } from './rules/run.ts';
import { SCREENS } from './screens/all.ts';
import { rotate } from './screens/rotate.ts';
import { translate } from './texts.ts';
import './view/puppet.ts';
import { newArrays, Teams, type World } from './world.ts';

defineGame<World>({
  width: SCREEN.w,
  height: SCREEN.h,
  // A window of another shape shows more of the stadium, and never has bars.
  most: { width: Infinity, height: Infinity },
  held: { way: 'landscape', ask: rotate },
  world(services) {
    const globals = newGlobals();
    const run = new Run(services.store, globals);
    run.load();
    const language = playerLanguage();
    return {
      ...services,
      globals,
      run,
      teams: new Teams(),
      arrays: newArrays(),
      say: (key) => translate(services.qorvela, language, key),
      strikerView: () => undefined,
    };
  },
  publish: publishWorld,
  load: (loading) => [loadFirst(loading, loading.world)],
  screens: SCREENS,
  first: 'loader',
  later: (loading) => loadRest(loading, loading.world),
  needs: NEEDS,
});
