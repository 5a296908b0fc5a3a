/*
 * Runs a game turn by turn. A released swipe becomes a force on the ball, and each tick then moves
 * the board, the ball and the star before the throw advances in sub-steps. A sub-step goes through
 * the flight, the star and the side walls, and the turn ends when the ball leaves at a side or
 * drops below its resting height. A basket or a lost life then leads to the next turn, or to the
 * end of the game. Results leave through the events and the shared scores, and no throw moves
 * before the game has been started.
 */
import type { Ball } from './Ball.ts';
import type { Board } from './Board.ts';
import { Flight, type FlightEvents } from './Flight.ts';
import type { Star } from './Star.ts';
import { Swipe } from './Swipe.ts';
import type { Settings } from './settings.ts';
import { type Spot, throwForce } from './throw.ts';

/** The best score of a single game, and the sum of all scores. All games of a visit share them. */
export interface Scores {
  s_iBestScore: number;
  s_iTotalScore: number;
}

/** Events that the rules report. The screen shows them, plays their sounds and stores the scores. */
export interface MatchEvents extends Omit<FlightEvents, 'basketMade'> {
  ballThrown(): void;
  /**
   * Comes before the points of the same basket are reported.
   */
  basketScored(isPerfect: boolean): void;
  pointsAdded(points: number, isStar: boolean): void;
  /**
   * The argument is true only the first time that a game passes the best score.
   */
  newBestScore(isFirstOfGame: boolean): void;
  starCollected(): void;
  scoreBonusShown(): void;
  scoreBonusHidden(): void;
  turnStarted(): void;
  lifeLost(): void;
  gameEnded(score: number): void;
}

interface MatchParts {
  settings: Settings;
  scores: Scores;
  ball: Ball;
  board: Board;
  /**
   * Must return a number from 0 up to, but not including, 1, as Math.random does.
   */
  random(): number;
  createStar(x: number, y: number): Star;
  events: MatchEvents;
}

/** Where the ball rests before the first throw of a game. */
export const firstStart = (settings: Settings): Spot => ({
  x: settings.CANVAS_WIDTH_HALF,
  y: settings.BOTTOM_LIMIT - settings.BALL_SIZE / 2,
});

/** One game: throws, points, lives, and how it gets harder. */
export class Match {
  _bStartGame = false;
  private _bTurn = false;
  /**
   * True from a valid throw until the next turn is set up. It stays true after the last life, so
   * that further swipes do nothing.
   */
  private _bLaunched = false;
  private _bLastShotScored = false;
  private _bLastShotPerfect = false;
  /**
   * Doubles baskets and stars alike, or whatever the multiplier in the settings says.
   */
  private _bScoreBonusActive = false;
  _bNewBestScore = false;
  private _iScore = 0;
  private _iPlayerLives: number;
  /** The factor for the points of the last basket. */
  private _iBonus: number;
  /**
   * A ball below this height ends the turn. The ball rests exactly on it, so the comparison has to
   * be strict.
   */
  private readonly _iBallLimit: number;
  /** Where the ball lies before the throw of this turn. */
  _oBallStartPosition: Spot;
  /**
   * An untaken star stays for the following turns.
   */
  private _oStarBonus: Star | undefined;
  readonly swipe = new Swipe();
  readonly flight: Flight;

  constructor(private readonly parts: MatchParts) {
    const { settings, ball, board, events } = parts;
    this._iPlayerLives = settings.PLAYER_LIVES;
    this._iBonus = settings.NO_BONUS;
    this._oBallStartPosition = firstStart(settings);
    this._iBallLimit = this._oBallStartPosition.y;
    this.flight = new Flight(ball, board, settings, {
      ballRisen: () => events.ballRisen(),
      // Only this event changes the state of the game. The others are passed on as they are.
      basketMade: () => this.onScore(),
      ringTouched: () => events.ringTouched(),
      netTouched: () => events.netTouched(),
    });
  }

  getLives(): number {
    return this._iPlayerLives;
  }

  getScore(): number {
    return this._iScore;
  }

  isLaunched(): boolean {
    return this._bLaunched;
  }

