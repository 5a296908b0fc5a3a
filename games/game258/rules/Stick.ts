import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { Settings } from './settings.ts';

/** Frames of a paddle: short (0), normal and large. From `CHARGED` on, the same sizes follow for super shots. */
const NORMAL = 1;
const LARGE = 2;
const CHARGED = 3;
/** How far each end moves when a paddle gets a size larger or smaller. */
const SIZE_STEP = 20;

export interface StickPlan {
  colour: number;
  /** The two ends of the paddle's front. Seen from its own goal, the right end comes first. */
  from: number;
  to: number;
  y: number;
  /** The limits for the paddle's middle. */
  left: number;
  right: number;
  type: number;
  speed: number;
}

/** A paddle. It gains speed while it is steered, and glides to rest afterwards. */
export class Stick {
  private readonly _iColorStick: number;
  private readonly _aPlayerEdges: readonly CEdge[];
  private readonly _iXLeftMax: number;
  private readonly _iXRightMax: number;
  readonly _iTypeStick: number;
  /** The greatest distance of one move. */
  _iSpeed: number;
  /** The distance of the next move. A negative number moves the paddle to the left. */
  private _iCurAcceleration = 0;
  private _bUserMovement = false;
  _iCurrentFrame = NORMAL;
  private _bStrongShot = false;
  private _iTimeStrongShotPowerUP = 0;

  constructor(
    protected readonly settings: Settings,
    plan: StickPlan,
  ) {
    this._iColorStick = plan.colour;
    this._aPlayerEdges = [new CEdge(plan.from, plan.y, plan.to, plan.y)];
    this._iXLeftMax = plan.left;
    this._iXRightMax = plan.right;
    this._iTypeStick = plan.type;
    this._iSpeed = plan.speed;
  }

  getX(): number {
    return this._aPlayerEdges[0]!.getModel().m_pCenter().getX();
  }

  getColorStick(): number {
    return this._iColorStick;
  }

  getEdges(): readonly CEdge[] {
    return this._aPlayerEdges;
  }

  onKeyLeft(): void {
    if (this.getX() > this._iXLeftMax) this.steer(-this.settings.STICK_ACCELLERATION);
  }

  onKeyRight(): void {
    if (this.getX() < this._iXRightMax) this.steer(this.settings.STICK_ACCELLERATION);
  }

  /** Called once per tick, before the paddle is steered. */
  update(elapsed: number): void {
    if (!this._bUserMovement) this._iCurAcceleration *= this.settings.STICK_FRICTION;
    this._bUserMovement = false;
    this.move();
    if (!this._bStrongShot) return;
    this._iTimeStrongShotPowerUP += elapsed;
    if (this._iTimeStrongShotPowerUP >= this.settings.MS_STRONG_SHOT_POWER_UP) this.setStrongShotPowerUP(false);
  }

  /** Makes the paddle one size larger. */
  onBonus(): void {
    if (this._iCurrentFrame % CHARGED !== LARGE) this.resize(1);
  }

  /** Makes the paddle one size smaller. */
  onMalus(): void {
    if (this._iCurrentFrame % CHARGED !== 0) this.resize(-1);
  }

  resetSize(): void {
    if (this._iCurrentFrame === NORMAL) return;
    this.show(NORMAL);
    for (const edge of this._aPlayerEdges) edge.resetSize();
  }

  setStrongShotPowerUP(isOn: boolean): void {
    const wasOn = this._iCurrentFrame >= CHARGED;
    this._bStrongShot = isOn;
    this._iTimeStrongShotPowerUP = 0;
    if (isOn !== wasOn) this.show(this._iCurrentFrame + (isOn ? CHARGED : -CHARGED));
  }

  getStrongShotPowerUP(): boolean {
    return this._bStrongShot;
  }

  protected show(frame: number): void {
    this._iCurrentFrame = frame;
  }

  private resize(by: 1 | -1): void {
    this.show(this._iCurrentFrame + by);
    // Positive numbers make an edge longer only if it runs from right to left. Other edges need negative numbers.
    for (const edge of this._aPlayerEdges) {
      const model = edge.getModel();
      const isFromRight = model.getPointA().getX() > model.getPointB().getX();
      edge.changeSize((isFromRight ? by : -by) * SIZE_STEP);
    }
  }

  private steer(acceleration: number): void {
    this._bUserMovement = true;
    this._iCurAcceleration += acceleration;
    this.move();
  }

  private move(): void {
    const { _iSpeed: most, _iXLeftMax: left, _iXRightMax: right } = this;
    this._iCurAcceleration = Math.max(-most, Math.min(most, this._iCurAcceleration));
    const x = this.getX();
    let step = this._iCurAcceleration;
    if (x + step < left || x + step > right) {
      step = (x + step < left ? left : right) - x;
      this._iCurAcceleration = 0;
    }
    for (const edge of this._aPlayerEdges) edge.moveX(step);
  }
}
