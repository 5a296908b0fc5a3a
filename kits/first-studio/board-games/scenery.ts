import type { Container } from 'pixi.js';

/** Things of a game that lie around its full screens, behind the buttons. */
export interface Scenery extends Container {
  layout(width: number, height: number): void;
  update(seconds: number): void;
  /** Takes the looks of board and pieces, numbered from 1. */
  dress(theme: number, set: number): void;
}
