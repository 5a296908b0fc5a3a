import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { CEdgeModel } from '../../../kits/class-per-file-studio/geometry/CEdgeModel.ts';
import type { CVector2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import { degreesToRadians, randomFloatBetween, randomSign } from '../../../kits/class-per-file-studio/numbers.ts';
import { pick } from '../../../platform/random.ts';
import type { Ball } from './Ball.ts';
import { areTouching, Match } from './Match.ts';
import type { Token } from './Token.ts';

/** The area in which power-ups appear. */
const SPAWN = { left: 360, right: 760, top: 300, bottom: 1100 };
const FADE = 0.5;
/** The placement of a message that concerns neither player. */
const NOBODY = 2;

/** The boosted mode of a match: power-ups, a second ball, and balls that weave. A classic match has none of them. */
export abstract class BoostedMatch extends Match {
  readonly _bAdvancedMode = this.settings.ADVANCED_MODE;
  /** The power-up on the pitch. There is never more than one. */
  _oPowerUP: Token | null = null;
  _iCounterPowerUP = 0;
  /** The kinds of power-ups. One entry is picked at random, so frequent kinds have more entries. */
  readonly _aOccurrencesPowerUP: number[];
  /** Moving power-ups bounce off these edges. */
  readonly _aEdgesPowerUP: CEdgeModel[];
  _bCrazyBall = false;
  _iTimeCrazyBall = 0;
  _iCounterRotate = 0;
  _bRotateCW = true;

  constructor(parts: ConstructorParameters<typeof Match>[0]) {
    super(parts);
    const { settings } = this;
    const counts = [
      [settings.LARGE_BONUS, settings.OCCURRENCES_LARGE_BONUS],
      [settings.SHORT_MALUS, settings.OCCURRENCES_SHORT_MALUS],
      [settings.SUPER_SHOT, settings.OCCURRENCES_SUPER_SHOTS],
      [settings.DOUBLE_BALLS, settings.OCCURRENCES_DOUBLE_BALLS],
      [settings.CRAZY_BALL, settings.OCCURRENCES_CRAZY_BALL],
    ] as const;
    this._aOccurrencesPowerUP = counts.flatMap(([kind, length]) => Array.from({ length }, () => kind));
    const [left, right] = this._aFieldEdgesBall as [CEdgeModel, CEdgeModel];
    const [from, to] = [left.getPointA(), right.getPointA()].map((corner) => corner.getX()) as [number, number];
    const [top, bottom] = [right.getPointA(), right.getPointB()].map((corner) => corner.getY()) as [number, number];
    this._aEdgesPowerUP = [
      new CEdge(from, top, to, top).getModel(),
      new CEdge(to, bottom, from, bottom).getModel(),
      left,
      right,
    ];
  }

  protected abstract createToken(x: number, y: number, kind: number): Token;
  /** `placement`: the player who gets the power-up (0 or 1), or 2 for neither player. */
  protected powerUpTaken(_kind: number, _placement: number): void {}

  protected override advance(elapsed: number): void {
    if (this._bAdvancedMode) {
      const turn = degreesToRadians(this.swing());
      if (this._bCrazyBall && !this._bPaused) for (const ball of this._aBall) ball.vCurForce().rotate(turn);
    }
    super.advance(elapsed);
  }

  protected override moveBall(ball: Ball): void {
    super.moveBall(ball);
    const token = this._oPowerUP;
    if (!token) return;
    token.vPos().addV(token.vCurForce());
    this.collideCircleWithEdges(token, this._aEdgesPowerUP);
    this.collideBallWithBall(ball, token);
  }

  protected override ballsMoved(elapsed: number): void {
    if (!this._bAdvancedMode) return;
    this.spawnPowerUp(elapsed);
    const token = this._oPowerUP;
    token?.updateSpritePosition();
    if (token?.checkUnload(elapsed)) {
      token.fadeOut(FADE);
      this.timers.after(FADE, () => token === this._oPowerUP && this.removePowerUp());
    }
    if (!this._bCrazyBall) return;
    this._iTimeCrazyBall += elapsed;
    if (this._iTimeCrazyBall < this.settings.MS_CRAZY_BALL) return;
    this._iTimeCrazyBall = 0;
    this._bCrazyBall = false;
    for (const ball of this._aBall) steepen(ball.vCurForce());
  }

  /** A power-up takes effect when a ball touches it. */
  collideBallWithBall(ball: Ball, token: Token): void {
    if (!areTouching(ball, token)) return;
    const { settings } = this;
    const kind = token.getType();
    const player = ball.getUserData()?.color;
    const stick = player === undefined ? undefined : this._aPlayersStick[player];
    if (kind === settings.LARGE_BONUS) stick?.onBonus();
    if (kind === settings.SHORT_MALUS) stick?.onMalus();
    if (kind === settings.SUPER_SHOT) stick?.setStrongShotPowerUP(true);
    if (kind === settings.DOUBLE_BALLS) this.doubleBall(ball);
    if (kind === settings.CRAZY_BALL) {
      this._bRotateCW = true;
      this._iCounterRotate = 0;
      this._bCrazyBall = true;
    }
    this.removePowerUp();
    this.powerUpTaken(kind, player ?? NOBODY);
  }

  onUnloadPowerUP(): void {
    this._oPowerUP = null;
  }

  override afterGoal(): void {
    super.afterGoal();
    this._bCrazyBall = false;
    this._iCounterRotate = 0;
    this._iTimeCrazyBall = 0;
    this.removePowerUp();
  }

  /** Degrees by which a crazy ball turns in this tick. It swings to the left and to the right. */
  private swing(): number {
    const { ANGLE_CRAZY_BALL: most, STEP_UPDATE_CRAZY_BALL: step } = this.settings;
    if (this._bRotateCW && this._iCounterRotate >= -most) {
      this._iCounterRotate++;
      if (this._iCounterRotate >= most) this._bRotateCW = false;
      return step;
    }
    this._iCounterRotate--;
    if (this._iCounterRotate <= -most) this._bRotateCW = true;
    return -step;
  }

  private spawnPowerUp(elapsed: number): void {
    const { settings, random, _aOccurrencesPowerUP: bag } = this;
    const draw = (from: number, to: number) => randomFloatBetween(from, to, undefined, random);
    this._iCounterPowerUP += elapsed;
    if (this._iCounterPowerUP < draw(settings.MIN_MS_SPAWN_POWER_UP, settings.MAX_MS_SPAWN_POWER_UP)) return;
    this._iCounterPowerUP = 0;
    if (bag.length === 0) return;
    const kind = pick(random, bag);
    const isInMiddle = kind === settings.DOUBLE_BALLS;
    const x = isInMiddle ? settings.CANVAS_WIDTH / 2 : Math.floor(draw(SPAWN.left, SPAWN.right));
    const y = isInMiddle ? settings.CANVAS_HEIGHT / 2 : Math.floor(draw(SPAWN.top, SPAWN.bottom));
    const token = this.createToken(x, y, kind);
    const force = token.vCurForce();
    if (isInMiddle) force.set(randomSign(random), 0);
    if (kind === settings.SHORT_MALUS || kind === settings.CRAZY_BALL) force.set(draw(1.5, 2), randomSign(random));
    force.normalize();
    force.scalarProduct(settings.BALL_START_VELOCITY);
    this._oPowerUP = token;
  }

  /** Adds a second ball in the same place. It flies in the opposite direction. */
  private doubleBall(ball: Ball): void {
    const second = this.createBall(ball.getX(), ball.getY(), `ball_${this._aBall.length}`);
    second.vCurForce().setV(ball.vCurForce());
    second.vCurForce().invert();
    this._aBall.push(second);
  }

  private removePowerUp(): void {
    this._oPowerUP?.unload();
    this.onUnloadPowerUP();
  }
}

/**
 * Makes an almost horizontal path as steep as the flattest kick-off. Otherwise the ball could go from wall to wall for
 * minutes.
 */
function steepen(force: CVector2): void {
  const speed = force.length();
  const rise = Math.abs(force.getX()) / 2;
  if (Math.abs(force.getY()) >= rise) return;
  force.set(force.getX(), force.getY() < 0 ? -rise : rise);
  force.normalize();
  force.scalarProduct(speed);
}
