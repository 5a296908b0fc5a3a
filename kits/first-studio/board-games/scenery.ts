import type { Container } from 'pixi.js';

/** The decoration around a game's full screens, behind the buttons. */
export interface Scenery extends Container {
  layout(width: number, height: number): void;
  update(seconds: number): void;
  /** Sets the designs of board and pieces, numbered from 1. */
  dress(theme: number, set: number): void;
}
