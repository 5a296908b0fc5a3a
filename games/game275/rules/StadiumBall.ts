import { easeInSine, easeLinear } from '../../../kits/class-per-file-studio/motion/CTweenController.ts';
import { getTrajectoryPoint, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import { anyBend, PATH } from './Ball.ts';
import type { Settings } from './settings.ts';

const BOUNCE = PATH / 2;
const SMALLEST = 0.25;

interface HitPlan {
  start: Spot;
  end: Spot;
  bounce: Spot;
  area: number;
  value: number;
}

/** The ball above the stadium, with its shadow on the ground. It lands, may bounce once, and then scores. */
export class StadiumBall {
  _iCntFrames = 0;
  _iMaxFrames = PATH;
  _bUpdate = true;
  _bBounced = false;
  readonly _iArea: number;
  _pStartPoint: Spot;
  _pStartPointShadow: Spot;
  readonly _pEndPoint: Spot;
  readonly _pEndBounce: Spot;
  _aTrajectoryPoint: { start: Spot; end: Spot; traj: Spot };
  _aTrajectoryPointShadow: { start: Spot; end: Spot; traj: Spot };
  protected at: Spot;
  protected shadowAt: Spot;
  protected size = 0.3;
  protected shadowSize = 0.2;

  constructor(
    private readonly settings: Settings,
    protected readonly plan: HitPlan,
    /** Whether a ball on the field bounces. */
    private readonly flags: { s_bBounce: boolean },
    random: Random,
  ) {
    const { start, end, bounce, area } = plan;
    this._iArea = area;
    this.at = this.shadowAt = this._pStartPoint = this._pStartPointShadow = { ...start };
    this._pEndPoint = { ...end };
    this._pEndBounce = { ...bounce };
    this._aTrajectoryPoint = { start, end, traj: { x: start.x, y: anyBend(random) } };
    this._aTrajectoryPointShadow = { start, end, traj: end };
  }

  update(): void {
    if (!this._bUpdate) return;
    this._iCntFrames += this.settings.STEP_SPEED_STADIUM;
    if (this._iCntFrames > this._iMaxFrames) {
      this._iCntFrames = 0;
      this.landed();
      if (this._bBounced || !this.flags.s_bBounce) this.end();
      else this.bounce();
      return;
    }
    const { _iCntFrames: count, _iMaxFrames: length } = this;
    this.at = getTrajectoryPoint(easeLinear(count, 0, 1, length), this._aTrajectoryPoint);
    this.shadowAt = getTrajectoryPoint(easeInSine(count, 0, 1, length), this._aTrajectoryPointShadow);
    if (!this._bBounced && this.size > SMALLEST) {
      this.size -= 0.005;
      this.shadowSize -= 0.008;
    }
    this.moved();
  }

  // Callbacks for subclasses, which show the ball and inform the match.
  protected moved(): void {}
  protected landed(): void {}
  protected scored(_area: number, _value: number): void {}

  private end(): void {
    this._bUpdate = false;
    this._iMaxFrames = PATH;
    this.size = this.shadowSize = 0.3;
    this.moved();
    this.scored(this._iArea, this.plan.value);
  }

  private bounce(): void {
    const { _pEndPoint: start, _pEndBounce: end } = this;
    this._bBounced = true;
    this._iMaxFrames = BOUNCE;
    const inwards = start.x < this.settings.CANVAS_WIDTH / 2 ? 5 : -5;
    this._aTrajectoryPoint = { start, end, traj: { x: end.x + inwards, y: start.y - 20 } };
    this._aTrajectoryPointShadow = { start, end, traj: end };
    this._pStartPoint = this._pStartPointShadow = { ...start };
  }
}
