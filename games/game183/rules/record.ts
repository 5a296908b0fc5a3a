import type { TextStore } from '../../../platform/storage.ts';
import type { Globals } from './globals.ts';

export type Channel = 'Sound' | 'Music';

/** Decibels of a channel that is switched off. */
const SILENT = -100;

/** Converts the position of a slider to decibels. Half the position is 10 decibels softer, and 0 is silence. */
const decibelsOf = (volume: number) => (10 * Math.log10(volume)) / Math.log10(2);

/** Stores the best score and the volumes as plain texts. Each key begins with the game's name. */
export class StoredRecord {
  /** Decibels of each channel while it is on. */
  private readonly levels = { Sound: 0, Music: 0 };

  constructor(
    private readonly store: TextStore,
    private readonly globals: Globals,
  ) {}

  /** Reads the stored values. Call it at the start of each screen. */
  read(): void {
    const { globals, levels } = this;
    globals.Top_Score = this.storedTop();
    for (const channel of ['Sound', 'Music'] as const) {
      globals[`${channel}_Status`] = this.number(`${channel}_Status`, 1, 0, 1) === 0 ? 0 : 1;
      globals[`${channel}_Volume`] = this.number(`${channel}_Volume`, globals[`${channel}_Volume`], 0, 1);
      levels[channel] = this.number(channel, 0, -Infinity, 0);
    }
    this.settle();
  }

  /** Applies the switches. Call it in each step, because the page may have changed them. */
  settle(): void {
    const { globals, levels } = this;
    globals.Sound = globals.Sound_Status === 0 ? SILENT : levels.Sound;
    globals.Music = globals.Music_Status === 0 ? SILENT : levels.Music;
  }

  turn(channel: Channel): void {
    const { globals } = this;
    globals[`${channel}_Status`] = globals[`${channel}_Status`] === 1 ? 0 : 1;
    this.write(`${channel}_Status`, globals[`${channel}_Status`]);
  }

  /** Sets the volume from a slider. 1 is the full volume, and 0 switches the channel off. */
  setVolume(channel: Channel, volume: number): void {
    const { globals, levels } = this;
    globals[`${channel}_Volume`] = volume;
    globals[`${channel}_Status`] = Math.ceil(volume);
    levels[channel] = decibelsOf(volume);
    this.write(channel, levels[channel]);
    this.write(`${channel}_Status`, globals[`${channel}_Status`]);
    this.write(`${channel}_Volume`, volume);
  }

  /** Stores the score of a cleared table if it is the best one. Another window may have stored a better score. */
  keepScore(score: number): void {
    if (score > Math.max(this.globals.Top_Score, this.storedTop())) this.write('Top_Score', score);
  }

  private storedTop(): number {
    return this.number('Top_Score', 0, 0, Number.MAX_SAFE_INTEGER);
  }

  private write(name: string, value: number): void {
    this.store.write(this.globals.GAME_NAME + name, String(value));
  }

  /** Reads a stored number. Returns `otherwise` if it is missing, invalid or out of bounds. */
  private number(name: string, otherwise: number, low: number, high: number): number {
    const text = this.store.read(this.globals.GAME_NAME + name);
    const value = text === null || text.trim() === '' ? Number.NaN : Number(text);
    return value >= low && value <= high ? value : otherwise;
  }
}
