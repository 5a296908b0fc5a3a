import { Dictionary, type Value } from '../../../kits/event-sheet/documents/dictionary.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { BALLS } from './balls.ts';
import type { Globals } from './globals.ts';

/** High score, chosen ball and games played, stored together. */
export class StoredRecord {
  private readonly values = new Dictionary();
  /** Whether all of it is in the store, which may refuse a text. */
  private stored = true;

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
    this.write();
    return known ? value : '';
  }

  /** A whole number from 0 on; what else may be stored counts as 0. */
  private count(key: string): number {
    const value = Number(this.GetLocal(key));
    return Number.isSafeInteger(value) && value > 0 ? value : 0;
  }

  private write(): void {
    this.stored = this.store.write(this.globals.LSNAME, this.values.toText());
  }
}
