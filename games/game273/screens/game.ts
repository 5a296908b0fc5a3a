import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { banner } from './banner.ts';
import { Panels } from './panels.ts';
import { HEIGHT, WIDTH } from './parts.ts';
import { Play } from './play.ts';
import { scenery } from './scenery.ts';
import { rotateScreen, soundSwitch } from './switches.ts';

/** The whole game: menu, shop and play on one screen, which begins anew on the way back to the menu. */
export function game(world: World): GameScreen {
  const { globals, record } = world;
  const screen = new GameScreen('game', WIDTH, HEIGHT);
  screen.backdrop = 'bg';
  record.load();
  void world.settings().then((text) => text && record.fill(text));
  globals.move = 0;

  scenery(world, screen);
  const play = new Play(world, screen);
  const panels = new Panels(world, screen, () => {
    panels.leave();
    play.start();
  });
  banner(world, screen);
  soundSwitch(world, screen);
  rotateScreen(world, screen);

  screen.back = () => {
    if (play.running) {
      // The try isn't ended: an unfinished one never counts.
      globals.animation = 0;
      world.restart();
    } else if (panels.shopIsInView) panels.closeShop();
    else world.exit();
  };
  return screen;
}
