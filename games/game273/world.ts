import type { Services } from '../../kits/event-sheet/services.ts';
import type { Globals } from './rules/globals.ts';
import type { StoredRecord } from './rules/record.ts';
import type { Stadium } from './stadium.ts';

/** State that is kept when the screen is rebuilt. */
export interface World extends Pick<Services, 'sound' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  record: StoredRecord;
  stadium: Stadium;
  /** How dark it is over the stadium: from 0 (day) to 100 (night). */
  night: number;
  /** The text of the game's settings file, if there is one. */
  settings(): Promise<string | null>;
  /** True if the player wanted to open the shop before its pictures were loaded. It opens with the next screen. */
  wantsShop: boolean;
  /** Starts play from the menu or the shop. During play, starts another try. */
  start(): void;
  /** Builds the screen again, as soon as these groups of files are loaded. */
  restart(needs?: readonly string[]): void;
}
