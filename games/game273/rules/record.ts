import { Dictionary, type Value } from '../../../kits/event-sheet/documents/dictionary.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { BALLS } from './balls.ts';
import type { Globals } from './globals.ts';

/** High score, chosen ball and games played, stored together. */
export class StoredRecord {
  private readonly values = new Dictionary();
  /** Whether all of it is in the store, which may refuse a text. */
  private stored = true;
  /** What this page has last read or written there. */
  private text: string | null = null;

  constructor(
    private readonly store: TextStore,
    private readonly globals: Globals,
  ) {}

  /** Reads what is stored into the globals; false when nothing ever was. */
  load(): boolean {
    const { store, globals } = this;
    // What the store has is older than what is known here.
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

  /** Values that come with the game; whatever is stored wins. */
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

  SetLocal(key: string, value: Value): Value {
    const known = this.values.has(key);
    this.values.set(key, value);
    this.keepOthers();
    this.write();
    return known ? value : '';
  }

  /** The game may be open in another window, too: what was reached there isn't lost. */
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

/** A whole number from 0 on; what else may be stored counts as 0. */
function countIn(values: Dictionary, key: string): number {
  const value = Number(values.get(key));
  return Number.isSafeInteger(value) && value > 0 ? value : 0;
}
