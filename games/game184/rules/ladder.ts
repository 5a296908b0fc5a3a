import { type TextStore, wholeNumber } from '../../../platform/storage.ts';
import { RIVALS, type Skill } from './computer.ts';

const KEY = 'pixelFootballRival';
const WINS = 'pixelFootballWins';
/** The computer's skill in friendly matches, which don't count for the ladder. */
const FRIENDLY = RIVALS[2]!;

/** A player who plays alone meets a harder rival after each win. */
export class Ladder {
  /** The next rival, from 0. */
  rival = 0;
  /** Matches won against the computer, in all. */
  wins = 0;
  /** Defeats in a row since the page was opened. Each of them makes the rival play one level weaker. */
  private defeats = 0;

  constructor(private readonly store: TextStore) {
    this.look();
  }

  skill(isFriendly = false): Skill {
    return isFriendly ? FRIENDLY : RIVALS[Math.max(0, this.rival - this.defeats)]!;
  }

  lost(): void {
    this.defeats++;
  }

  won(): void {
    const next = Math.min(this.rival + 1, RIVALS.length - 1);
    this.look();
    this.rival = Math.max(this.rival, next);
    this.wins++;
    this.defeats = 0;
    this.store.write(KEY, String(this.rival));
    this.store.write(WINS, String(this.wins));
  }

  /** Reads the stored progress again, because the player may have won in another window. */
  private look(): void {
    const { store } = this;
    this.rival = Math.min(Math.max(this.rival, wholeNumber(store.read(KEY), 0)), RIVALS.length - 1);
    this.wins = Math.max(this.wins, wholeNumber(store.read(WINS), 0));
  }
}
