import { randomFloatBetween, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Scope } from './Scope.ts';
import type { Shooter } from './Shooter.ts';
import type { Skeet, SkeetPlan } from './Skeet.ts';
import type { Settings } from './settings.ts';
import type { course as Course } from './shots.ts';

/** Milliseconds from "PULL" to the first target, and from the first target to the second. */
const LAUNCH = 2000;
/** Seconds until the shooter reloads after a stage or the last cartridge, and until the next stage begins. */
const RELOAD = 0.5;
const NEXT_STAGE = 1.5;

interface MatchParts {
  settings: Settings;
  course: typeof Course;
  isMobile: boolean;
  random: Random;
  /** Timers that stop while the match is paused. */
  timers: Tweens;
}

/** The eight directions of the joystick as steps in x and y, clockwise from the right. */
const DIRECTIONS = [
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
  [-1, -1],
  [0, -1],
  [1, -1],
] as const;

/**
 * A game of 17 stages: calls, launches, shots and points. Scripts of the page use its members by name. A subclass adds
 * pictures and sounds.
 */
export abstract class Match {
  /** Whether the game runs. If it doesn't, nothing moves. */
  _bStartGame = true;
  /** True from "PULL" until the last target of the stage has ended. */
  _bStartShoot = false;
  _iScore = 0;
  _iNumAmmoShot: number;
  /** Number of stages that have begun. */
  _iStage = 0;
  /** Number of the next flight in the course. */
  _iCurShotType = 0;
  _iNumSkeetToDestroy = 0;
  /** Milliseconds since the last launch, or since "PULL". */
  _iTimeElaps = 0;
  _iCurSkeetUpdate = 0;
  _iSkeetHit = 0;
  _iNumShot = 0;
  /** Half the angle that each of the joystick's eight directions covers. */
  readonly _iSegmentOffset = Math.PI / 8;
  _aSkeet: Skeet[] = [];
  _oScope!: Scope;
  _oPlayer!: Shooter;

  readonly timers: Tweens;
  protected readonly settings: Settings;
  private readonly course: typeof Course;
  private readonly isMobile: boolean;
  private readonly random: Random;

  constructor({ settings, course, isMobile, random, timers }: MatchParts) {
    this.settings = settings;
    this.course = course;
    this.isMobile = isMobile;
    this.random = random;
    this.timers = timers;
    this._iNumAmmoShot = settings.MAX_NUM_AMMO;
  }

  protected abstract createSkeet(plan: SkeetPlan): Skeet;
  /** Calls "READY", then "PULL". At "PULL" it calls `startStage`. */
  protected abstract callTargets(): void;
  protected abstract gameOver(): void;
  protected targetsAwait(_skeets: readonly Skeet[]): void {}
  protected launched(_index: number): void {}
  protected fired(_at: Spot): void {}
  protected hit(): void {}
  protected scored(_points: number, _at: Spot): void {}
  protected targetEnded(_row: number, _result: number): void {}
  protected bothHit(): void {}
  /** Called when no cartridge or no target is left. */
  protected aimingEnds(): void {}

  /** Starts the next stage, or ends the game. */
  beginNewRound(): void {
    if (this._iStage < this.course.SHOT_MODE.length) this._oPlayer.playAimAnim();
    else this.gameOver();
  }

  /** Called when the gun is at the shooter's shoulder. */
  playerReadyToShot(): void {
    this._initStage();
  }

  _initStage(): void {
    const { settings, course } = this;
    this._iTimeElaps = 0;
    this._iNumAmmoShot = settings.MAX_NUM_AMMO;
    this._iCurSkeetUpdate = 0;
    this._oScope.setPos(settings.CANVAS_WIDTH / 2, settings.CANVAS_HEIGHT / 2);
    this._oScope.stopMovement();
    const count = course.SHOT_MODE[this._iStage] === settings.SHOT_SINGLE ? 1 : 2;
    this._aSkeet = Array.from({ length: count }, (_, i) => {
      const row = this._iCurShotType + i;
      const { startX, startY, endX, endY, speed } = this._getSkeetValue(row);
      return this.createSkeet({
        start: { x: startX, y: startY },
        end: { x: endX, y: endY },
        type: course.SHOT[row]!.type,
        frames: speed,
        row,
      });
    });
    this._iNumSkeetToDestroy = count;
    this._iCurShotType += count;
    this._iStage++;
    this.targetsAwait(this._aSkeet);
    this.callTargets();
  }

