import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { Ball } from './Ball.ts';
import { landingOf, pointsOf } from './landing.ts';
import { Match, type StadiumView } from './Match.ts';
import { StadiumBall } from './StadiumBall.ts';
import { createSettings, readTuning, type Settings } from './settings.ts';
import type { TuningRecord } from './tuning.ts';

export const TICK = 1 / 24;
/** Seconds from the landing to the next pitch, while the player looks at the points. */
const LOOK = 2.5;

/** A game without a screen. It records its events in `log`. */
export class TestMatch extends Match {
  readonly log: string[] = [];
  readonly tweens: Tweens;
  isOver = false;

  constructor(record: Partial<TuningRecord> = {}, random: Random = () => 0.3) {
    const settings = createSettings();
    readTuning(settings, record);
    const flags = { s_bBounce: false };
    const tweens = new Tweens();
    super({ settings, flags, timers: tweens });
    this.tweens = tweens;
    this._oBall = new TestBall(settings, random, this);
    this._oStadium = new TestStadium(settings, flags, random, this);
    this.begin();
  }

  get ball(): Ball {
    return this._oBall;
  }

  /** y at which the ball is drawn. */
  get ballY(): number {
    return (this._oBall as TestBall).y;
  }

  play(seconds: number, until = () => false): void {
    for (let time = 0; time < seconds - TICK / 2 && !until(); time += TICK) {
      this.update();
      this.tweens.advance(TICK);
    }
  }

  /** Swings so that the bat is over the plate in this tick of the ball's flight. */
  swingAt(tick: number): void {
    this.play(9, () => this._bBallThrowed && this._bClick && !this._bStadium);
    // The throw is the first tick, and the bat needs four ticks to reach the plate.
    this.play((tick - 5) * TICK);
    this._strike();
    const before = this.log.length;
    this.play(20, () => this.log.length > before && !this._bStadium && this._bUpdate && !this._bMissed);
  }

  protected override struck(isOver: boolean): void {
    if (!isOver) this.log.push('strike');
  }
  protected ended(): void {
    this.isOver = true;
  }
}

class TestBall extends Ball {
  constructor(
    settings: Settings,
    random: Random,
    private readonly match: TestMatch,
  ) {
    super(settings, random);
  }
  get y(): number {
    return this.at.y;
  }
  protected override missed(): void {
    this.match._ballMissed();
  }
  protected override left(value: number, end: Spot): void {
    this.match._viewStadium(value, end);
  }
}

class TestStadium implements StadiumView {
  private ball: StadiumBall | undefined;

  constructor(
    private readonly settings: Settings,
    private readonly flags: { s_bBounce: boolean },
    private readonly random: Random,
    private readonly match: TestMatch,
  ) {}

  setVisible(): void {}
  setInvisible(): void {}
  update(): void {
    this.ball?.update();
  }
  viewAndGetScore(value: number, end: Spot): void {
    const { settings, flags, random, match } = this;
    const { area, at, bounce } = landingOf(settings, value, end.x);
    if (area > 1) flags.s_bBounce = false;
    const start = { x: settings.START_POINT_STADIUM_X, y: settings.START_POINT_STADIUM_Y };
    const noted = (text: string) => match.log.push(text);
    this.ball = new (class extends StadiumBall {
      protected override landed(): void {
        noted('down');
      }
      protected override scored(): void {
        const points = pointsOf(settings, area, value);
        noted(`area ${area}: ${points}`);
        match._setScore(points);
        match.tweens.after(LOOK, () => match._restart());
      }
    })(settings, { start, end: at, bounce, area, value }, flags, random);
  }
}
