import type { Container, Sprite, Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap, createCentred, cutFrames } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { quad } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { Ball, ROLL_FRAMES } from '../rules/Ball.ts';

/** The frames are this many times larger than the ball on the canvas. */
const FINE = 2;
/** Seconds that the ball falls from the hand to the table. */
const FALL = 0.25;
/** Farther than this from the table's middle, the ball is behind a goal, hidden under the frame. */
const HIDDEN = 710;

/** The visible ball: it rolls in the direction of its movement, above its shadow. */
export class CBall extends Ball {
  private readonly _oContainer: Layer;
  private readonly picture: Sprite;
  private readonly frames: readonly Texture[];
  private readonly motion: TickMotion;

  constructor(
    x: number,
    y: number,
    image: Texture,
    readonly _iID: string,
    parent: Container,
  ) {
    const size = image.width / ROLL_FRAMES;
    super(settings, x, y, size / FINE / 2);
    this._oContainer = new Layer(parent);
    this.frames = cutFrames([image], size, image.height);
    const shadow = this._oContainer.addChild(createBitmap(getSprite('player_shadow')));
    shadow.pivot.set(shadow.width / 2, -7);
    shadow.position.set(-5, -15);
    shadow.alpha = 0.5;
    this.picture = this._oContainer.addChild(createCentred(this.frames[0] ?? image));
    this.picture.scale.set(1 / FINE);
    this._oContainer.visible = false;
    this.motion = new TickMotion(x, y);
  }

  draw(between: number): void {
    const { _oContainer: container, picture, frames } = this;
    const { x } = container.scale;
    this.motion.place(container, between);
    container.scale.set(x);
    container.alpha = Math.abs(container.x - settings.CANVAS_WIDTH / 2) < HIDDEN ? 1 : 0;
    picture.texture = frames[Math.round(this._iFrame) % ROLL_FRAMES] ?? picture.texture;
    const force = this.vCurForce();
    // In the frames the ball rolls upwards, so turn them in its direction.
    picture.rotation = Math.atan2(force.getY(), force.getX()) + Math.PI / 2;
  }

  getObject(): Container {
    return this._oContainer;
  }

  override updateSpritePosition(): void {
    super.updateSpritePosition();
    this.motion.moveTo(this.getX(), this.getY());
  }

  override resetPos(): void {
    super.resetPos();
    this.motion.jumpTo(this.getX(), this.getY());
  }

  override setVisible(visible: boolean): void {
    this._oContainer.visible = visible;
  }

  /** With a scale above 1, the ball is in the air and falls to the table. */
  override scale(scale: number): void {
    const { scale: shown, tweens } = this._oContainer;
    tweens.stop(shown);
    shown.set(scale);
    if (scale > 1) tweens.to(shown, { x: 1, y: 1 }, FALL, { ease: quad.in });
  }
}
