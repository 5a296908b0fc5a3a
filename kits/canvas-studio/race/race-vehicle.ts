import { type Ease, quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Machine } from './machine.ts';
import type { Race } from './race.ts';

/** Middle of the screen. */
const MIDDLE = 350;
/** Pixels of road per second at speed 1. */
export const ROAD_SPEED = 20;
/** Each vehicle moves away from the middle by at most this many pixels, so that both stay visible. */
const MOST_SHIFT = 100;

/** Moves a value closer to its target. It never goes past the target, even after a long frame. */
const follow = (value: number, target: number, rate: number, seconds: number) =>
  value + (target - value) * Math.min(1, rate * seconds);

/** The state of the race that determines a vehicle's position on the screen. */
export interface RaceView {
  race: Race;
  /** Pixels by which the road has scrolled. */
  scrollX: number;
  other: { readonly x: number };
}

/** Position of a vehicle on the screen, and the tilt of its body. Each game draws its own kind of vehicle. */
export class RaceVehicle {
  x = MIDDLE;
  bodyRot = 0;
  bodyRotTarg = 0;
  wheelRot = 0;
  /** Seconds until a waiting opponent revs its engine again. */
  timerInc = 0;
  /** Distance that an opponent has driven, in pixels of road. */
  enemyOffsetX = 0;
  overtakeOffset = 0;
  rotTween: Tween | null = null;

  constructor(
    readonly isUser: boolean,
    /** The same object as in the garage, so that changes there are visible here. */
    readonly oCarTypeData: Machine,
    public y: number,
    public scale: number,
    private readonly tweens: Tweens,
    /** Easing with which the body returns after it has tilted forward. */
    private readonly spring: Ease,
  ) {}

  /** Tilts the body by this many degrees, and lets it return. A positive angle tilts it forward. */
  revRock(angle = 1, seconds = 1): void {
    this.rotTween?.stop();
    this.bodyRotTarg = (angle * Math.PI) / 180;
    const ease = angle > 0 ? this.spring : quad.in;
    this.rotTween = this.tweens.to(this, { bodyRotTarg: 0 }, seconds, { ease });
  }

  /** Whether a waiting opponent revs its engine in this frame. */
  wantsToRev(seconds: number, random: Random): boolean {
    this.timerInc -= seconds;
    if (this.timerInc >= 0) return false;
    this.timerInc = random();
    return true;
  }

  lean(seconds: number): void {
    this.bodyRot = follow(this.bodyRot, this.bodyRotTarg, 5, seconds);
  }

  /**
   * Moves the vehicle to its position. Both vehicles stay near the middle of the screen until they are too far apart.
   */
  takePlace(seconds: number, { race, scrollX, other }: RaceView): void {
    const { isUser } = this;
    if (!isUser) this.enemyOffsetX += race.enemy.speed * seconds * ROAD_SPEED;
    this.wheelRot = (isUser ? scrollX : this.enemyOffsetX) / 10;
    if (!race.clockIsOn) {
      // Before the start, the player's vehicle moves a little when its engine revs up.
      this.x = MIDDLE + (isUser ? 100 * this.bodyRot : 0);
      return;
    }
    const lead = isUser ? other.x - this.x : this.x - other.x;
    const [target, rate] = race.user.hasFinished ? [0, 0.5] : [clamp(lead / 2, -MOST_SHIFT, MOST_SHIFT), 5];
    this.overtakeOffset = follow(this.overtakeOffset, target, rate, seconds);
    this.x = MIDDLE - this.overtakeOffset + (isUser ? 0 : this.enemyOffsetX - scrollX);
  }
}
