import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { ScreenName, World } from '../world.ts';
import { game } from './game.ts';
import { loading } from './loading.ts';
import { menu } from './menu.ts';
import { result } from './result.ts';

/** All screens, by the names of their layouts. */
export const SCREENS: Record<ScreenName, (world: World) => GameScreen> = {
  Loading: loading,
  Menu: menu,
  Game: game,
  Game_Complete: result,
};