  /** A flight of the course with small random changes. `speed` is its duration in ticks. */
  _getSkeetValue(row: number) {
    const { settings, random } = this;
    const shot = { ...this.course.SHOT[row]! };
    const vary = (range: number) => randomFloatBetween(-range, range, 1, random);
    if (shot.startY > 0) {
      shot.startY += vary(settings.TRAJECTOR_RANGE_Y);
      shot.endY += vary(settings.TRAJECTOR_RANGE_Y);
    } else {
      shot.startX += vary(settings.TRAJECTOR_RANGE_X);
      shot.endX += vary(settings.TRAJECTOR_RANGE_X);
    }
    const { startX, endX, startY, endY, speed } = shot;
    const mobile = this.isMobile ? settings.MOBILE_SPEED_FACTOR : 1;
    return { startX, endX, startY, endY, speed: Math.floor(speed / mobile / settings.STANDARD_SPEED_FACTOR) };
  }

  startStage(): void {
    this._oPlayer.playShootDirection();
    this._bStartShoot = true;
  }

  _onShot(): void {
    if (this._iNumAmmoShot === 0 || !this._bStartShoot || !this._bStartGame) return;
    this._iNumShot++;
    const at = this._oScope.bullsEye();
    this.fired(at);
    for (const skeet of this._aSkeet) {
      if (skeet.getDestroyed()) continue;
      const { hit, hitdistance, collisionradius } = skeet.checkCollision(at.x, at.y);
      if (!hit) continue;
      this._iSkeetHit++;
      this.hit();
      skeet.destroy();
      this.setScore(hitdistance, collisionradius, at);
    }
    this._iNumAmmoShot--;
    if (this._iNumAmmoShot === 0) this.reload();
  }

  /** Adds more points for a shot nearer to the target's centre. `distance` and `radius` are squared. */
  setScore(distance: number, radius: number, at: Spot): void {
    const points = Math.floor(((radius - distance) / radius) * this.settings.MAX_POINTS_EARN);
    this._iScore += points;
    this.scored(points, at);
  }

  /** Called when a target was hit or has flown out of sight. */
  endStage(row: number, result: number): void {
    this._iNumSkeetToDestroy--;
    this.targetEnded(row, result);
    if (this._iNumSkeetToDestroy > 0) return;
    this._bStartShoot = false;
    this.timers.after(NEXT_STAGE, () => this.beginNewRound());
    if (this._aSkeet.length === 2 && this._aSkeet.every((skeet) => skeet.getDestroyed())) this.bothHit();
    if (this._iNumAmmoShot > 0) this.reload();
  }

  /** Steers the scope. `angle` is the joystick's direction, clockwise from the right, or null if it is at rest. */
  checkController(angle: number | null): void {
    const scope = this._oScope;
    if (angle === null) {
      scope.resetAllDirection();
      return;
    }
    const { _iSegmentOffset: half } = this;
    const [x, y] = DIRECTIONS[(Math.floor((angle + half) / (2 * half)) + 8) % 8]!;
    if (x > 0) scope.moveRight();
    else if (x < 0) scope.moveLeft();
    else {
      scope.leftStop();
      scope.rightStop();
    }
    if (y > 0) scope.moveDown();
    else if (y < 0) scope.moveUp();
    else {
      scope.upStop();
      scope.downStop();
    }
  }

  /** Advances the game by one tick of this length. */
  protected tick(milliseconds: number): void {
    if (!this._bStartGame) return;
    this._oPlayer.update(this._oScope.bullsEye());
    if (!this._bStartShoot) return;
    for (const skeet of this._aSkeet) skeet.update();
    this._oScope.update();
    this._iTimeElaps += milliseconds;
    const next = this._aSkeet[this._iCurSkeetUpdate];
    if (this._iTimeElaps <= LAUNCH || !next) return;
    this._iTimeElaps = 0;
    next.lauch();
    this.launched(this._iCurSkeetUpdate++);
  }

  private reload(): void {
    this.aimingEnds();
    this.timers.after(RELOAD, () => this._oPlayer.playRecharge());
  }
}
