import type { TextStore } from '../../../../platform/storage.ts';
import type { Library, Rules } from './library.ts';

const KEY = 'history';

/** As many numbers as there are, at least two. */
const RECORD = /^\d+(,\d+)+$/;
const lengthOf = (text: string) => text.split(',').length;

/**
 * The player's counters. Games with other counters write theirs under the same key, so a record with another number of
 * them is somebody else's; each also lies under a key of its own. A record of any length that no game has such a copy of
 * was put there for us, and keeps its length.
 */
export class History {
  private readonly own: string;

  constructor(
    private readonly store: TextStore,
    private readonly state: Rules['state'],
    private readonly counters: number,
  ) {
    this.own = `${KEY}${counters}`;
    state.history = Array(counters).fill(0).join(',');
    this.read();
  }

  /** Takes over what is stored. */
  read(): void {
    const { store, state } = this;
    const own = store.read(this.own);
    const last = store.read(KEY);
    const ours = last !== null && this.isOurs(last, own) ? last : own;
    if (ours) state.history = ours;
  }

  write(text: string): void {
    this.state.history = text;
    this.store.write(KEY, text);
    this.store.write(this.own, text);
  }

  private isOurs(text: string, own: string | null): boolean {
    if (lengthOf(text) === (own ? lengthOf(own) : this.counters)) return true;
    return !own && RECORD.test(text) && this.store.read(`${KEY}${lengthOf(text)}`) === null;
  }
}

export const counted = (history: string, index: number): number =>
  Number.parseInt(history.split(',')[index] ?? '', 10) || 0;

export const historyFunctions = (state: Rules['state'], history: History): Pick<Library, 'updateHistory'> => ({
  updateHistory(index, value, mode) {
    history.read();
    const counters = state.history.split(',');
    if (index in counters) counters[index] = String(mode === 'set' ? value : value + counted(state.history, index));
    history.write(counters.join(','));
  },
});
