import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { Settings } from './settings.ts';

/** Distance from a rod to the front of its figures, towards the goal that they attack. */
const REACH = 15;

export interface StickPlan {
  x: number;
  /** The first position of the rod, and the limits of its movement. Only the differences between them matter. */
  y: number;
  top: number;
  bottom: number;
  colour: number;
  role: number;
  /** The two ends of each figure's front. */
  figures: readonly (readonly [from: number, to: number])[];
}

/** A rod with its figures. It gains speed while it is pushed, and glides to rest afterwards. */
export class Stick {
  protected _iY: number;
  private readonly _aPlayerEdges: readonly CEdge[];
  /** The distance of the next move. A negative number moves the rod up. */
  _iCurAcceleration = 0;
  /** The greatest distance of one move. */
  readonly _iSpeed: number;

  /** `speed`: the speed of all rods of this side. The rod's role adds to it. */
  constructor(
    private readonly settings: Settings,
    protected readonly plan: StickPlan,
    speed: number,
  ) {
    const { x, y, colour, role, figures } = plan;
    const { PLAYER_SPEED_STICKS: common, BLUE_STICK } = settings;
    this._iY = y;
    this._iSpeed = speed + [common / 2, common / 3, 0, common / 4][role]!;
    const front = x + (colour === BLUE_STICK ? REACH : -REACH);
    this._aPlayerEdges = figures.map(([from, to]) => new CEdge(front, from, front, to));
  }

  getX(): number {
    return this.plan.x;
  }

  getColorStick(): number {
    return this.plan.colour;
  }

  /** The fronts of the figures, from top to bottom. */
  getEdges(): readonly CEdge[] {
    return this._aPlayerEdges;
  }

  onKeyUp(): void {
    if (this._iY !== this.plan.top) this.push(-this.settings.STICK_ACCELLERATION);
  }

  onKeyDown(): void {
    if (this._iY !== this.plan.bottom) this.push(this.settings.STICK_ACCELLERATION);
  }

  /** Called once per tick, after the rod was pushed. */
  update(): void {
    this._iCurAcceleration *= this.settings.STICK_FRICTION;
    this.__updateStickPositions();
  }

  /** How far the rod still moves if it isn't pushed again. */
  glide(): number {
    const { STICK_FRICTION: friction } = this.settings;
    return (this._iCurAcceleration * friction) / (1 - friction);
  }

  /** Called when a figure of this rod has kicked the ball. */
  onShot(): void {}

  /** Called when the rod reaches a limit of its movement at this speed. */
  protected stopped(_speed: number): void {}

  private push(acceleration: number): void {
    this._iCurAcceleration += acceleration;
    this.__updateStickPositions();
  }

  private __updateStickPositions(): void {
    const { top, bottom } = this.plan;
    const speed = Math.max(-this._iSpeed, Math.min(this._iSpeed, this._iCurAcceleration));
    const y = Math.max(top, Math.min(bottom, this._iY + speed));
    const isStopped = y !== this._iY + speed;
    this._iCurAcceleration = isStopped ? 0 : speed;
    const step = y - this._iY;
    this._iY = y;
    for (const edge of this._aPlayerEdges) edge.moveY(step);
    if (isStopped) this.stopped(Math.abs(speed));
  }
}
