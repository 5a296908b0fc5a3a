import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { isHandheld } from '../../../platform/device.ts';
import { MAIN_CHOICES } from '../rules/modes.ts';
import type { World } from '../world.ts';
import { besideSound, keepAt, pixelButton, soundButton, upperLeft, upperRight } from './buttons.ts';
import { choices } from './choices.ts';
import { piece } from './pieces.ts';
import { stage } from './stage.ts';

/** Seconds in which a screen fades out after a choice, and in which the next one fades in. */
export const DARK = { closes: 1, opens: 0.25, answersOpen: true };

/** The host's leaderboard of matches won against the computer. */
export const BOARD = 'pixel_football_wins';

export function mainMenu(world: World): GameScreen {
  const { globals, leaderboards, adverts } = world;
  const { screen } = stage(world, 'meadow');
  const layer = screen.layer('menu');
  piece(layer, 'title', 175, 33);
  soundButton(screen, layer, world, upperLeft);
  const exit = keepAt(screen, piece(layer, 'exit', 0, 0), upperRight);
  pixelButton(screen, world, exit, world.exit, 'back');
  if (leaderboards.areThere) {
    const leaders = keepAt(screen, piece(layer, 'leaders', 0, 0), besideSound);
    pixelButton(screen, world, leaders, () => leaderboards.open(BOARD));
  }
  if (isHandheld()) adverts.showBanner();
  choices(screen, layer, world, {
    menu_id: -1,
    rows: [
      [0, 1, 2, 3],
      [4, 5, 6, 7],
    ],
    choose: (frame) =>
      leave(() => {
        Object.assign(globals, { blue_score: 0, red_score: 0, Goal: -1, game_state: MAIN_CHOICES[frame] });
        world.online.status = '';
        world.restart();
      }),
  });
  screen.back = world.exit;
  const leave = curtain(screen, DARK);
  return screen;
}
