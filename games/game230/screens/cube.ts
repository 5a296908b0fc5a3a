import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import type { Game } from '../rules/backgammon/model/game.ts';
import { barRect, centre, type Point } from './geometry.ts';

const FROM_END = 30;

/** The doubling cube on the bar. */
export class Cube extends DisplayObjectBatch {
  constructor(batch: Batching, board: DisplayObjectContainerBatch) {
    super(batch, 'x2_64_1');
    this.parent = board;
    this.tx = this.width / 2;
    this.ty = this.height / 2;
    Object.assign(this, this.placeOf(0));
  }

  /** The cube's place: in the middle of the bar or, if it has an owner, at one end of the bar. */
  placeOf(owner: 0 | 1 | 2): Point {
    const { x, y } = centre(barRect);
    if (owner === 0) return { x, y };
    return { x, y: owner === 1 ? barRect.y + FROM_END : barRect.y + barRect.h - FROM_END };
  }

  /** Before the first double (0), the cube shows 64, as is usual. */
  set stake(value: number) {
    this.setBatchId(`x2_${value || 64}_1`);
  }

  /** Shows the cube's value and place in a game at once, without an animation. */
  show({ doublingValue, doublingControl }: Game): void {
    this.stake = doublingValue;
    // Nobody owns a cube at 64: it stays where it is.
    if (doublingControl !== 3) Object.assign(this, this.placeOf(doublingControl));
  }
}
