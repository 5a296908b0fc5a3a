import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import type { Gloves } from '../../rules/gloves.ts';
import { MIDDLE, type Point } from '../../rules/goal.ts';

/** As large as their reach. */
const SIZE = 118;
/** How far a hit pushes them back, and how fast they are there again. */
const PUSH = 0.2;
const BACK = 9;
/** How much they open for the ball that they hold between them. */
export const GRIP = 15;
/** By how many degrees they lean outwards at the posts. */
const TURN = 26;
const HALF = 372;

/** The player's gloves: always exactly where the rules have them. */
export class HandsView {
  private readonly gloves;
  private push = 0;
  private isHolding = false;

  constructor(
    screen: CupScreen,
    layer: Layer,
    private readonly hands: Gloves,
  ) {
    this.gloves = (['left', 'right'] as const).map((side) =>
      layer.picture('glove', 0, 0, SIZE, SIZE, { animation: side }),
    );
    screen.rule((seconds) => {
      this.push = Math.max(0, this.push - this.push * BACK * seconds);
    });
    this.follow();
  }

  /** The ball hits them. */
  hit(): void {
    this.push = 1;
  }

  hold(isHolding: boolean): void {
    this.isHolding = isHolding;
    for (const glove of this.gloves) glove.frame = isHolding ? 1 : 0;
  }

  get middle(): Point {
    const { left, right } = this.hands;
    return { x: (left.x + right.x) / 2, y: (left.y + right.y) / 2 };
  }

  follow(): void {
    const { left, right } = this.hands;
    for (const [i, { x, y }] of [left, right].entries()) {
      const glove = this.gloves[i]!;
      const outwards = i ? 1 : -1;
      // Never between two places: a finger sees every frame by which its gloves lag.
      glove.place(x + (this.isHolding ? outwards * GRIP : 0), y + 14 * this.push);
      glove.angle = ((x - MIDDLE) / HALF) * TURN;
      glove.before.angle = glove.angle;
      glove.zoom = 1 - PUSH * this.push;
    }
  }
}
