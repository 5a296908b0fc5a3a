import type { Sound } from '../../kits/event-sheet/services/sound.ts';
import type { Random } from '../../platform/random.ts';
import type { Globals } from './rules/globals.ts';
import type { StoredRecord } from './rules/record.ts';
import type { Stadium } from './stadium.ts';

/** What lives on when the screen begins anew. */
export interface World {
  globals: Globals;
  record: StoredRecord;
  sound: Sound;
  stadium: Stadium;
  random: Random;
  /** How far it is night over the stadium, in percent. */
  night: number;
  /** Whether this is a phone or tablet that is held sideways. */
  heldSideways(): boolean;
  /** The text of the game's settings file, if there is one. */
  settings(): Promise<string | null>;
  /** Begins the screen anew. */
  restart(): void;
  exit(): void;
}
