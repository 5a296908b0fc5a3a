import { Container } from 'pixi.js';
import type { Scenery } from '../../../kits/first-studio/board-games/scenery.ts';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { seeded } from '../../../platform/random.ts';
import { IdleBoard } from './idle-board.ts';

/** Free room for what a screen shows: so far from its middle the boards begin. */
const FREE = { across: 330, along: 335 };
/** Half the board, lying askew. */
const HALF = 350;
const SLANT = 0.07;
/** What lies behind buttons is quieter than they are. */
const SHADE = 0xc9cbd6;

/** Two boards at opposite edges of a screen, on which it goes on playing by itself. */
export class Surroundings extends Container implements Scenery {
  private readonly boards: readonly [IdleBoard, IdleBoard];

  constructor(batch: Batching, theme: number, set: number) {
    super();
    const board = (name: string) => this.addChild(new IdleBoard(batch, seeded(name)));
    this.boards = [board('first'), board('second')];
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
