import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import type { Gloves } from '../../rules/gloves.ts';
import { MIDDLE, type Point } from '../../rules/goal.ts';

/** Size of a glove, which is as large as its reach. */
const SIZE = 118;
/** How much smaller a hit makes the gloves, and how fast they grow back. */
const PUSH = 0.2;
const BACK = 9;
/** Pixels by which each glove moves outwards to hold a ball. */
export const GRIP = 15;
/** Degrees by which the gloves lean outwards at the posts. */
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

  /** The ball hits the gloves. */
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
      // Don't interpolate this position: players notice every frame by which the gloves are behind the finger.
      glove.place(x + (this.isHolding ? outwards * GRIP : 0), y + 14 * this.push);
      glove.angle = ((x - MIDDLE) / HALF) * TURN;
      glove.before.angle = glove.angle;
      glove.zoom = 1 - PUSH * this.push;
    }
  }
}
