import { Dictionary, type Value } from '../../../kits/event-sheet/documents/dictionary.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { BALLS } from './balls.ts';
import type { Globals } from './globals.ts';

/** The high score, the chosen ball and the number of games played, stored as one text. */
export class StoredRecord {
  private readonly values = new Dictionary();
  /** False if the store has refused the latest values. */
  private stored = true;
  /** The text that this page last read from the store, or wrote to it. */
  private text: string | null = null;

  constructor(
    private readonly store: TextStore,
    private readonly globals: Globals,
  ) {}

  /** Copies the stored values to the globals. Returns false if nothing has ever been stored. */
  load(): boolean {
    const { store, globals } = this;
    // The store has refused the latest values, so it only has older ones.
    if (!this.stored) {
      this.write();
      return true;
    }
    const text = store.read(globals.LSNAME);
    this.text = text;
    if (text === null) {
      store.write(globals.LSNAME, '');
      return false;
    }
    this.values.load(text);
    globals.highscore = this.count('highscore');
    const ball = this.count('balls');
    globals.ball = ball < BALLS ? ball : 0;
    globals.times = this.count('times');
    return true;
  }

  /** Uses values that come with the game, but only if nothing is stored. */
  fill(text: string): void {
    if (this.values.size === 0) this.values.load(text);
  }

  GetLocal(key: string): Value {
    if (!this.values.has(key)) {
      this.values.set(key, 0);
      this.write();
    }
    return this.values.get(key)!;
  }

  /** Returns an empty text the first time that a key is set. */
  SetLocal(key: string, value: Value): Value {
    const known = this.values.has(key);
    this.values.set(key, value);
    this.keepOthers();
    this.write();
    return known ? value : '';
  }

  /** Keeps better values that the game has stored from another window in the meantime. */
  private keepOthers(): void {
    const { store, globals, values } = this;
    const text = this.stored ? store.read(globals.LSNAME) : null;
    const others = new Dictionary();
    if (!text || text === this.text || !others.load(text)) return;
    for (const key of ['highscore', 'times'] as const) {
      const there = countIn(others, key);
      if (there <= countIn(values, key)) continue;
      values.set(key, there);
      globals[key] = there;
    }
  }

  private count(key: string): number {
    this.GetLocal(key);
    return countIn(this.values, key);
  }

  private write(): void {
    const text = this.values.toText();
    this.stored = this.store.write(this.globals.LSNAME, text);
    if (this.stored) this.text = text;
  }
}

/** Reads a whole number of at least 0. Anything else counts as 0. */
function countIn(values: Dictionary, key: string): number {
  const value = Number(values.get(key));
  return Number.isSafeInteger(value) && value > 0 ? value : 0;
}
