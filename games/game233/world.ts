import type { Thing } from '../../kits/event-sheet/scene/thing.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Rooms } from '../../platform/rooms/room.ts';
import { ServerRooms } from '../../platform/rooms/room-server.ts';
import type { Marker } from './online/marker.ts';
import { type Globals, newGlobals } from './rules/globals.ts';
import type { ScreenName } from './screens/index.ts';

interface ScreenFunctions {
  writeKey?(field: number, key: string): void;
  EndTurn?(side: string): void;
  SetGameState?(state: string): void;
}

/** State and services that all screens share. */
export interface World extends Pick<Services, 'sound' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  /** Ball, discs and sides of the current match, by the names that the page uses. */
  bola: Thing | undefined;
  discs: readonly Thing[];
  player: readonly Marker[];
  /** Functions of the current screen that scripts of the page can call. */
  calls: ScreenFunctions;
  /** Whether a player has flicked a disc since the page was opened. Then the lesson isn't shown again. */
  hasFlicked: boolean;
  /** Undefined if no room server is set. */
  rooms(): Rooms | undefined;
  /** Leaves the room of the last match on two devices. */
  leaveRoom(): void;
  go(name: ScreenName): void;
}

function roomsOfPage(): Rooms | undefined {
  const address = String((window as { roomServer?: unknown }).roomServer ?? '');
  return address ? new ServerRooms(address) : undefined;
}

export function newWorld({
  sound,
  random,
  loaded,
  exit,
  go,
}: Pick<Services, 'sound' | 'random' | 'loaded' | 'exit' | 'go'>): World {
  return {
    sound,
    random,
    loaded,
    exit,
    globals: newGlobals(),
    bola: undefined,
    discs: [],
    player: [],
    calls: {},
    hasFlicked: false,
    rooms: roomsOfPage,
    leaveRoom: () => undefined,
    go,
  };
}
