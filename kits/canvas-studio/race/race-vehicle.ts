import { type Ease, quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Machine } from './machine.ts';
import type { Race } from './race.ts';

/** Middle of the screen. */
const MIDDLE = 350;
/** Pixels of road per second and unit of speed. */
export const ROAD_SPEED = 20;
/** Pixels by which each vehicle gives way, at most, to keep both in sight. */
const MOST_SHIFT = 100;

/** Part of the way to its target that something takes in a frame, however long that is. */
const follow = (value: number, target: number, rate: number, seconds: number) =>
  value + (target - value) * Math.min(1, rate * seconds);

/** What a vehicle needs to know to find its place in a race. */
export interface RaceView {
  race: Race;
  /** Way that the road has scrolled. */
  scrollX: number;
  other: { readonly x: number };
}

/** Where a vehicle stands on the screen and how its body leans. Each game draws its own kind. */
export class RaceVehicle {
  x = MIDDLE;
  bodyRot = 0;
  bodyRotTarg = 0;
  wheelRot = 0;
  /** Seconds until an opponent who waits for the start revs up again. */
  timerInc = 0;
  /** Way that an opponent has covered, in pixels of road. */
  enemyOffsetX = 0;
  overtakeOffset = 0;
  rotTween: Tween | null = null;

  constructor(
    readonly isUser: boolean,
    /** The garage's own record: a change there shows here. */
    readonly oCarTypeData: Machine,
    public y: number,
    public scale: number,
    private readonly tweens: Tweens,
    /** How a body comes back that has been pushed forward. */
    private readonly spring: Ease,
  ) {}

  /** Tilts the body by this many degrees, forward for more than 0, and lets it come back. */
  revRock(angle = 1, seconds = 1): void {
    this.rotTween?.stop();
    this.bodyRotTarg = (angle * Math.PI) / 180;
    const ease = angle > 0 ? this.spring : quad.in;
    this.rotTween = this.tweens.to(this, { bodyRotTarg: 0 }, seconds, { ease });
  }

  /** Whether an opponent who waits for the start revs up in this frame. */
  wantsToRev(seconds: number, random: Random): boolean {
    this.timerInc -= seconds;
    if (this.timerInc >= 0) return false;
    this.timerInc = random();
    return true;
  }

  lean(seconds: number): void {
    this.bodyRot = follow(this.bodyRot, this.bodyRotTarg, 5, seconds);
  }

  /** Takes its place: the pair stays in the middle of the screen until it is too far apart. */
  takePlace(seconds: number, { race, scrollX, other }: RaceView): void {
    const { isUser } = this;
    if (!isUser) this.enemyOffsetX += race.enemy.speed * seconds * ROAD_SPEED;
    this.wheelRot = (isUser ? scrollX : this.enemyOffsetX) / 10;
    if (!race.clockIsOn) {
      // The player feels the engine's push.
      this.x = MIDDLE + (isUser ? 100 * this.bodyRot : 0);
      return;
    }
    const lead = isUser ? other.x - this.x : this.x - other.x;
    const [target, rate] = race.user.hasFinished ? [0, 0.5] : [clamp(lead / 2, -MOST_SHIFT, MOST_SHIFT), 5];
    this.overtakeOffset = follow(this.overtakeOffset, target, rate, seconds);
    this.x = MIDDLE - this.overtakeOffset + (isUser ? 0 : this.enemyOffsetX - scrollX);
  }
}
