import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Ball } from './Ball.ts';
import type { Settings } from './settings.ts';

/** Pictures of the swing in which the bat is over the plate, and of the pitch in which the ball leaves the hand. */
const CONTACT = 4;
const RELEASE = 16;
/** Seconds for which a strike is shown. */
const STRIKE = 1.3;

/** The view over the stadium, as far as the game steers it. */
export interface StadiumView {
  setVisible(): void;
  setInvisible(): void;
  viewAndGetScore(value: number, end: Spot): void;
  update(): void;
}

interface MatchParts {
  settings: Settings;
  /** Whether the next ball on the field bounces. */
  flags: { s_bBounce: boolean };
  timers: Tweens;
}

/**
 * A game of some pitches, each with a single swing. The page sees it by these names. What is seen and heard of it is
 * added by whoever extends it.
 */
export abstract class Match {
  _iScore = 0;
  /** Pitches so far. */
  _iBallThrowed = 0;
  // The pictures that batter and pitcher are at.
  _idleBatterWait = 0;
  _idleBatterStrike = 0;
  _idlePitcher = 0;
  _bUpdate = false;
  /** The batter swings; before that he waits. */
  _bWaiting = false;
  _bBallThrowed = false;
  _bMissed = false;
  _bStadium = false;
  /** Presses count. */
  _bClick = false;
  _oBall!: Ball;
  _oStadium!: StadiumView;

  protected readonly settings: Settings;
  private readonly flags: { s_bBounce: boolean };
  private readonly timers: Tweens;

  constructor({ settings, flags, timers }: MatchParts) {
    this.settings = settings;
    this.flags = flags;
    this.timers = timers;
    flags.s_bBounce = true;
  }

  protected showBatter(_frame: number, _isSwing: boolean): void {}
  protected showPitcher(_frame: number): void {}
  protected thrown(): void {}
  protected struck(_isOver: boolean): void {}
  protected pointsChanged(): void {}
  protected abstract ended(): void;

  /** The countdown is over. */
  begin(): void {
    this._bUpdate = this._bClick = true;
  }

  /** One tick. */
  update(): void {
    if (!this._bUpdate) return;
    this.moveBatter();
    if (this._bMissed && !this.nextAfterStrike()) return;
    this.movePitcher();
    if (this._bBallThrowed) this._oBall.update();
    if (this._bStadium) this._oStadium.update();
  }

  /** A press begins the swing; the game itself ends it. */
  _strike(): void {
    if (!this._bClick) return;
    if (this._bWaiting) this._idleBatterStrike = 0;
    else this._idleBatterWait = 0;
    this._bWaiting = !this._bWaiting;
    this.showBatter(0, this._bWaiting);
  }

  /** The ball went past him. */
  _ballMissed(): void {
    this._bUpdate = this._bClick = false;
    this._bMissed = true;
    this.struck(false);
    this.timers.after(STRIKE, () => {
      if (!this._bWaiting) this._idleBatterWait = 0;
      this._bUpdate = this._bClick = true;
      this.struck(true);
    });
  }

  /** The ball was hit and has left the batting view. */
  _viewStadium(value: number, end: Spot): void {
    this._oStadium.setVisible();
    this._oStadium.viewAndGetScore(value, end);
    this._bStadium = true;
  }

  _setScore(points: number): void {
    this._iScore += points;
    this.pointsChanged();
  }

  /** The next pitch after a hit. */
  _restart(): void {
    if (this.isLast()) {
      this.gameOver();
      return;
    }
    this._oBall.reset();
    this.flags.s_bBounce = true;
    this._bBallThrowed = this._bMissed = this._bStadium = false;
    this._oStadium.setInvisible();
    this._strike();
  }

  gameOver(): void {
    this._bUpdate = false;
    this.ended();
  }

  private isLast(): boolean {
    return this._iBallThrowed >= this.settings.BALL_TO_THROW;
  }

  private moveBatter(): void {
    const { NUM_SPRITE_PLAYERS, NUM_SPRITE_BATTING } = this.settings;
    if (!this._bWaiting) {
      this._idleBatterWait = (this._idleBatterWait + 1) % NUM_SPRITE_PLAYERS;
      this.showBatter(this._idleBatterWait, false);
      return;
    }
    if (this._idleBatterStrike >= NUM_SPRITE_BATTING - 1) return;
    this.showBatter(++this._idleBatterStrike, true);
    if (this._idleBatterStrike === CONTACT) this._oBall.hittedControl();
  }

  /** Tells whether there is another pitch. */
  private nextAfterStrike(): boolean {
    if (this.isLast()) {
      this.gameOver();
      return false;
    }
    this._oBall.reset();
    this._bBallThrowed = false;
    if (this._idleBatterStrike > 0) this._strike();
    this._bMissed = false;
    this._bClick = true;
    return true;
  }

  private movePitcher(): void {
    const last = this.settings.NUM_SPRITE_PLAYERS - 1;
    if (this._bBallThrowed && this._idlePitcher === last) return;
    this._idlePitcher = this._idlePitcher === last ? 0 : this._idlePitcher + 1;
    this.showPitcher(this._idlePitcher);
    if (this._idlePitcher !== RELEASE) return;
    this._iBallThrowed++;
    this.thrown();
    this._oBall.viewBall();
    this._bBallThrowed = true;
  }
}
