import { type TextStore, wholeNumber } from '../../platform/storage.ts';

/** Format of a saved record: its first values, and how it is read. */
export interface RecordLayout<Value> {
  defaults(): Value[];
  /** Converts the stored pieces to values. Every field gets a valid value, even if the pieces are damaged. */
  read(pieces: string[]): Value[];
  separator: string;
}

export interface NumberField {
  first: number;
  /** Smallest and largest value that the field can have. */
  within: readonly [number, number];
}

/** The whole number that a stored piece begins with. */
const leadingNumber = (piece = '') => /^\s*-?\d+/.exec(piece)?.[0];

/** A record of whole numbers. A missing or damaged field gets its first value. The other fields keep their values. */
export function numberRecord(fields: readonly NumberField[]): RecordLayout<number> {
  return {
    separator: ',',
    defaults: () => fields.map((field) => field.first),
    read: (pieces) => fields.map(({ first, within }, i) => wholeNumber(leadingNumber(pieces[i]), first, ...within)),
  };
}

/**
 * Stores a game's whole progress as one list of values under one key. If nothing can be stored, the progress is kept
 * while the page is open.
 */
export class SaveDataHandler<Value = number> {
  aLevelStore: Value[] = [];
  /** The last text that this window has read or written. `refresh` compares it with the stored text. */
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

  /** Reads the record again if another window has changed it. Returns whether it was changed. */
  refresh(): boolean {
    const text = this.store.read(this.saveDataId);
    if (!text || text === this.stored) return false;
    this.setInitialData();
    return true;
  }
}
