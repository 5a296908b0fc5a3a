import { CTweenController } from '../../../kits/class-per-file-studio/motion/CTweenController.ts';
import { distance2, getTrajectoryPoint, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Settings } from './settings.ts';

/** Seconds until the pieces of a hit target have faded out. */
const FADE = 0.8;
/** Pixels from the centre of a target to its edge, at size 1. */
const RIM = 50;
const { easeLinear, easeOutCubic, tweenValue } = new CTweenController();

export interface SkeetPlan {
  start: Spot;
  end: Spot;
  /** `SKEET_AWAY`, `SKEET_LINEAR` or `SKEET_PARABOLIC`. */
  type: number;
  /** Duration of the whole flight in ticks. */
  frames: number;
  /** Number of the flight in the course. */
  row: number;
}

/** A clay target. It waits, flies when it is launched, and reports its end once. */
export class Skeet {
  _bLaunched = false;
  _bDestroyed = false;
  _iCntFrames = 0;
  /** For curved flights: twice the height of the curve's control point above its end, in pixels. */
  readonly _iHalfHeight = 500;
  readonly _iSquareColliderRadius = 50 ** 2;
  readonly _iMaxFrames: number;
  readonly _iMovementType: number;
  readonly _iIndex: number;
  readonly _aTrajectoryPoint: { start: Spot; end: Spot; traj: Spot };
  /** Opacity of the target. */
  alpha = 1;
  protected at: Spot;
  protected size = 1;
  private isOver = false;
  private lastSeen = 0;

  constructor(
    private readonly settings: Settings,
    { start, end, type, frames, row }: SkeetPlan,
    private readonly timers: Tweens,
  ) {
    this.at = { ...start };
    this._iMovementType = type;
    this._iMaxFrames = frames;
    this._iIndex = row;
    const traj = { x: end.x - (end.x - start.x) * 0.2, y: end.y - this._iHalfHeight / 2 };
    this._aTrajectoryPoint = { start, end, traj };
  }

  getPos(): Spot {
    return this.at;
  }

  getIndex(): number {
    return this._iIndex;
  }

  getDestroyed(): boolean {
    return this._bDestroyed;
  }

  /** Launches the target, unless it was hit while it waited. Scripts of the page use this spelling. */
  lauch(): void {
    if (this._bDestroyed) return;
    this._bLaunched = true;
    this.lastSeen = this.stepsInSight();
    this.launched();
  }

  /** Advances the flight by one step. The flight ends when the target is out of sight for good. */
  update(): void {
    if (!this._bLaunched) return;
    this._iCntFrames++;
    if (this._iCntFrames > this.lastSeen) {
      this._iCntFrames = 0;
      this.end();
      return;
    }
    Object.assign(this, this.placeAfter(this._iCntFrames));
    this.moved();
  }

  /** Position and size of the target after this many steps. */
  private placeAfter(steps: number): { at: Spot; size: number } {
    const done = easeOutCubic(steps, 0, 1, this._iMaxFrames);
    const { start, end } = this._aTrajectoryPoint;
    const { SKEET_AWAY, SKEET_PARABOLIC } = this.settings;
    if (this._iMovementType === SKEET_PARABOLIC) {
      const at = getTrajectoryPoint(done, this._aTrajectoryPoint);
      return { at, size: tweenValue(1, 0.01, easeLinear(steps, 0, 1, this._iMaxFrames)) };
    }
    const at = { x: tweenValue(start.x, end.x, done), y: tweenValue(start.y, end.y, done) };
    return { at, size: this._iMovementType === SKEET_AWAY ? tweenValue(1.5, 0.1, done) : tweenValue(1, 0.8, done) };
  }

  /** The last step in which a part of the target is visible. */
  private stepsInSight(): number {
    const { left, top, right, bottom } = this.inSight();
    let steps = this._iMaxFrames;
    while (steps > 0) {
      const { at, size } = this.placeAfter(steps);
      const rim = RIM * size;
      if (at.x > left - rim && at.x < right + rim && at.y > top - rim && at.y < bottom + rim) break;
      steps--;
    }
    return steps;
  }

  /** Checks whether a shot at this place hits the target. The two distances in the result are squared. */
  checkCollision(x: number, y: number): { hit: boolean; hitdistance: number; collisionradius: number } {
    const hitdistance = distance2(x, y, this.at.x, this.at.y);
    const collisionradius = this._iSquareColliderRadius * this.size ** 2;
    return { hit: hitdistance < collisionradius, hitdistance, collisionradius };
  }

  /** Called after a hit. The pieces of the target fly on while they fade out. */
  destroy(): void {
    this._bDestroyed = true;
    this.broken();
    this.timers.to(this, { alpha: 0 }, FADE, { done: () => this.end() });
  }

  /** The part of the range that the player sees. */
  protected inSight(): { left: number; top: number; right: number; bottom: number } {
    const { CANVAS_WIDTH: right, CANVAS_HEIGHT: bottom } = this.settings;
    return { left: 0, top: 0, right, bottom };
  }

  // Callbacks for the subclass that shows the target.
  protected launched(): void {}
  protected moved(): void {}
  protected broken(): void {}
  protected ended(_result: number): void {}

  private end(): void {
    if (this.isOver) return;
    this.isOver = true;
    this._bLaunched = false;
    const { SKEET_DESTROYED, SKEET_GONE } = this.settings;
    this.ended(this._bDestroyed ? SKEET_DESTROYED : SKEET_GONE);
  }
}
