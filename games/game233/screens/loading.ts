import { Rotate } from '../../../kits/event-sheet/behaviours/simple.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { gardenScreen } from './stage.ts';

/** Seconds for which the loading screen stays after the files of the login screen are loaded. */
const STAYS = 0.75;

export function loading(world: World): GameScreen {
  const screen = gardenScreen('Loading');
  const layer = screen.layer('Layer 0');
  layer.picture('title', 640, 300, 1000, 122);
  const wheel = layer.picture('wheel', 640, 440, 96, 96);
  wheel.does(new Rotate(wheel, 180));
  layer.picture('wheelLight', 640, 440, 96, 96);
  screen.rule(() => {
    if (screen.once.now('loaded', world.loaded(['login']) === 1)) screen.wait(STAYS, () => world.go('Login'));
  });
  return screen;
}
