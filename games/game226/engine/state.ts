import type { Game } from './game.ts';

/** A part of the game with its own screen, such as loading, menu and play. */
export abstract class State {
  game!: Game;

  /** Runs before anything is loaded. */
  init(): void {}
  /** Loads the files that `create` needs. */
  preload?(): Promise<void>;
  create(): void {}
  /** Runs sixty times a second. */
  update(): void {}
  /** Runs before each frame is drawn. `_between` is the frame's time, from the last step (0) to the next step (1). */
  draw(_between: number): void {}
  /** Arranges the screen for portrait or landscape. */
  resizeGame(): void {}
  shutdown(): void {}
}
