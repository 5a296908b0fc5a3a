import { Container, type Sprite, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred, cutFrames } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { Ball } from '../rules/Ball.ts';
import { CBallTrajectory } from './CBallTrajectory.ts';

/** How far a ball rolls into the net after it has crossed the goal line. */
const INTO_NET = 78;
const SHADOW = { x: 9, y: 13 };

/** The visible ball: it rolls, casts a shadow and leaves a trail. */
export class CBall extends Ball {
  private readonly layer: Layer;
  private readonly trail: CBallTrajectory;
  private readonly _oContainer = new Container();
  private readonly picture: Sprite;
  private readonly frames: readonly Texture[];
  private readonly motion: TickMotion;
  /** How far the ball has rolled, in frames. */
  private rolled = 0;

  constructor(
    x: number,
    y: number,
    image: Texture,
    id: string,
    parent: Container,
    steps = settings.PHYSICS_ITERATIONS,
  ) {
    super(settings, x, y, image.width / 2, id);
    this.layer = new Layer(parent);
    this.trail = new CBallTrajectory(this.layer, steps);
    this.layer.addChild(this._oContainer);
    const rolling = getSprite('ball_rolling');
    const size = rolling.width / 8;
    this.frames = cutFrames([rolling], size, size);
    this._oContainer.addChild(createCentred(getSprite('ball_shadow'), SHADOW.x, SHADOW.y));
    this.picture = this._oContainer.addChild(createCentred(this.frames[0] ?? image));
    this.picture.scale.set(image.width / size || 1);
    this.motion = new TickMotion(x, y);
    this.draw(1);
  }

  setVisible(visible: boolean): void {
    this._oContainer.visible = visible;
  }

  /** Sets the colour of the trail. */
  glow(colour: number): void {
    this.trail.colour = colour;
  }

  draw(between: number): void {
    const { _oContainer: container, picture, frames } = this;
    const { x, y } = container.position;
    this.motion.place(container, between);
    this.trail.draw(between);
    const force = this.vCurForce();
    const round = 2 * Math.PI * this.getRadius();
    this.rolled += (Math.hypot(container.x - x, container.y - y) / round) * frames.length;
    picture.texture = frames[Math.floor(this.rolled) % frames.length] ?? picture.texture;
    // In the frames the ball rolls upwards, so turn them in its direction.
    if (force.length() > 0) picture.rotation = Math.atan2(force.getY(), force.getX()) + Math.PI / 2;
  }

  override updateTrajectory(): void {
    this.trail.update(this.vPos());
  }

  override updateSpritePosition(): void {
    super.updateSpritePosition();
    this.trail.noteTick();
    this.motion.moveTo(this.getX(), this.getY());
  }

  /** The ball rolls into the net and fades. Its trail fades by itself. */
  override unload(): void {
    const { _oContainer: container, layer } = this;
    const { tweens } = layer;
    this.trail.draw(1);
    const force = this.vCurForce();
    const far = INTO_NET / Math.max(Math.abs(force.getY()), 0.1);
    const to = { x: this.getX() + force.getX() * far * 0.6, y: this.getY() + force.getY() * far };
    tweens.to(container, to, 0.3, { ease: cubic.out });
    tweens.to(container, { alpha: 0 }, 0.25, {
      delay: 0.45,
      ease: quad.in,
      done: () => layer.remove(),
    });
  }
}
