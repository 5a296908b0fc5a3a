import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { RIVALS, type Skill } from './computer.ts';

const KEY = 'pixelFootballRival';
/** Where nobody climbs. */
const FRIENDLY = RIVALS[2]!;

/** Somebody who plays alone meets a harder rival after each win. */
export class Ladder {
  /** The next rival, from 0. */
  rival: number;

  constructor(private readonly store: TextStore) {
    this.rival = Math.min(wholeNumber(store.read(KEY), 0), RIVALS.length - 1);
  }

  skill(isFriendly = false): Skill {
    return isFriendly ? FRIENDLY : RIVALS[this.rival]!;
  }

  won(): void {
    if (this.rival === RIVALS.length - 1) return;
    this.rival++;
    this.store.write(KEY, String(this.rival));
  }
}
