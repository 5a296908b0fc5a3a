import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Settings } from './settings.ts';

/** The scope stops when it is slower than this. */
const SLOWEST = 0.2;

/** The scope, with which the player aims. It accelerates in the held directions. Without them it glides to a stop. */
export class Scope {
  _bLeft = false;
  _bRight = false;
  _bUp = false;
  _bDown = false;
  /** Speed in pixels per tick. */
  _iXMove = 0;
  _iYMove = 0;
  protected at: Spot;

  constructor(protected readonly settings: Settings) {
    this.at = { x: settings.CANVAS_WIDTH / 2, y: settings.CANVAS_HEIGHT / 2 };
  }

  moveLeft(): void {
    this._bLeft = true;
    this._bRight = false;
  }

  moveRight(): void {
    this._bRight = true;
    this._bLeft = false;
  }

  moveUp(): void {
    this._bUp = true;
    this._bDown = false;
  }

  moveDown(): void {
    this._bDown = true;
    this._bUp = false;
  }

  leftStop(): void {
    this._bLeft = false;
  }

  rightStop(): void {
    this._bRight = false;
  }

  upStop(): void {
    this._bUp = false;
  }

  downStop(): void {
    this._bDown = false;
  }

  resetAllDirection(): void {
    this._bLeft = this._bRight = this._bUp = this._bDown = false;
  }

  stopMovement(): void {
    this._iXMove = this._iYMove = 0;
  }

  /** The centre of the scope, which every shot hits. */
  bullsEye(): Spot {
    return { ...this.at };
  }

  setPos(x: number, y: number): void {
    this.at = { x, y };
  }

  /** Moves the scope by its new speed. Friction and the speed limit reduce the speed only after that. */
  update(): void {
    const { CANVAS_WIDTH, CANVAS_HEIGHT, SCOPE_ACCELERATION: gain } = this.settings;
    this._iXMove += gain * (Number(this._bRight) - Number(this._bLeft));
    this._iYMove += gain * (Number(this._bDown) - Number(this._bUp));
    const { x, y } = this.at;
    this.at = { x: between(0, CANVAS_WIDTH, x + this._iXMove), y: between(0, CANVAS_HEIGHT, y + this._iYMove) };
    this._iXMove = this.slowed(this._iXMove);
    this._iYMove = this.slowed(this._iYMove);
  }

  private slowed(speed: number): number {
    const { SCOPE_FRICTION, MAX_SCOPE_SPEED } = this.settings;
    const left = between(-MAX_SCOPE_SPEED, MAX_SCOPE_SPEED, speed * SCOPE_FRICTION);
    return Math.abs(left) < SLOWEST ? 0 : left;
  }
}

const between = (least: number, most: number, value: number) => Math.max(least, Math.min(most, value));
