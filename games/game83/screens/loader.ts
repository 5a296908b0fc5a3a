import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Tiled } from '../../../kits/event-sheet/scene/thing.ts';
import { NEEDS } from '../assets.ts';
import type { World } from '../world.ts';
import { darkness, menuTable, newScreen } from './parts.ts';

const BAR = 524;

export function loader(world: World): GameScreen {
  const screen = newScreen('Loader');
  const layer = screen.layer('Layer 0');
  menuTable(layer);
  layer.picture('gametitle', 358, 325, 859, 738);
  layer.picture('loaddarkbg', 360, 995, 531, 55);
  layer.picture('loadingtxt', 360, 899, 317, 95);
  const bar = layer.add(new Tiled('loadbar', 97, 969, { width: 0, height: 51, originX: 0, originY: 0 }));
  layer.picture('loadingframe', 360, 995, 559, 85);
  screen.rule(() => {
    const loaded = world.loaded(NEEDS.Menu);
    bar.width = Math.round(loaded * BAR);
    if (screen.once.now('loaded', loaded >= 1)) {
      // The screen turns dark, because the menu fades in from darkness.
      fade(screen, darkness(screen, layer, 0), 0.3, { wait: 0.2, to: 100 });
      screen.wait(0.5, () => world.go('Menu'));
    }
  });
  return screen;
}
