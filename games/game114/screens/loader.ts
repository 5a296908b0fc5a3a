import type { World } from '../world.ts';
import { addRays, addTitle, DARK, newLayout } from './between.ts';
import { SCREENS } from './screen-numbers.ts';

const BAR = { x: 277, y: 372, width: 300, height: 16 };

/** Shows how much is loaded, then opens the menu. */
export function loader(world: World) {
  const { screen, top, texts } = newLayout('loader');
  world.qorvela.trackScreen(SCREENS.loading, 'Loading');
  addRays(top, 427, 180);
  addTitle(
    screen,
    top,
    180,
    [
      [443, 95],
      [301, 203],
      [565, 180],
      [382, 137],
    ],
    world.random,
  );
  texts.picture('spritesareloading', 427, 336, 260, 40);
  const look = { originX: 0 };
  texts.picture('', BAR.x - 4, BAR.y, BAR.width + 8, BAR.height + 8, { ...look, tint: DARK });
  const bar = texts.picture('', BAR.x, BAR.y, 0, BAR.height, { ...look, tint: 0xffd23c });
  screen.rule((seconds) => {
    // All other files are loaded while the menu is open.
    const part = world.loaded(['menu']);
    bar.width += (BAR.width * part - bar.width) * Math.min(1, 12 * seconds);
    if (screen.once.now('loaded', part === 1)) world.go('menu');
  });
  return screen;
}
