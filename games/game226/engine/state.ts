import type { Game } from './game.ts';

/** A part of the game with a stage of its own: loading, menu, play. */
export abstract class State {
  game!: Game;

  /** Before anything is loaded. */
  init(): void {}
  /** What must be there before `create`. */
  preload?(): Promise<void>;
  create(): void {}
  /** Sixty times a second. */
  update(): void {}
  /** Before each picture, which lies so far on the way from the last step to the next. */
  draw(_between: number): void {}
  /** Lays everything out for the way in which the device is held. */
  resizeGame(): void {}
  shutdown(): void {}
}
