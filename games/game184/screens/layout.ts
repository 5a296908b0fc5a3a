import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { MODES, ONLINE_MENU, SEARCHES } from '../rules/modes.ts';
import type { World } from '../world.ts';
import { mainMenu } from './main-menu.ts';
import { match } from './match.ts';
import { onlineMenu } from './online-menu.ts';

const isOnlineMenu = (state: number) => state === ONLINE_MENU || SEARCHES.includes(state);

/** The only layout of the game. `game_state` determines what it shows, even if a script of the page has set it. */
export function layout(world: World): GameScreen {
  const { globals } = world;
  const state = globals.game_state;
  world.menu_button = [];
  world.player_ = [];
  world.ball = undefined;
  const mode = MODES[state];
  // Leave the online match or search when another screen opens, even if a script of the page has opened it.
  if (!mode?.players.includes('remote') && !SEARCHES.includes(state)) world.online.leave(world.online.status);
  if (mode || isOnlineMenu(state)) world.adverts.hideBanner();
  const screen = mode ? match(world, mode) : isOnlineMenu(state) ? onlineMenu(world) : mainMenu(world);
  screen.rule(() => {
    const now = globals.game_state;
    if (now !== state && !(isOnlineMenu(now) && isOnlineMenu(state))) world.restart();
  });
  return screen;
}
