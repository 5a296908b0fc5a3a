import { randomFloatBetween, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Scope } from './Scope.ts';
import type { Shooter } from './Shooter.ts';
import type { Skeet, SkeetPlan } from './Skeet.ts';
import type { Settings } from './settings.ts';
import type { course as Course } from './shots.ts';

/** Milliseconds from "PULL" to the first target, and from that to the second. */
const LAUNCH = 2000;
/** Seconds from the end of a stage, or from its last cartridge, to the reload; and from its end to the next one. */
const RELOAD = 0.5;
const NEXT_STAGE = 1.5;

interface MatchParts {
  settings: Settings;
  course: typeof Course;
  isMobile: boolean;
  random: Random;
  /** They stand while the match is held. */
  timers: Tweens;
}

/** Directions of a stick, from the right clockwise, as steps in x and y. */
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
 * A game of 17 stages: calls, launches, shots and points. The page sees it by these names. What is seen and heard of it
 * is added by whoever extends it.
 */
export abstract class Match {
  /** While it is off nothing moves. */
  _bStartGame = true;
  /** From "PULL" until the last target of the stage has ended. */
  _bStartShoot = false;
  _iScore = 0;
  _iNumAmmoShot: number;
  /** Begun so far. */
  _iStage = 0;
  /** The next flight of the course. */
  _iCurShotType = 0;
  _iNumSkeetToDestroy = 0;
  /** Since the last launch, or "PULL". */
  _iTimeElaps = 0;
  _iCurSkeetUpdate = 0;
  _iSkeetHit = 0;
  _iNumShot = 0;
  /** Half of what each of the stick's eight directions covers. */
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
  /** Calls "READY", then "PULL", at which `startStage` follows. */
  protected abstract callTargets(): void;
  protected abstract gameOver(): void;
  protected targetsAwait(_skeets: readonly Skeet[]): void {}
  protected launched(_index: number): void {}
  protected fired(_at: Spot): void {}
  protected hit(): void {}
  protected scored(_points: number, _at: Spot): void {}
  protected targetEnded(_row: number, _result: number): void {}
  protected bothHit(): void {}
  /** No shot is left, or nothing to shoot at. */
  protected aimingEnds(): void {}

  /** The next stage, or the end. */
  beginNewRound(): void {
    if (this._iStage < this.course.SHOT_MODE.length) this._oPlayer.playAimAnim();
    else this.gameOver();
  }

  /** The gun is at the shoulder. */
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

  /** A flight of the course, somewhat varied; its speed is told in ticks. */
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

  /** The nearer to the middle, the more; both distances are squares. */
  setScore(distance: number, radius: number, at: Spot): void {
    const points = Math.floor(((radius - distance) / radius) * this.settings.MAX_POINTS_EARN);
    this._iScore += points;
    this.scored(points, at);
  }

  /** A target has ended. */
  endStage(row: number, result: number): void {
    this._iNumSkeetToDestroy--;
    this.targetEnded(row, result);
    if (this._iNumSkeetToDestroy > 0) return;
    this._bStartShoot = false;
    this.timers.after(NEXT_STAGE, () => this.beginNewRound());
    if (this._aSkeet.length === 2 && this._aSkeet.every((skeet) => skeet.getDestroyed())) this.bothHit();
    if (this._iNumAmmoShot > 0) this.reload();
  }

  /** Steers the scope as a stick is held: at this angle, clockwise from the right, or not at all. */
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

  /** One tick, which has taken so long. */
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
