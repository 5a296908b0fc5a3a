import type { Container, Sprite } from 'pixi.js';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { settings, visit } from '../globals.ts';
import { Ball } from '../rules/Ball.ts';
import { BallTrail } from './BallTrail.ts';
import type { CGame } from './CGame.ts';

/** Canvas units per pixel of the ball's picture. */
const FINE = 0.5;

const match = () => globals.s_oGame as CGame;

/** The picture and the sounds of the pitched ball. */
export class CBall extends Ball {
  readonly _oBall: Sprite;
  private readonly trail: BallTrail;
  private readonly motion: TickMotion;

  constructor(parent: Container) {
    super(settings, () => Math.random());
    visit.s_oBall = this;
    this.trail = new BallTrail(parent);
    this._oBall = parent.addChild(createCentred(getSprite('ball')));
    this._oBall.visible = false;
    this.motion = new TickMotion(this.at.x, this.at.y);
  }

  draw(between: number): void {
    const { _oBall: ball } = this;
    if (!ball.visible) return;
    this.motion.place(ball, between);
    this.trail.follow(ball);
  }

  protected override showed(isSeen: boolean): void {
    // The base class calls this before the picture exists.
    if (!this._oBall) return;
    this._oBall.visible = isSeen;
    this.motion.jumpTo(this.at.x, this.at.y, this.size * FINE);
    this.trail.hide();
  }

  protected override moved(): void {
    this.motion.moveTo(this.at.x, this.at.y, Math.max(0, this.size) * FINE, this._iCntFrames / 3);
  }

  protected override hit(): void {
    const { x, y } = this._pStartPoint;
    this.motion.jumpTo(x, y, this.size * FINE);
    this.trail.hide();
    playSound('baseball_hit_ball', 1, false);
    match().ballHit(this._oHitValue <= settings.OFFSET_FOR_PERFECT_HIT);
  }

  protected override missed(): void {
    playSound('baseball_glove', 1, false);
    match()._ballMissed();
  }

  protected override left(value: number, end: Spot): void {
    match()._viewStadium(value, end);
  }
}
