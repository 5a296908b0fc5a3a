import { type TextStore, wholeNumber } from '../../platform/storage.ts';

/** How a game's saved record looks: its first values, and how stored pieces become values again. */
export interface RecordLayout<Value> {
  defaults(): Value[];
  /** Gives every field a sound value, whatever was stored. */
  read(pieces: string[]): Value[];
  separator: string;
}

export interface NumberField {
  first: number;
  /** Least and greatest value that the field may hold. */
  within: readonly [number, number];
}

/** The whole number that a stored piece begins with. */
const leadingNumber = (piece = '') => /^\s*-?\d+/.exec(piece)?.[0];

/** A record of whole numbers. A field that is missing or damaged takes its first value; the others stay. */
export function numberRecord(fields: readonly NumberField[], separator = ','): RecordLayout<number> {
  return {
    separator,
    defaults: () => fields.map((field) => field.first),
    read: (pieces) => fields.map(({ first, within }, i) => wholeNumber(leadingNumber(pieces[i]), first, ...within)),
  };
}

/** A game's whole progress as one list of values under one key. Where nothing can be stored, it lives in memory. */
export class SaveDataHandler<Value = number> {
  aLevelStore: Value[] = [];
  /** What this window has read or written last. A text that can't be stored is read back all the same. */
  private stored: string | null = null;

  constructor(
    readonly saveDataId: string,
    private readonly store: TextStore,
    private readonly layout: RecordLayout<Value>,
  ) {
    this.clearData();
    this.setInitialData();
  }

  clearData(): void {
    this.aLevelStore = this.layout.defaults();
  }

  resetData(): void {
    this.clearData();
    this.saveData();
  }

  setInitialData(): void {
    const text = this.store.read(this.saveDataId);
    this.stored = text;
    if (text) this.aLevelStore = this.layout.read(text.split(this.layout.separator));
    else this.saveData();
  }

  saveData(): void {
    const text = this.aLevelStore.join(this.layout.separator);
    this.store.write(this.saveDataId, text);
    this.stored = text;
  }

  /** Takes over what another window has stored meanwhile, and tells whether there was anything. */
  refresh(): boolean {
    const text = this.store.read(this.saveDataId);
    if (!text || text === this.stored) return false;
    this.setInitialData();
    return true;
  }
}
