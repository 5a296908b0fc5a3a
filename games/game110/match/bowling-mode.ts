import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import { sine } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { PhysicsEngine } from '../physics/engine.ts';
import type { Rigid } from '../physics/rigid.ts';
import { calculateStrikeResLeftPins, type FrameRecord, hasAnotherBall, signOf } from '../rules/scoring.ts';
import type { FollowCameraControler } from '../scene/follow-camera.ts';
import type { Game3D } from '../scene/game-3d.ts';
import { BALL_START, PIN } from '../scene/measures.ts';
import type { Node3D } from '../scene/nodes.ts';
import type { Eye } from '../scene/view-3d.ts';
import type { CameraPlace } from '../scene/view-camera.ts';
import { Aiming } from './aiming.ts';
import { choice } from './choice.ts';
import { Computer } from './computer.ts';
import { FinishScreen } from './finish-screen.ts';
import { Hints } from './hints.ts';
import { Launch } from './launch.ts';
import { MatchButtons } from './match-buttons.ts';
import { Players } from './players.ts';
import { ScoreTables } from './score-tables.ts';
import { Settling } from './settling.ts';
import { Sign } from './sign.ts';

const INTRO = 1.5;
/**
 * Seconds after the roll: when the pins are first checked, when they are checked for a strike, and when they are
 * counted in any case.
 */
const SETTLE = { first: 1.4, strike: 3, last: 6 };
/** Seconds after which the roll ends even if the ball hasn't arrived. */
const LONGEST_ROLL = 12;
/** Seconds that it takes to clear the pins. The sign with the result is visible during this time. */
const SWEEP = 1.05;

/** One match: whose turn it is, what the ball does, and which pins have fallen. */
export class BowlingMode {
  static current: BowlingMode | null = null;

  readonly numFrames = choice.scoresModesValues[choice.scoreMode] ?? 5;
  readonly maxRound = this.numFrames - 1;
  curRound = 0;
  curTurn = -1;
  /** Results by frame, then by player. */
  readonly playersResults: FrameRecord[][] = [];
  /** Whether a sign, a banner or a camera movement is in progress, so that nobody can throw. */
  isBusy = false;
  gameFinished = false;
  isAiming = false;
  /** Whether the ball of a human player is rolling. */
  isThrowing = false;
  /** Whether the ball has arrived, and the pins are being checked. */
  throwEnded = false;
  /**
   * Whether the pointer was down at the last update. A finger that is still down from the previous screen neither aims
   * nor throws.
   */
  wasMDown: boolean;

  ballBody!: Rigid;
  readonly initBallBodyX = BALL_START.x;
  readonly initBallBodyY = BALL_START.y;
  readonly initBallBodyZ = BALL_START.z;
  /** The distance of the head pin, the height of the floor below the pins, and the distance between pins. */
  readonly pin1Z = PIN.head;
  readonly pinsTop = 0;
  readonly pinsDist = PIN.spacing;
  /** The ten pins of a full rack. Empty while the player throws at the pins that are left. */
  pins: Rigid[] = [];
  /** The pins that are still standing after the last ball. */
  leftPins: Rigid[] = [];
  forceStrike = false;
  forcedStrikePins: Rigid[] = [];

  readonly view: Eye;
  readonly initCamTransf: CameraPlace;
  readonly helper3dMC: Node3D;
  cameraControler: FollowCameraControler | null = null;
  checkThrowEndTimer: Tween | null = null;
  strikeTimer: Tween | null = null;
  throwEndTimer: Tween | null = null;
  private enterActuator: Tween | null = null;
  private rolled = 0;

  readonly aiming: Aiming;
  readonly hints: Hints;
  readonly launch: Launch;
  readonly settling: Settling;
  readonly computer: Computer;
  readonly players: Players;
  readonly tables: ScoreTables;
  readonly finish: FinishScreen;
  private readonly sign: Sign;
  private readonly buttons: MatchButtons;

