import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { back, elastic, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { BUTTONS, type Steering } from './steering.ts';
import { tables } from './tables.ts';

/**
 * At full steering: degrees by which the bike leans (`FREE_LEAN` for tilting and dragging), and canvas pixels by which
 * it moves to the opposite side.
 */
const LEAN = 8;
const FREE_LEAN = 10;
const SHIFT = 60;

/** The player's bike on the screen. It leans, moves sideways, shakes, and drops after a crash. */
export class Bike {
  /** Canvas pixels from the middle of the canvas to the bike, positive to the right. */
  x = 0;
  /** Clockwise, in radians. */
  rotation = 0;
  lastSteer = 0;
  crashY = 0;
  jiggleY = 0;
  /** Pixels by which each bike's picture is moved down. */
  aOffsetY = [-10, 20, -20, -20, 0, -20, 50, 10, 20];
  /** The bike's picture. It is set when the bike is first drawn. */
  oBikeImgData: AssetData | null = null;
  private crashTween: Tween | null = null;

  constructor(
    private readonly tweens: Tweens,
    private readonly random: () => number,
  ) {}

  update(delta: number, steering: Steering, raceIsOver: boolean): void {
    this.jiggleY = 2 * this.random() - 1;
    if (steering.controlMethod === BUTTONS) this.followButtons(steering.pressed);
    else this.followHand(raceIsOver ? 0 : steering.manualSteering, delta);
  }

  showCrash(): void {
    this.crashTween?.stop();
    this.crashY = 150;
    this.crashTween = this.tweens.to(this, { crashY: 0 }, 3, { ease: elastic.out });
  }

  private followButtons(steer: number): void {
    if (steer === this.lastSteer) return;
    this.lastSteer = steer;
    const seconds = steer === 0 ? 1 : 0.5;
    this.tweens.to(this, { rotation: -LEAN * tables.radian * steer }, seconds, { ease: back.out });
    this.tweens.to(this, { x: SHIFT * steer }, 1, { ease: steer === 0 ? back.out : quad.out });
  }

  private followHand(steer: number, delta: number): void {
    const [quickLean, quickShift] = steer === 0 ? [3, 3] : [10, 5];
    this.rotation -= (this.rotation + FREE_LEAN * tables.radian * steer) * Math.min(1, quickLean * delta);
    this.x -= (this.x - SHIFT * steer) * Math.min(1, quickShift * delta);
  }
}
