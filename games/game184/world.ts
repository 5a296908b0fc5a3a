import { Leaderboards } from '../../kits/event-sheet/services/leaderboards.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { ServerRooms } from '../../platform/rooms/room-server.ts';
import { Online } from './online/online.ts';
import { LAYOUT } from './page-names.ts';
import { type Globals, newGlobals } from './rules/globals.ts';
import { Ladder } from './rules/ladder.ts';
import type { Ball, Player } from './rules/match.ts';
import { MODES } from './rules/modes.ts';

/** A button of a menu, as the page sees it. */
interface MenuButton {
  frame: number;
  /** −1 for the main menu, −2 for the online menu. */
  menu_id: number;
  x: number;
  y: number;
}

/** Name of the files that must be loaded before a match is shown. */
export const MATCH = 'match';

/** State and services that all screens share. */
export interface World extends Pick<Services, 'sound' | 'adverts' | 'random' | 'exit'> {
  globals: Globals;
  ladder: Ladder;
  leaderboards: Leaderboards;
  online: Online;
  /** Whether online matches are possible, because a room server is set. */
  readonly canMeet: boolean;
  /** Buttons of the current menu. */
  menu_button: MenuButton[];
  /** Players and ball of the current match. */
  player_: readonly Player[];
  ball: Ball | undefined;
  /** Restarts the layout, which then shows what `game_state` asks for. */
  restart(): void;
}

const roomServer = () => String((window as { roomServer?: unknown }).roomServer ?? '');

export function newWorld(services: Pick<Services, 'sound' | 'adverts' | 'random' | 'exit' | 'store' | 'go'>): World {
  const { sound, adverts, random, exit, store, go } = services;
  const globals = newGlobals();
  const world: World = {
    sound,
    adverts,
    random,
    exit,
    globals,
    ladder: new Ladder(store),
    leaderboards: new Leaderboards(),
    online: new Online(
      globals,
      () => new ServerRooms(roomServer()),
      (question, answer) => window.prompt(question, answer),
    ),
    get canMeet() {
      return roomServer() !== '';
    },
    menu_button: [],
    player_: [],
    ball: undefined,
    restart: () => go(LAYOUT, globals.game_state in MODES ? [MATCH] : []),
  };
  return world;
}