  constructor(
    readonly desk: Desk,
    readonly scene: Game3D,
  ) {
    BowlingMode.current = this;
    this.wasMDown = desk.main.isMouseDown;
    const { isTwoPlayersMode, isSinglePlayerMode } = choice;
    choice.playerTypes = isSinglePlayerMode ? ['human'] : ['human', isTwoPlayersMode ? 'human' : 'computer'];
    this.view = scene._view;
    this.initCamTransf = this.view.camera.transform;
    this.helper3dMC = scene.getTargetsMeshes3D('HelperArrow')[0]!;
    this.tables = new ScoreTables(this);
    this.players = new Players(this);
    this.sign = new Sign(desk);
    this.aiming = new Aiming(this);
    this.hints = new Hints(this);
    this.launch = new Launch(this);
    this.settling = new Settling(this);
    this.computer = new Computer(this);
    this.buttons = new MatchButtons(this);
    this.finish = new FinishScreen(this);
    void desk.main.sdk.trackEvent('EVENT_LEVELSTART', { levelName: choice.levelName });
    this.changeTurn();
    this.settling.initPhysic();
    this.onResize();
    this.initEnterCam();
  }

  /** Whether this match is still open: the player hasn't left it, and no other match has begun. */
  get isCurrent(): boolean {
    return BowlingMode.current === this;
  }
  get isHuman(): boolean {
    return choice.playerTypes[this.curTurn] === 'human';
  }
  get isEntering(): boolean {
    return this.enterActuator !== null;
  }
  get isLastRound(): boolean {
    return this.curRound === this.maxRound;
  }
  /** The pins that are on the lane for this ball. */
  get watchedPins(): Rigid[] {
    return this.pins.length ? this.pins : this.leftPins;
  }

  /** Scores by player, then by frame. */
  get framesScores(): number[][] {
    return this.tables.framesScores;
  }

  /** Advances the match by one frame of the display. */
  update(milliseconds = 0): void {
    PhysicsEngine.update(milliseconds * this.launch.pace);
    const isDown = this.desk.main.isMouseDown;
    const isPress = isDown && !this.wasMDown;
    const isRelease = !isDown && this.wasMDown;
    this.wasMDown = isDown;
    if (isRelease && this.desk.main.isTouchCancelled) this.aiming.forget();
    if (isPress && this.buttons.onMDown()) {
      this.aiming.forget();
      return;
    }
    if (isPress && !this.isBusy) this.endIntro();
    if (this.isHuman && !this.isBusy && !this.gameFinished && this.aiming.update(milliseconds, isPress)) return;
    this.watchRoll(milliseconds);
    if (isRelease && this.isHuman && !this.isBusy && !this.throwEnded) this.aiming.nudge();
    this.settling.update();
    this.launch.update(milliseconds);
    this.hints.update();
  }

  private watchRoll(milliseconds: number): void {
    if (this.throwEnded || this.ballBody.isStatic) return;
    this.rolled += milliseconds / 1000;
    if (this.cameraControler?.gotMaxZ || this.rolled > LONGEST_ROLL) this.endRoll();
  }

  private endRoll(): void {
    const { tweens } = this.desk;
    this.throwEnded = true;
    this.launch.rollEnds();
    this.checkThrowEndTimer = tweens.after(SETTLE.first, () => this.settling.checkThrowEnd());
    this.strikeTimer = tweens.after(SETTLE.strike, () => this.settling.checkForStrike());
    this.throwEndTimer = tweens.after(SETTLE.last, () => this.onThrowEnd());
  }

  /** Counts the pins: they have come to rest, or the longest time for it has passed. */
  onThrowEnd(allDown = false, noneDown = false): void {
    for (const timer of [this.checkThrowEndTimer, this.strikeTimer, this.throwEndTimer]) timer?.stop();
    const round = (this.playersResults[this.curRound] ??= []);
    const record = (round[this.curTurn] ??= { pins: [] });
    record.pins.push(this.countBall(record, allDown, noneDown));
    const goesOn = hasAnotherBall(record, this.isLastRound);
    if (!goesOn) this.leftPins = [];
    this.isBusy = true;
    if (!noneDown) this.scene.sweep(SWEEP);
    this.fillTable();
    this.sign.show(signOf(record), () => this.nextBall(goesOn));
  }

