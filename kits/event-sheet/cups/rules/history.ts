import type { TextStore } from '../../../../platform/storage.ts';
import type { Library, Rules } from './library.ts';

const KEY = 'history';

const countersOf = (text: string): string[] => (text === '' ? [] : text.split(','));

/**
 * The player's counters, stored as one text. Other games store different counters under the same key, so each game also
 * keeps a copy under its own key. If the text equals the copy of another game, it belongs to that game and isn't used.
 * Any other text was put there for this game, and keeps its number of counters.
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

  /** Reads the stored counters, if there are any for this game. */
  read(): void {
    const { store, state } = this;
    const last = store.read(KEY);
    const ours = last !== null && this.isOurs(last) ? last : store.read(this.own);
    if (ours) state.history = ours;
  }

  write(text: string): void {
    this.state.history = text;
    this.store.write(KEY, text);
    this.store.write(this.own, text);
  }

  private isOurs(text: string): boolean {
    const { length } = countersOf(text);
    return length === this.counters || (length > 1 && this.store.read(`${KEY}${length}`) !== text);
  }
}

export const counted = (history: string, index: number): number =>
  Number.parseInt(history.split(',')[index] ?? '', 10) || 0;

export const historyFunctions = (state: Rules['state'], history: History): Pick<Library, 'updateHistory'> => ({
  updateHistory(index, value, mode) {
    history.read();
    const counters = countersOf(state.history);
    if (index in counters) counters[index] = String(mode === 'set' ? value : value + counted(state.history, index));
    history.write(counters.join(','));
  },
});
