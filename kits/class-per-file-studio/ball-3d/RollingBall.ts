import { Container, type Sprite, type Texture } from 'pixi.js';
import { cutGrid } from '../../../platform/sheet.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { getSprite } from '../globals.ts';
import { createCentred } from '../motion/sprites.ts';
import { TickMotion } from '../motion/TickMotion.ts';
import type { Ball3D } from './BallWorld.ts';
import { settings3D } from './create-camera.ts';
import type { DepthObject } from './sort-depth.ts';

const FRAMES = 7;
const SMALLEST_SHADOW = 0.08;

interface RollingBallOptions {
  startScale: number;
  /** How much sideways speed tilts the ball. Below zero, the ball leans against its direction of movement. */
  lean: number;
}

/** The picture of the ball, with its shadow. Ticks set its place, and it is drawn smoothly between them. */
export class RollingBall implements DepthObject {
  private readonly container = new Container();
  private readonly shadow: Sprite;
  protected readonly ball: Sprite;
  private readonly frames: Texture[];
  private readonly motion: { ball: TickMotion; shadow: TickMotion };
  protected readonly at = { ball: { x: 0, y: 0, scale: 1 }, shadow: { x: 0, y: 0, scale: 1 } };
  private frame = 0;
  /** Ticks since the picture of a slow ball last changed. */
  private slow = 0;
  private jumps = true;
  private alpha = 1;

  constructor(
    image: Texture,
    private readonly physics: Ball3D,
    parent: Container,
    private readonly tweens: Tweens,
    private readonly options: RollingBallOptions,
  ) {
    this.frames = cutGrid(image, Math.max(1, image.width / FRAMES), image.height, FRAMES);
    this.shadow = this.container.addChild(createCentred(getSprite('ball_shadow')));
    this.ball = this.container.addChild(createCentred(this.frames[0]!));
    this.motion = { ball: new TickMotion(0, 0), shadow: new TickMotion(0, 0) };
    this.scale(options.startScale);
    this.scaleShadow(options.startScale);
    parent.addChild(this.container);
  }

  setPosition(x: number, y: number): void {
    Object.assign(this.at.ball, { x, y });
  }

  scale(scale: number): void {
    this.at.ball.scale = scale;
  }

  setPositionShadow(x: number, y: number): void {
    Object.assign(this.at.shadow, { x, y });
  }

  scaleShadow(scale: number): void {
    this.at.shadow.scale = Math.max(SMALLEST_SHADOW, scale);
  }

  setAlphaByHeight(alpha: number): void {
    this.shadow.alpha = Math.max(0, Math.min(1, alpha));
  }

  /** Call it at the end of each tick, when the ball has its new place. It turns and tilts the picture. */
  rolls(): void {
    const { velocity, angularVelocity } = this.physics;
    this.turn(angularVelocity.x);
    const { ball, shadow } = this.at;
    const move = this.jumps ? 'jumpTo' : 'moveTo';
    this.motion.ball[move](ball.x, ball.y, ball.scale, Math.sin(this.options.lean * velocity.x));
    this.motion.shadow[move](shadow.x, shadow.y, shadow.scale);
    this.jumps = false;
  }

  /** Call it when the ball is put somewhere else: no movement to the new place is drawn. */
  jump(): void {
    this.jumps = true;
  }

  draw(between: number): void {
    this.motion.ball.place(this.ball, between);
    this.motion.shadow.place(this.shadow, between);
  }

  setVisible(visible: boolean): void {
    this.container.visible = visible;
  }

  /** Times are in milliseconds. A fade to the current target does nothing. */
  fadeAnimation(alpha: number, time: number, wait = 0): void {
    if (alpha === this.alpha) return;
    this.alpha = alpha;
    this.tweens.stop(this.container);
    this.tweens.to(this.container, { alpha }, time / 1000, { delay: wait / 1000 });
  }

  getStartScale(): number {
    return this.options.startScale;
  }

  getPhysics(): Ball3D {
    return this.physics;
  }

  getObject(): Container {
    return this.container;
  }

  getDepthPos(): number {
    return this.physics.position.y;
  }

  unload(): void {
    this.container.destroy({ children: true });
  }

  /** The faster the ball spins, the sooner its next frame is shown. */
  private turn(spin: number): void {
    const { ROLL_BALL_RATE, MIN_BALL_VEL_ROTATION } = settings3D();
    const speed = Math.abs(spin);
    if (speed <= MIN_BALL_VEL_ROTATION) return;
    if (speed <= 7) {
      const ticks = speed > 3 ? 2 : speed > 1 ? 3 : 4;
      if (++this.slow <= ticks / ROLL_BALL_RATE) return;
      this.slow = 0;
    }
    this.frame = (this.frame + (spin < 0 ? 1 : FRAMES - 1)) % FRAMES;
    this.ball.texture = this.frames[this.frame]!;
  }
}