  private countBall(record: FrameRecord, allDown: boolean, noneDown: boolean): number {
    if (noneDown) return 0;
    if (allDown) {
      this.leftPins = [];
      return calculateStrikeResLeftPins(record);
    }
    const before = this.leftPins.length || 10;
    this.settling.checkPins();
    return before - this.leftPins.length;
  }

  private nextBall(goesOn: boolean): void {
    this.isBusy = false;
    if (!goesOn) this.changeTurn();
    if (this.curRound <= this.maxRound) {
      PhysicsEngine.clean();
      this.isThrowing = false;
      this.throwEnded = false;
      this.rolled = 0;
      this.settling.initPhysic();
      this.desk.main.playSpriteSound('ballReturn');
    }
    this.launch.restoreCamera();
    if (!this.isBusy) this.computerMove();
  }

  changeTurn(): void {
    this.curTurn++;
    if (this.curTurn === choice.playerTypes.length) {
      this.curRound++;
      this.curTurn = 0;
    }
    this.forceStrike = false;
    this.forcedStrikePins = [];
    if (this.curRound > this.maxRound) {
      this.gameFinished = true;
      this.players.stopPulse();
      const winner = this.tables.winner();
      this.desk.tweens.after(1, () => this.showFS(winner));
      return;
    }
    this.isBusy = true;
    this.tables.updateTablesHighlighters();
    this.animateChangeTurn();
  }

  /** Shows whose turn it is, and then lets this player begin. */
  animateChangeTurn(): void {
    this.players.announce(() => {
      this.isBusy = false;
      this.computerMove();
    });
  }

  computerMove(): void {
    this.computer.move();
  }
  shoot(power: number, side: number, hook = 0): void {
    this.launch.shoot(power, side, hook);
  }
  fillTable(): void {
    this.tables.fillTable();
  }
  /** `winner` is −1 after a draw. */
  showFS(winner: number): void {
    this.finish.show(winner);
  }

  /** Opens the main menu. */
  homePauseClick(): void {
    this.desk.startNewGame(0);
  }

  restart(): void {
    this.scene.curActiveCameraName = '';
    this.desk.restartLevel();
    void this.desk.main.sdk.trackEvent('EVENT_LEVELRESTART', { levelName: choice.levelName });
  }

  onResize(): void {
    this.endIntro();
    // The finger is now over another place on the lane. This jump must not count as a flick.
    if (this.isAiming) this.aiming.putBack();
    this.sign.centre();
    this.tables.onResize();
    this.players.updatePlayersTFS(true);
    this.buttons.onResize();
    this.finish.onResize();
  }

  /** Called when another level begins. */
  destroy(): void {
    if (this.cameraControler) this.scene.controlers.splice(this.scene.controlers.indexOf(this.cameraControler), 1);
    this.launch.hush(true);
    PhysicsEngine.clean();
    this.settling.restoreMeshes();
    BowlingMode.current = null;
  }

  /** Moves the camera from the pins to the bowler. */
  private initEnterCam(): void {
    const from = this.scene.loadedCameras.find(({ name }) => name === 'IntroCamera');
    if (!from) return;
    const { camera } = this.view;
    const [start, end] = [from.transform, this.initCamTransf];
    this.isBusy = true;
    const keys = Object.keys(end) as (keyof CameraPlace)[];
    const move = (share: number) => {
      for (const key of keys) camera[key] = start[key] + (end[key] - start[key]) * share;
    };
    const done = () => {
      this.enterActuator = null;
      this.isBusy = false;
      this.launch.restoreCamera();
    };
    move(0);
    this.enterActuator = this.desk.tweens.value(0, 1, INTRO, move, { ease: sine.out, done });
  }

  /** Ends the camera's movement at once, for example when the player starts to aim. */
  private endIntro(): void {
    this.enterActuator?.stop(true);
  }
}
