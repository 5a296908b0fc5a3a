import { loadText } from '../../../platform/images.ts';

const FOLDER = 'img/';

/** A game's texts, from one file per language. */
export class Localization {
  private data: Readonly<Record<string, unknown>> = {};

  constructor(readonly locale = 'en') {}

  /** Resolves even if the file can't be loaded. All texts are empty then. */
  async load(): Promise<void> {
    const country = this.locale === 'en' ? 'GB' : this.locale.toUpperCase();
    const text = await loadText(`${FOLDER}strings_${this.locale}${country}.json`);
    try {
      const read: unknown = JSON.parse(text ?? '');
      if (typeof read === 'object' && read !== null) this.data = read as Record<string, unknown>;
    } catch {
      // A broken file counts as missing.
    }
  }

  /**
   * With `partial`, the first key that contains `key` is used. With `useFallback`, an empty text is replaced with the
   * text of the key "…_undefined".
   */
  getString(key: string, useFallback = false, partial = false): string {
    const found = partial ? (Object.keys(this.data).find((name) => name.includes(key)) ?? key) : key;
    const text = this.textOf(found);
    return text || !useFallback ? text : this.textOf(`${found}_undefined`);
  }

  private textOf(key: string): string {
    const text = Object.keys(this.data).includes(key) ? this.data[key] : '';
    return typeof text === 'string' ? text : '';
  }
}
