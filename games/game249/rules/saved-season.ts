import { serialise, unserialise } from '../../../platform/serialiser.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { CLUBS } from './clubs.ts';

/** A club's row: name, rating, points, played, won, drawn, lost, goals for, goals against, id. */
export type TeamRow = [string, number, number, number, number, number, number, number, number, number];

export interface SavedSeason {
  teamList: TeamRow[];
  myTeam: number;
  round: number;
}

const LAST_ROUND = 54;
const LONGEST_NAME = 14;
const BEST_RATING = 10;
/** Upper limit for the counters in a saved season. No real season reaches it. */
const MOST = 9999;

/** Reads and writes the saved season. Its key consists of the page's address and a name. */
export class SeasonStore {
  private readonly key: string;
  /** The text that this window has last read or written. */
  private text: string | null = null;

  constructor(
    private readonly store: TextStore,
    name: string,
    address: string,
  ) {
    this.key = `${address.split('?')[0]}:${name}`;
  }

  /** Returns null if no season is saved, or if the saved one is damaged. */
  read(): SavedSeason | null {
    this.text = this.store.read(this.key);
    const season = parse(this.text);
    if (!isSeason(season)) return null;
    const { teamList, myTeam, round } = season;
    return { teamList, myTeam, round };
  }

  /** Returns the season if another window has saved it since, otherwise null. */
  news(): SavedSeason | null {
    return this.store.read(this.key) === this.text ? null : this.read();
  }

  /** Returns whether the season has been saved. */
  write({ teamList, myTeam, round }: SavedSeason): boolean {
    const text = serialise({ teamList, myTeam, round });
    if (!this.store.write(this.key, text)) return false;
    this.text = text;
    return true;
  }
}

/** Reads a saved season. Older ones are stored as JSON. Returns null for any other text. */
function parse(text: string | null): unknown {
  for (const read of [unserialise, JSON.parse])
    try {
      return read(text ?? '');
    } catch {
      // Try the other format.
    }
  return null;
}

const isWhole = (value: unknown, low: number, high: number): value is number =>
  Number.isInteger(value) && (value as number) >= low && (value as number) <= high;

function isSeason(value: unknown): value is SavedSeason {
  const { teamList, myTeam, round } = (value ?? {}) as Partial<SavedSeason>;
  return (
    Array.isArray(teamList) &&
    teamList.length === CLUBS.length &&
    teamList.every(isRow) &&
    isWhole(myTeam, 1, CLUBS.length) &&
    isWhole(round, 1, LAST_ROUND)
  );
}

function isRow(row: unknown, position: number): row is TeamRow {
  if (!Array.isArray(row) || row.length !== 10) return false;
  const [name, ...numbers] = row;
  return (
    typeof name === 'string' &&
    name.length <= LONGEST_NAME &&
    numbers.every((number) => isWhole(number, 0, MOST)) &&
    isWhole(numbers[0], 1, BEST_RATING) &&
    numbers[numbers.length - 1] === position + 1
  );
}
