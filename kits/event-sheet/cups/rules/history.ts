import type { TextStore } from '../../../../platform/storage.ts';
import type { Library, Rules } from './library.ts';

const KEY = 'history';

/**
 * The player's counters. Games with other counters write theirs under the same key, so a record with another number of
 * them is somebody else's; ours also lies under a key of its own.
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
    const stored = [KEY, this.own].map((key) => this.store.read(key));
    const ours = stored.find((text) => text?.split(',').length === this.counters);
    if (ours) this.state.history = ours;
  }

  write(text: string): void {
    this.state.history = text;
    this.store.write(KEY, text);
    this.store.write(this.own, text);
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
