import { Container } from 'pixi.js';
import type { Scenery } from './scenery.ts';

/**
 * Distance in units from the middle of the screen to the boards. The space between them is for the screen's controls.
 */
const FREE = { across: 330, along: 335 };
/** Half the width of a board that is turned by `SLANT`. */
const HALF = 350;
const SLANT = 0.07;
/** The boards are darker than the buttons in front of them. */
const SHADE = 0xc9cbd6;

/** A board on which a game plays by itself. Its origin is its centre. */
export interface IdleBoard extends Container {
  /** Sets the designs of board and pieces, numbered from 1. */
  dress(theme: number, set: number): void;
  update(seconds: number): void;
}

/** Two boards at opposite edges of a screen. */
export class Surroundings extends Container implements Scenery {
  constructor(
    private readonly boards: readonly [IdleBoard, IdleBoard],
    theme: number,
    set: number,
  ) {
    super();
    this.addChild(...boards);
    this.dress(theme, set);
    this.tint = SHADE;
  }

  layout(width: number, height: number): void {
    const [first, second] = this.boards;
    const isLandscape = width > height;
    const away = HALF + (isLandscape ? FREE.across : FREE.along);
    const shift = isLandscape ? { x: away, y: 24 } : { x: 24, y: away };
    first.position.set(width / 2 - shift.x, height / 2 - shift.y);
    second.position.set(width / 2 + shift.x, height / 2 + shift.y);
    first.rotation = second.rotation = -SLANT;
  }

  dress(theme: number, set: number): void {
    for (const board of this.boards) board.dress(theme, set);
  }

  update(seconds: number): void {
    for (const board of this.boards) board.update(seconds);
  }
}
