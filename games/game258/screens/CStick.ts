import type { Container } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import {
  type AnimatedSprite,
  createSprite,
  cutFrames,
  range,
} from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { quad } from '../../../platform/ease.ts';
import { settings, visit } from '../globals.ts';
import { Stick, type StickPlan } from '../rules/Stick.ts';

const FRAME = { w: 200, h: 70 };
/** Distance from the front of the paddle to the middle of its picture. */
const BEHIND = 10;
/** How far a hit pushes the paddle back. */
const RECOIL = 9;

/** The visible paddle, with the keeper who holds it. */
export class CStick extends Stick {
  private readonly _aSpritesPlayer: AnimatedSprite[];
  private readonly motion: TickMotion;
  private readonly y: number;
  private readonly back: 1 | -1;
  private recoil = 0;

  constructor(
    plan: StickPlan,
    private readonly parent: Layer,
  ) {
    super(settings, plan);
    const isUpper = plan.colour === settings.RED_STICK;
    // The computer has its own picture, which already faces down.
    const look = isUpper && !visit.s_b2Players ? 'player_red' : 'player_blue';
    const idle = range(0, 5).map((frame) => [`idle_${frame}`, { frames: [frame] }] as const);
    const sprite = createSprite(
      {
        frames: cutFrames([getSprite(look), getSprite(`${look}_boosted`)], FRAME.w, FRAME.h),
        regX: FRAME.w / 2,
        regY: FRAME.h / 2,
        framerate: settings.FPS,
        animations: Object.fromEntries(idle),
      },
      'idle_1',
    );
    this._aSpritesPlayer = [parent.addChild(sprite)];
    this.back = isUpper ? -1 : 1;
    this.y = plan.y + this.back * BEHIND;
    this.motion = new TickMotion(this.getX(), this.y, 1, isUpper && visit.s_b2Players ? Math.PI : 0);
    this.draw(1);
  }

  /** Called once per tick, after the paddle was steered. */
  noteTick(): void {
    const turn = this.back < 0 && visit.s_b2Players ? Math.PI : 0;
    this.motion.moveTo(this.getX(), this.y, 1, turn);
  }

  draw(between: number): void {
    for (const sprite of this._aSpritesPlayer) {
      this.motion.place(sprite, between);
      sprite.y += this.recoil * this.back;
    }
  }

  /** A ball has hit the paddle and pushes it back for a moment. */
  give(): void {
    this.parent.tweens.value(RECOIL, 0, 0.18, (recoil) => (this.recoil = recoil), { ease: quad.out });
  }

  getContainer(): Container {
    return this._aSpritesPlayer[0]!;
  }

  protected override show(frame: number): void {
    super.show(frame);
    for (const sprite of this._aSpritesPlayer) sprite.gotoAndPlay(`idle_${frame}`);
  }
}
