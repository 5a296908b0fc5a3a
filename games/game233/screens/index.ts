import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { loading } from './loading.ts';
import { localMatch } from './local-match.ts';
import { login } from './login.ts';
import { onlineMatch } from './online-match.ts';

/** By the names of their layouts. */
export const SCREENS = {
  Loading: loading,
  Login: login,
  GameOFF: localMatch,
  Game: onlineMatch,
} satisfies Record<string, (world: World) => GameScreen>;

export type ScreenName = keyof typeof SCREENS;
