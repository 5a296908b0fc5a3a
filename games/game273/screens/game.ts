import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../views.ts';
import type { World } from '../world.ts';
import { banner } from './banner.ts';
import { Buttons } from './buttons.ts';
import { Panels } from './panels.ts';
import { Play } from './play.ts';
import { scenery } from './scenery.ts';
import { soundSwitch } from './switches.ts';

/** The whole game on one screen: menu, shop and play. It is built again when the player returns to the menu. */
export function game(world: World): GameScreen {
  const { globals, record } = world;
  const screen = new GameScreen('game', WIDTH, HEIGHT);
  // If the screen was only rebuilt to wait for the shop's files, the current values are kept.
  if (!world.wantsShop) record.load();
  void world.settings().then((text) => text && record.fill(text));
  globals.move = 0;

  const buttons = new Buttons(screen, world.sound);
  scenery(world, screen);
  const play = new Play(world, screen, buttons);
  const panels = new Panels(world, screen, buttons, () => world.start());
  world.start = () => {
    if (!play.running) panels.leave(() => play.showBall());
    play.start();
  };
  banner(world, screen);
  soundSwitch(world, screen, buttons);

  screen.back = () => {
    if (play.running) {
      // The back button doesn't end the try, so its score isn't stored.
      globals.animation = 0;
      world.restart();
    } else if (panels.shopIsInView) panels.closeShop();
    else world.exit();
  };
  return screen;
}
