import type { Services } from '../../kits/event-sheet/services.ts';
import type { Globals } from './rules/globals.ts';
import type { StoredRecord } from './rules/record.ts';
import type { Stadium } from './stadium.ts';

/** What lives on when the screen begins anew. */
export interface World extends Pick<Services, 'sound' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  record: StoredRecord;
  stadium: Stadium;
  /** How far it is night over the stadium, in percent. */
  night: number;
  /** The text of the game's settings file, if there is one. */
  settings(): Promise<string | null>;
  /** The shop was asked for before its pictures were there: it opens with the next screen. */
  wantsShop: boolean;
  /** Leaves the menu or the shop for play, or drops the ball once more. */
  start(): void;
  /** Begins the screen anew, as soon as these groups of files are there. */
  restart(needs?: readonly string[]): void;
}
