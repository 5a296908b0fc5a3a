import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { Settings } from './settings.ts';

/** How far in front of its rod a figure kicks, towards the goal that it attacks. */
const REACH = 15;

export interface StickPlan {
  x: number;
  /** Where the rod's own origin lies at first, and between which places it travels. */
  y: number;
  top: number;
  bottom: number;
  colour: number;
  role: number;
  /** Where each figure's front begins and ends. */
  figures: readonly (readonly [from: number, to: number])[];
}

/** A rod with its figures: it gains speed while it is pushed, and glides when it is let go. */
export class Stick {
  protected _iY: number;
  private readonly _aPlayerEdges: readonly CEdge[];
  /** What its next move covers: below zero it goes up. */
  _iCurAcceleration = 0;
  /** The most that one move covers. */
  readonly _iSpeed: number;

  /** `speed`: that of its side, to which its role adds some. */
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

  /** From top to bottom. */
  getEdges(): readonly CEdge[] {
    return this._aPlayerEdges;
  }

  onKeyUp(): void {
    if (this._iY !== this.plan.top) this.push(-this.settings.STICK_ACCELLERATION);
  }

  onKeyDown(): void {
    if (this._iY !== this.plan.bottom) this.push(this.settings.STICK_ACCELLERATION);
  }

  /** Once a tick, after it was pushed. */
  update(): void {
    this._iCurAcceleration *= this.settings.STICK_FRICTION;
    this.__updateStickPositions();
  }

  /** How far it still runs when nobody pushes it. */
  glide(): number {
    const { STICK_FRICTION: friction } = this.settings;
    return (this._iCurAcceleration * friction) / (1 - friction);
  }

  /** One of its figures has kicked the ball. */
  onShot(): void {}

  /** It has run against its end, so fast. */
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
