import { quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Side } from './match.ts';
import type { Camera } from './projection.ts';

/** The table of a match, with the camera that follows the ball and the mark of the last bounce. */
export class TableTop implements Camera {
  offsetX = 0;
  offsetY = 0;
  /** Y of the upper edge of the net, and its height, in screen pixels when the table was last drawn. */
  netY = 0;
  netHeight = 0;
  /** Scale of the bounce mark, which shrinks from 1 to 0. */
  bounceMarkScale = 0;
  private cameraTween: Tween | null = null;

  constructor(
    /** Which of the four table pictures this match uses. */
    readonly id: number,
    private readonly tweens: Tweens,
  ) {}

  /** Shows the bounce mark, which then shrinks. */
  bounce(): void {
    this.bounceMarkScale = 1;
    this.tweens.to(this, { bounceMarkScale: 0 }, 0.3, { ease: quad.in });
  }

  /**
   * Moves the camera towards the target of the computer's shot. After a shot of the player it goes back to its rest
   * position.
   */
  tweenToPos(targetX: number, targetY: number, speed: number, hitter: Side, spin: number): void {
    this.cameraTween?.stop();
    const offsetX = Math.abs(targetX) > 0.3 ? -targetX / 1.75 - spin / 2 : 0;
    const offsetY = hitter === 'enemy' ? ((1 - 2 * (targetY - 0.5)) * (0.3 - (speed - 0.3))) / 0.3 : 0;
    this.cameraTween = this.tweens.to(this, { offsetX, offsetY }, 0.5, { ease: quad.out });
  }
}