  start(): void {
    this._bStartGame = true;
    this._bTurn = true;
  }

  press(at: Spot): void {
    if (!this._bLaunched) this.swipe.press(at);
  }

  drag(to: Spot): void {
    if (!this._bLaunched) this.swipe.drag(to);
  }

  /** The swipe so far. The screen shows where it would send the ball. */
  getSwipe(): { press: Spot; release: Spot } | undefined {
    return this.swipe.get();
  }

  release(): void {
    const swipe = this.getSwipe();
    // The swipe is forgotten even if it is too short to throw, so that the next one starts afresh.
    this.cancelSwipe();
    const force = swipe && throwForce(swipe.press, swipe.release, this.parts.settings);
    if (!force) return;
    const { ball, events } = this.parts;
    events.ballThrown();
    ball.shadowFadeOut();
    ball.vCurForce().setV(force);
    ball.startBallAnimation();
    this._bLaunched = true;
  }

  cancelSwipe(): void {
    this.swipe.forget();
  }

  /**
   * Called once per tick. While play is paused, only a throw stops: the board, the star and a resting ball continue.
   */
  update(elapsed: number): void {
    const { settings, ball, board } = this.parts;
    // The board moves first, so that all sub-steps of this tick collide with its new position.
    board.update(elapsed);
    ball.update(elapsed);
    this._oStarBonus?.update(elapsed);

    // The number of sub-steps doesn't depend on the elapsed time: the ball's speed follows the
    // number of ticks.
    for (let i = 0; i < settings.PHYSICS_ITERATIONS; i++) {
      // Checked again in each sub-step, because leaving at a side ends the turn in the middle of a
      // tick.
      if (!this._bStartGame || !this._bTurn || !this._bLaunched) return;
      this.moveBall();
      // A ball that was thrown too early is still at rest here. The throw stays launched and
      // begins once the ball has arrived.
      if (ball.isStopped()) continue;
      if (ball.getY() > this._iBallLimit) {
        ball.stopBall();
        this.resetTurn();
        return;
      }
      if (this.flight._bBallFalling && ball.getY() > settings.BALL_LIMIT_FADEOUT) ball.fadeOut();
    }
  }

  private moveBall(): void {
    const { ball } = this.parts;
    if (ball.isStopped()) return;
    // The star and the walls are checked against the drawn position, which catches up with the
    // physical one only at the end.
    this.flight.step();
    this.checkCollisionWithBonus();
    this.checkCollisionWithWalls();
    if (!ball.isStopped()) ball.updateSpritePosition();
  }

  private checkCollisionWithBonus(): void {
    const { ball, settings, events } = this.parts;
    const star = this._oStarBonus;
    if (!star || !this.flight._bBallFalling || !star.isTouchedBy(ball.getX(), ball.getY())) return;
    events.starCollected();
    this.addScore(settings.STAR_BONUS_POINTS, true);
    star.onBonusTaken();
    // Forgetting the star makes it count once, and makes room for a new one in the next turn.
    this._oStarBonus = undefined;
  }

  private checkCollisionWithWalls(): void {
    const { ball, settings } = this.parts;
    const x = ball.getX();
    const right = settings.CANVAS_WIDTH;
    // Fading begins when the ball's edge reaches a side. The turn ends only when its centre has
    // passed it.
    if (x < ball.getRadius() || x > right - ball.getRadius()) ball.fadeOut();
    if (x < 0 || x > right) {
      ball.stopBall();
      this.resetTurn();
    }
  }

  private onScore(): void {
    const { settings, events } = this.parts;
    const isPerfect = !this.flight._bBallTouchingHood;
    this._iBonus = isPerfect ? settings.BONUS_NO_COLLISIONS : settings.NO_BONUS;
    events.basketScored(isPerfect);
    // The points must be added before the bonus changes, so that a shot is paid by the state the
    // shots before it left. With 1 point per basket and both factors at 2, three perfect shots
    // bring 2, 2 and 4.
    this.addScore(settings.BALL_POINTS * this._iBonus, false);
    // The second perfect shot in a row switches the bonus on, for the shots that follow.
    this._bScoreBonusActive = isPerfect && (this._bScoreBonusActive || this._bLastShotPerfect);
    this._bLastShotPerfect = isPerfect;
    this._bLastShotScored = true;
  }

