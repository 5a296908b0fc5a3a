import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { RIVALS, type Skill } from './computer.ts';

const KEY = 'pixelFootballRival';
const WINS = 'pixelFootballWins';
/** Where nobody climbs. */
const FRIENDLY = RIVALS[2]!;

/** Somebody who plays alone meets a harder rival after each win. */
export class Ladder {
  /** The next rival, from 0. */
  rival: number;
  /** Matches won against the computer, in all. */
  wins: number;

  constructor(private readonly store: TextStore) {
    this.rival = Math.min(wholeNumber(store.read(KEY), 0), RIVALS.length - 1);
    this.wins = wholeNumber(store.read(WINS), 0);
  }

  skill(isFriendly = false): Skill {
    return isFriendly ? FRIENDLY : RIVALS[this.rival]!;
  }

  won(): void {
    this.store.write(WINS, String(++this.wins));
    if (this.rival === RIVALS.length - 1) return;
    this.rival++;
    this.store.write(KEY, String(this.rival));
  }
}
