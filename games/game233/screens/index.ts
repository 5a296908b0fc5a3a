import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { loading } from './loading.ts';
import { localMatch } from './local-match.ts';
import { login } from './login.ts';
import { onlineMatch } from './online-match.ts';

export type ScreenName = 'Loading' | 'Login' | 'GameOFF' | 'Game';

/** Removes what the page sees of the last match, then creates the screen. */
const afresh = (make: (world: World) => GameScreen) => (world: World) => {
  Object.assign(world, { bola: undefined, discs: [], player: [], calls: {} });
  return make(world);
};

/** All screens, by the names of their layouts. */
export const SCREENS: Record<ScreenName, (world: World) => GameScreen> = {
  Loading: afresh(loading),
  Login: afresh(login),
  GameOFF: afresh(localMatch),
  Game: afresh(onlineMatch),
};
