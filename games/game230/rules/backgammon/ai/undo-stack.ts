import type { ListExt } from '../model/list-ext.ts';
import type { Move } from '../model/logic/move.ts';
import type { Stone } from '../model/places.ts';

interface Played {
  move: Move;
  /** The pile that the stone left, and the stone's index in it. */
  removedFrom: ListExt<Stone>;
  removedAt: number;
  addedTo: ListExt<Stone>;
  /** The opposing stone that was sent to the bar. */
  blot: Stone | null;
}

/** The steps played so far. The getters return the data of the newest step. */
export class UndoStack {
  private readonly played: Played[] = [];

  get move(): Move | null {
    return this.top?.move ?? null;
  }
  get removedFrom(): ListExt<Stone> | null {
    return this.top?.removedFrom ?? null;
  }
  get removedAt(): number {
    return this.top?.removedAt ?? 0;
  }
  get addedTo(): ListExt<Stone> | null {
    return this.top?.addedTo ?? null;
  }
  get blot(): Stone | null {
    return this.top?.blot ?? null;
  }
  get count(): number {
    return this.played.length;
  }

  push(
    move: Move,
    removedFrom: ListExt<Stone>,
    addedTo: ListExt<Stone>,
    blot: Stone | null,
    removedAt = removedFrom.length,
  ): void {
    this.played.push({ move, removedFrom, removedAt, addedTo, blot });
  }

  pop(): void {
    this.played.pop();
  }

  private get top(): Played | undefined {
    return this.played[this.played.length - 1];
  }
}
