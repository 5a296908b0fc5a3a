import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Ball } from './Ball.ts';
import type { Settings } from './settings.ts';

/** Frame of the swing when the bat is over the plate, and frame of the pitch when the ball leaves the hand. */
const CONTACT = 4;
const RELEASE = 16;
/** Seconds for which a strike is shown. */
const STRIKE = 1.3;

/** The parts of the stadium view that the match uses. */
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
 * A game with several pitches and one swing at each. Scripts of the page use its members by name. A subclass adds
 * pictures and sounds.
 */
export abstract class Match {
  _iScore = 0;
  /** Number of pitches thrown. */
  _iBallThrowed = 0;
  // Current frames of the batter and the pitcher.
  _idleBatterWait = 0;
  _idleBatterStrike = 0;
  _idlePitcher = 0;
  _bUpdate = false;
  /** True while the batter swings, and false while they wait, in spite of the name. */
  _bWaiting = false;
  _bBallThrowed = false;
  _bMissed = false;
  _bStadium = false;
  /** Whether presses count. */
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
  /** Called when a strike is shown, and again with `isOver` when it is no longer shown. */
  protected struck(_isOver: boolean): void {}
  protected pointsChanged(): void {}
  protected abstract ended(): void;

  /** Called when the countdown is over. */
  begin(): void {
    this._bUpdate = this._bClick = true;
  }

  /** Advances the game by one tick. */
  update(): void {
    if (!this._bUpdate) return;
    this.moveBatter();
    if (this._bMissed && !this.nextAfterStrike()) return;
    this.movePitcher();
    if (this._bBallThrowed) this._oBall.update();
    if (this._bStadium) this._oStadium.update();
  }

  /** Starts the swing when the player presses. Before the next pitch, the match calls this to end the swing. */
  _strike(): void {
    if (!this._bClick) return;
    if (this._bWaiting) this._idleBatterStrike = 0;
    else this._idleBatterWait = 0;
    this._bWaiting = !this._bWaiting;
    this.showBatter(0, this._bWaiting);
  }

  /** Called when the ball has passed the batter. */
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

  /** Called when a hit ball has left the view of the batter. */
  _viewStadium(value: number, end: Spot): void {
    this._oStadium.setVisible();
    this._oStadium.viewAndGetScore(value, end);
    this._bStadium = true;
  }

  _setScore(points: number): void {
    this._iScore += points;
    this.pointsChanged();
  }

  /** Prepares the next pitch after a hit, or ends the game. */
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

  /** Prepares the next pitch after a strike. Returns false if the game is over. */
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
