import { getTrajectoryPoint, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Settings } from './settings.ts';

/** Number of steps in each path of the ball. */
export const PATH = 40;
const PITCH_STEP = 1.3;
const HIT_STEP = 2;
/** Change of the ball's size per tick. At its largest or smallest size, its speed changes by `CHANGE` instead. */
const GROWTH = 0.03;
const CHANGE = 0.2;
const FAR = 0.4;

interface Path {
  start: Spot;
  end: Spot;
  traj: Spot;
}

/** A random y for the middle of a curve. */
export const anyBend = (random: Random) => Math.floor(random() * 480 - 100) + 100;

/**
 * The pitched ball. It comes in a curve, and flies away in a straight line when it is hit. Misspelt names must stay,
 * because scripts of the page use them.
 */
export class Ball {
  _iCntFrames = 0;
  readonly _iMaxFrames = PATH;
  _bUpdate = false;
  _bHitted = false;
  /** Pixels between the ball and the line of the perfect hit when the bat hit it. */
  _oHitValue = 0;
  _pStartPoint: Spot = { x: 0, y: 0 };
  _pEndPoint: Spot = { x: 0, y: 0 };
  _aTrajectoryPoint: Path | null = null;
  protected at: Spot = { x: 0, y: 0 };
  protected size = FAR;

  constructor(
    protected readonly settings: Settings,
    private readonly random: Random,
  ) {
    this.reset();
  }

  /** Puts the ball back into the pitcher's hand. */
  reset(): void {
    const { settings } = this;
    this.at = { x: settings.BALL_X, y: settings.BALL_Y };
    this.size = FAR;
    this._pStartPoint = { ...this.at };
    this._pEndPoint = { x: settings.END_POINT_X, y: settings.END_POINT_Y };
    settings.STEP_SPEED_BALL_HITTED = PITCH_STEP;
    this._bHitted = false;
    this.showed(false);
  }

  /** Throws the ball in a curve to the left or to the right. */
  viewBall(): void {
    const { random, settings } = this;
    const aside = random() < 0.5 ? -50 : 50;
    const traj = { x: settings.CANVAS_WIDTH / 2 + aside, y: anyBend(random) };
    this._aTrajectoryPoint = { start: this._pStartPoint, end: this._pEndPoint, traj };
    this._bUpdate = true;
    this.showed(true);
  }

  update(): void {
    if (!this._bUpdate || !this._aTrajectoryPoint) return;
    const { settings } = this;
    this._iCntFrames += settings.STEP_SPEED_BALL_HITTED;
    if (this._iCntFrames > PATH) {
      this._iCntFrames = 0;
      this._bUpdate = false;
      this.at = { ...this._pStartPoint };
      this.showed(false);
      if (this._bHitted) this.left(this._oHitValue, this._pEndPoint);
      else this.missed();
      return;
    }
    this.at = getTrajectoryPoint(this._iCntFrames / PATH, this._aTrajectoryPoint);
    if (this._bHitted) {
      if (this.size >= 0) this.size -= GROWTH;
      else settings.STEP_SPEED_BALL_HITTED -= CHANGE;
    } else if (this.size < 1) this.size += GROWTH;
    else settings.STEP_SPEED_BALL_HITTED += CHANGE;
    this.moved();
  }

  /** Called when the bat is over the plate. If the bat hits the ball, the ball gets a new path. */
  hittedControl(): void {
    const { settings } = this;
    settings.STEP_SPEED_BALL_HITTED = HIT_STEP;
    this._bUpdate = true;
    const end = this.endOfHit();
    if (!end) return;
    this._iCntFrames = 0;
    this._oHitValue = Math.abs(this.at.y - settings.PERFECT_HIT_Y);
    this._pStartPoint = { x: settings.PERFECT_HIT_X, y: settings.PERFECT_HIT_Y };
    this._pEndPoint = end;
    this._bHitted = true;
    this._aTrajectoryPoint = { start: this._pStartPoint, end, traj: end };
    this.hit();
  }

  // Callbacks for subclasses, which show the ball and inform the match.
  protected showed(_isSeen: boolean): void {}
  protected moved(): void {}
  protected hit(): void {}
  protected missed(): void {}
  protected left(_value: number, _end: Spot): void {}

  /**
   * Where a hit ball leaves the view. Perfect hits go to the side to which the thrown ball curved, others to the
   * opposite side.
   */
  private endOfHit(): Spot | undefined {
    const { settings, at } = this;
    const { PERFECT_HIT_Y: line, OFFSET_FOR_PERFECT_HIT: close } = settings;
    const bentLeft = (this._aTrajectoryPoint?.traj.x ?? 0) < settings.PERFECT_HIT_X;
    const to = (left: number, right: number, toLeft: boolean, y: number) => ({ x: toLeft ? left : right, y });
    if (Math.abs(at.y - line) <= close) {
      const { END_POINT_X_PERFECT_LEFT: left, END_POINT_X_PERFECT_RIGHT: right } = settings;
      return to(left, right, bentLeft, settings.END_POINT_Y_PERFECT);
    }
    if (at.y >= settings.ALMOST_MINUS && at.y <= line) {
      const { END_POINT_X_ALMOST_MINUS_LEFT: left, END_POINT_X_ALMOST_MINUS_RIGHT: right } = settings;
      return to(left, right, !bentLeft, settings.END_POINT_Y_ALMOST_MINUS);
    }
    if (at.y >= line && at.y <= settings.ALMOST_PLUS) {
      const { END_POINT_X_ALMOST_PLUS_LEFT: left, END_POINT_X_ALMOST_PLUS_RIGHT: right } = settings;
      return to(left, right, !bentLeft, settings.END_POINT_Y_ALMOST_PLUS);
    }
    return undefined;
  }
}
