import type { Contact } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import { type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { pick, type Random } from '../../../platform/random.ts';
import { areaOf, kickOf, nearestArea, rejected } from './aim.ts';
import { type Crossing, CScenario, foresee } from './CScenario.ts';
import { FlipBook } from './FlipBook.ts';
import type { Settings } from './settings.ts';

/** A swipe of more than this many milliseconds has the same effect as one of this length. */
const LONGEST_PRESS = 1000;
/** The ball begins to fade out this many milliseconds before the end of a turn. */
const BALL_FADES = 300;

/** In the net, a ball keeps the share `HELD` of its sideways speed, and falls with the speed `DROP`. */
const HELD = 0.2;
const DROP = 9;

/** The result of a goal. */
export interface Goal {
  /** Index of the words of praise. */
  praise: number;
  points: number;
  multiplier: number;
}

/**
 * A series of penalties: swipe, run-up, kick, then a save, a miss or a goal. Scripts of the page use its members by
 * name. A subclass adds pictures and sounds.
 */
export abstract class PenaltySeries {
  _iGameState: number;
  _iLevel = 1;
  _fScore = 0;
  _fMultiplier = 1;
  /** Penalties that are over. */
  _iTurn = 0;
  /** Goals in a row. The count stops at the number of words of praise. */
  _iCombo = 0;
  /** Milliseconds of swiping since the last kick. */
  _iPressTime = 0;
  _oStartPoint: Spot | undefined;
  _oEndPoint: Spot | undefined;
  /** Impulse of the coming kick: x to the right, y to the goal, z up. */
  _oImpulse = vec();
  /** Area of the goal that the coming kick is aimed at, or -1 for none. */
  _iArea = -1;
  /** Whether the coming kick will score. This is drawn at random when the swipe ends. */
  _bGoalDrawn = false;
  _bKickerRunning = false;
  _bKicked = false;
  _bKeeperDiving = false;
  _bGoal = false;
  _bSaved = false;
  _bBallOut = false;
  _bPoleHit = false;
  _bBallFading = false;
  /** Milliseconds until the turn ends after a goal, save or miss, and after the ball has hit a post or the bar. */
  _iTimeReset = 0;
  _iTimePole = 0;

  protected readonly scenario: CScenario;
  protected readonly keeper: FlipBook;
  protected readonly kicker: FlipBook;
  private elapsed = 0;
  /** State to which the series returns after a pause. */
  private interrupted: number | undefined;

  constructor(
    protected readonly settings: Settings,
    private readonly random: Random,
  ) {
    this._iGameState = settings.STATE_INIT;
    this.scenario = new CScenario(settings, this);
    this.keeper = new FlipBook(settings.NUM_SPRITE_GOALKEEPER, settings);
    this.kicker = new FlipBook([settings.NUM_SPRITE_PLAYER], settings);
  }

  protected runUpBegan(): void {}
  /** `meets`: when and where the keeper's gloves must meet the ball. Undefined if the keeper can't save it. */
  protected ballKicked(_meets: Crossing | undefined): void {}
  protected keeperLanded(): void {}
  protected goalScored(_goal: Goal): void {}
  protected ballSaved(): void {}
  protected ballMissed(_textSize: number): void {}
  protected poleHit(_contact: Contact): void {}
  protected grassHit(_contact: Contact): void {}
  protected ballFades(): void {}
  protected turnTaken(): void {}
  protected sceneReset(): void {}
  protected seriesBegan(): void {}
  protected seriesEnded(_score: number): void {}
  protected netHit(_contact: Contact): void {}

  protected advance(milliseconds: number): void {
    this.elapsed = milliseconds;
    const { settings } = this;
    if (this._iGameState !== settings.STATE_PLAY) return;
    for (let i = 0; i < settings.PHYSICS_ACCURACY; i++) this.scenario.update();
    this.lookForBallOut();
    if (this.isDecided) this.waitForNextTurn(milliseconds);
    else if (this._bPoleHit) this.waitForPole(milliseconds);
    this.moveKeeper(milliseconds);
    this.moveKicker(milliseconds);
  }

  onMouseDown(at: Spot): void {
    this._oStartPoint = at;
    // Forget the end of the last swipe. A press that gets no new end point is a tap.
    this._oEndPoint = undefined;
  }

  onPressMove(at: Spot): void {
    this._oEndPoint = at;
    this._iPressTime += this.elapsed;
  }

  onPressUp(): void {
    const { settings, _oStartPoint: start, _oEndPoint: end } = this;
    this._oStartPoint = undefined;
    this._oEndPoint = { x: 0, y: 0 };
    if (this._bKicked || this._iGameState !== settings.STATE_PLAY) return;
    this._iPressTime = Math.min(this._iPressTime, LONGEST_PRESS);
    const kick = start && end && kickOf(settings, start, end, this._iPressTime);
    if (!kick) {
      // Italian for "no shot".
      console.log('TIRO NULLO');
      return;
    }
    this._oImpulse = kick;
    this._bGoalDrawn = this.goalProbability();
    // A second swipe during the run-up changes only the aim.
    if (this._bKickerRunning) return;
    this._bKickerRunning = true;
    this.runUpBegan();
  }

  goalProbability(): boolean {
    const { settings } = this;
    this._iArea = areaOf(settings, this._oImpulse);
    const { probability } = settings.AREAS_INFO[this._iArea] ?? { probability: 0 };
    return Math.floor(this.random() * settings.MAX_PERCENT_PROBABILITY) < probability;
  }

  addImpulseToBall(impulse: Vec3): void {
    if (this._bKicked || this._iGameState !== this.settings.STATE_PLAY) return;
    const ball = this.scenario.ballBody();
    this.scenario.addImpulse(ball, impulse);
    this.scenario.setElementAngularVelocity(ball, vec());
    this._bKicked = true;
    this._iPressTime = 0;
    this.chooseDirectionGoalKeeper(impulse);
    this.ballKicked(this._bGoalDrawn ? undefined : foresee(this.settings, impulse));
  }

  chooseDirectionGoalKeeper(impulse: Vec3): void {
    const { settings, _iArea: area } = this;
    this._bKeeperDiving = true;
    // Each row of the goal has five areas. The third one is in the middle.
    if (this._bGoalDrawn)
      this.chooseWrongDirGK(area % 5 === 2 ? this.awayFrom(impulse) : settings.ANIM_GOAL_KEEPER_FAIL);
    else if (area >= 0) this.keeper.run(settings.AREA_GOALS_ANIM[area]!);
    else if (impulse.x < settings.GOAL_KEEPER_TOLLERANCE_LEFT) this.keeper.run(settings.LEFT);
    else if (impulse.x > settings.GOAL_KEEPER_TOLLERANCE_RIGHT) this.keeper.run(settings.RIGHT);
    else this.keeper.run(settings.AREA_GOALS_ANIM[nearestArea(settings, impulse)]!);
  }

  /** Chooses any dive except the one that would save the ball. */
  chooseWrongDirGK(dives: readonly number[]): void {
    const right = this.settings.AREA_GOALS_ANIM[this._iArea];
    const wrong = dives.filter((dive) => dive !== right);
    this.keeper.run(pick(this.random, wrong.length > 0 ? wrong : dives));
  }

  /** Called when the ball is completely behind the goal line. */
  areaGoal(): void {
    if (this.isDecided) return;
    if (this._bGoalDrawn) this.scoreGoal();
    else this.goalKeeperSave();
  }

  poleCollide(contact: Contact): void {
    this._iTimePole = this.settings.TIME_POLE_COLLISION_RESET;
    this._bPoleHit = true;
    this.poleHit(contact);
  }

  fieldCollision(contact: Contact): void {
    if (this._bKicked) this.grassHit(contact);
  }

  /** After a goal, the net stops the ball, which then drops. */
  netCollide(contact: Contact): void {
    const ball = this.scenario.ballBody();
    const { x, y, z } = ball.velocity;
    if (this._bGoal) this.scenario.setElementVelocity(ball, vec(x * HELD, y, Math.min(z, 0) - DROP));
    if (this._bKicked) this.netHit(contact);
  }

  ballFadeForReset(): void {
    if (this._bBallFading) return;
    this._bBallFading = true;
    this.ballFades();
  }

  /** Pauses or resumes the series. A second pause changes nothing, and a series that has ended stays ended. */
  hold(flag: boolean): void {
    const { STATE_PAUSE } = this.settings;
    if (flag) {
      this.interrupted ??= this._iGameState;
      this._iGameState = STATE_PAUSE;
    } else if (this.interrupted !== undefined) {
      this._iGameState = this.interrupted;
      this.interrupted = undefined;
    }
  }

  restartGame(): void {
    this.resetValues();
    this.resetScene();
    this.interrupted = undefined;
    this._iGameState = this.settings.STATE_PLAY;
  }

  private get isDecided(): boolean {
    return this._bGoal || this._bSaved || this._bBallOut;
  }

  /** Dives away from a ball in the middle, so that it doesn't fly through the keeper's legs. */
  private awayFrom({ x }: Vec3): readonly number[] {
    const { ANIM_GOAL_KEEPER_FAIL_ALT: dives, LEFT, LEFT_DOWN } = this.settings;
    const away = dives.filter((dive) => (dive === LEFT || dive === LEFT_DOWN) === x > 0);
    return away.length > 0 ? away : dives;
  }

  private lookForBallOut(): void {
    const { BALL_OUT_Y, BACK_WALL_GOAL_SIZE } = this.settings;
    const { x, y } = this.scenario.ballBody().position;
    if (!this.isDecided && (y > BALL_OUT_Y || Math.abs(x) > BACK_WALL_GOAL_SIZE.width)) this.ballOut();
  }

  private ballOut(): void {
    this._bBallOut = true;
    this._iTimeReset = this.settings.TIME_RESET_AFTER_BALL_OUT;
    this.miss(90);
  }

  private waitForNextTurn(milliseconds: number): void {
    if (this._iTimeReset <= 0) {
      this.endTurn();
      return;
    }
    this._iTimeReset -= milliseconds;
    if (this._iTimeReset <= BALL_FADES) this.ballFadeForReset();
  }

  private waitForPole(milliseconds: number): void {
    this._iTimePole -= milliseconds;
    if (this._iTimePole > 0) return;
    this._iTimePole = this.settings.TIME_POLE_COLLISION_RESET;
    this.miss(80);
    this.endTurn();
  }

  private miss(textSize: number): void {
    this.loseStreak();
    this.ballMissed(textSize);
  }

  private loseStreak(): void {
    this._fMultiplier = 1;
    this._iCombo = 0;
  }

  private scoreGoal(): void {
    const { settings, _fMultiplier: multiplier } = this;
    this._bGoal = true;
    this._iTimeReset = settings.TIME_RESET_AFTER_GOAL;
    const points = settings.AREAS_INFO[this._iArea]?.probability ?? 0;
    this._fScore += points * multiplier;
    this._fMultiplier += settings.MULTIPLIER_STEP;
    this.goalScored({ praise: this.choosePraise(), points, multiplier });
  }

  /** Each goal in a row gets the next words of praise. After the last ones, any except the first can follow. */
  private choosePraise(): number {
    const words = this.settings.TEXT_SIZE.length;
    return this._iCombo < words ? this._iCombo++ : Math.floor(this.random() * (words - 1)) + 1;
  }

  private goalKeeperSave(): void {
    this._bSaved = true;
    this._iTimeReset = this.settings.TIME_RESET_AFTER_SAVE;
    const ball = this.scenario.ballBody();
    this.scenario.setElementVelocity(ball, rejected(ball.velocity, this._iArea));
    this.loseStreak();
    this.ballSaved();
  }

  private moveKeeper(milliseconds: number): void {
    const { keeper } = this;
    if (!this._bKicked) keeper.step(milliseconds);
    else if (this._bKeeperDiving && !keeper.step(milliseconds)) {
      this._bKeeperDiving = false;
      keeper.showLast();
      this.keeperLanded();
    }
  }

  private moveKicker(milliseconds: number): void {
    if (!this._bKickerRunning) return;
    this._bKickerRunning = this.kicker.step(milliseconds);
    if (this.kicker.frame === this.settings.SHOOT_FRAME) this.addImpulseToBall({ ...this._oImpulse });
  }

  resetBallPosition(): void {
    this.scenario.resetBall();
  }

  private endTurn(): void {
    const { settings } = this;
    this._iTurn++;
    this.turnTaken();
    if (this._iTurn < settings.NUM_OF_PENALTY) this.resetScene();
    else {
      this._iGameState = settings.STATE_FINISH;
      this.seriesEnded(Math.floor(this._fScore));
    }
  }

  private resetScene(): void {
    this._bGoal = this._bSaved = this._bBallOut = this._bGoalDrawn = this._bPoleHit = this._bBallFading = false;
    this._bKicked = this._bKickerRunning = this._bKeeperDiving = false;
    this.keeper.run(this.settings.IDLE);
    this.kicker.run(0);
    this.resetBallPosition();
    this.sceneReset();
  }

  private resetValues(): void {
    this._fScore = 0;
    this._iTurn = 0;
    this._fMultiplier = 1;
    this.seriesBegan();
  }
}