  private addScore(value: number, isStar: boolean): void {
    const { settings, scores, events } = this.parts;
    // A number that is missing in the page's record counts as 0. Otherwise NaN would be stored as a score.
    const points = value * (this._bScoreBonusActive ? settings.BONUS_MULTIPLIER : 1) || 0;
    this._iScore += points;
    events.pointsAdded(points, isStar);
    // Equalling the best score is not a new record.
    if (this._iScore <= scores.s_iBestScore) return;
    scores.s_iBestScore = this._iScore;
    events.newBestScore(!this._bNewBestScore);
    this._bNewBestScore = true;
  }

  private resetTurn(): void {
    const { ball, events } = this.parts;
    // A basket earlier in the throw saves the life, wherever the ball leaves. This must be read
    // before the next turn clears it.
    if (!this._bLastShotScored) {
      this.subtractPlayerLives();
      return;
    }
    if (this._bScoreBonusActive) events.scoreBonusShown();
    else events.scoreBonusHidden();
    this.setNextTurn();
    ball.setBonus(this._bScoreBonusActive);
  }

  private subtractPlayerLives(): void {
    const { ball, board, events } = this.parts;
    this._bScoreBonusActive = false;
    this._bLastShotPerfect = false;
    ball.setBonus(false);
    events.scoreBonusHidden();
    this._iPlayerLives--;
    events.lifeLost();
    if (this._iPlayerLives > 0) {
      this.setNextTurn();
      return;
    }
    // The board would otherwise go on moving, since ticks update it even when the game is over.
    board.setUpdate(false);
    this.gameOver();
  }

  /**
   * Order matters: the board and the starting point are settled before the turn is announced, and
   * the star comes last.
   */
  private setNextTurn(): void {
    this._bLaunched = false;
    this._bLastShotScored = false;
    this.cancelSwipe();
    this.flight.begin();
    this.checkForBoardMovement();
    this.setNextStartPosition();
    this.parts.events.turnStarted();
    this.initNewStarBonus();
  }

  private checkForBoardMovement(): void {
    const { board, settings } = this.parts;
    // A board that already moves is left alone, or each turn would restart its leg. If both limits
    // are reached in the same turn, the first leg is still only horizontal.
    if (this._iScore >= settings.BOARD_HORIZONTAL_MOVEMENT_LIMIT && !board.isUpdate()) board.resetBoardMovement();
    if (this._iScore >= settings.BOARD_VERTICAL_MOVEMENT_LIMIT) board.setBoardVerticalMovement(true);
  }

  private setNextStartPosition(): void {
    const { ball, settings, random } = this.parts;
    const start = firstStart(settings);
    if (this._iScore >= settings.RANDOM_BALL_START_LIMIT) {
      // The centre stays at least one ball size away from both sides: a draw of 0 gives BALL_SIZE,
      // and 0.5 gives the middle.
      start.x = random() * (settings.CANVAS_WIDTH - 2 * settings.BALL_SIZE) + settings.BALL_SIZE;
    }
    this._oBallStartPosition = start;
    // The ball gets there only after its fade time, while the stored starting point changes at
    // once.
    ball.resetPosition(start.x, start.y, 0);
  }

  private initNewStarBonus(): void {
    const { board, settings, random, createStar } = this.parts;
    // Compares a whole number from 0 to 99. With a setting of 30, the numbers 0 to 30 place a
    // star.
    if (this._oStarBonus || Math.floor(random() * 100) > settings.RANDOM_BONUS_OCCURRENCY) return;
    const place = board.getStartPosition();
    this._oStarBonus = createStar(place.getX(), place.getY());
  }

  gameOver(): void {
    this._bStartGame = false;
    // Each call adds the score to the total, so a game may end only once.
    this.parts.scores.s_iTotalScore += this._iScore;
    this.parts.events.gameEnded(this._iScore);
  }
}
