import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { settings, visit } from '../globals.ts';
import { AREA, pointsOf } from '../rules/landing.ts';
import { StadiumBall } from '../rules/StadiumBall.ts';
import { BallTrail } from './BallTrail.ts';

/** Scale of the ball's picture. A ball of its real size would be invisible from above. */
const LARGE = 0.85;

/** The sound that the crowd makes for each area. */
const CHEERS = ['baseball_applauses', 'crowd_ohhh', 'baseball_crowd_homerun', 'baseball_crowd_homerun'];

/** The picture and the sounds of the ball above the stadium. */
export class CStadiumBall extends StadiumBall {
  readonly layer: Layer;
  readonly _oBall: Sprite;
  readonly _oBallShadow: Sprite;
  private readonly trail: BallTrail;
  private readonly motion: TickMotion;
  private readonly shadowMotion: TickMotion;

  constructor(start: Spot, end: Spot, bounce: Spot, parent: Container, area: number, value: number) {
    super(settings, { start, end, bounce, area, value }, visit, () => Math.random());
    this.layer = new Layer(parent);
    this._oBallShadow = this.layer.addChild(createCentred(getSprite('ball_shadow')));
    this._oBallShadow.alpha = 0.5;
    this.trail = new BallTrail(this.layer);
    this._oBall = this.layer.addChild(createCentred(getSprite('ball')));
    this.motion = new TickMotion(start.x, start.y, this.size * LARGE);
    this.shadowMotion = new TickMotion(start.x, start.y, this.shadowSize * LARGE);
  }

  draw(between: number): void {
    if (!this._oBall.visible) return;
    this.motion.place(this._oBall, between);
    this.shadowMotion.place(this._oBallShadow, between);
    if (this._bUpdate) this.trail.follow(this._oBall);
    else this.trail.hide();
  }

  unload(): void {
    this.layer.remove();
  }

  protected override moved(): void {
    this.motion.moveTo(this.at.x, this.at.y, this.size * LARGE, this._iCntFrames / 3);
    this.shadowMotion.moveTo(this.shadowAt.x, this.shadowAt.y, Math.max(0, this.shadowSize) * LARGE);
  }

  protected override landed(): void {
    playSound('baseball_drop_bounce_grass', 1, false);
  }

  protected override scored(area: number, value: number): void {
    playSound(CHEERS[area]!, 1, false);
    // A spectator in the stands catches the ball, so it disappears.
    if (area === AREA.right || area === AREA.left) {
      this.trail.hide();
      this._oBall.visible = this._oBallShadow.visible = false;
    }
    visit.s_oStadium?.viewAreaEffect(area, pointsOf(settings, area, value));
  }
}
