import { Container, type Sprite, Texture } from 'pixi.js';
import type { DepthObject } from '../../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { getSprite, hasSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap, createCentred, range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { settings } from '../globals.ts';
import type { FlipBook } from '../rules/FlipBook.ts';
import { FRAME, KEEPER } from '../rules/frames.ts';
import { holdAt, leadTo, type Pose, reachAt } from '../rules/reach.ts';

const GROUND_Y = 384;
/** Seconds from the kick until a dive leaves the ground. */
const TAKE_OFF = 0.16;
/** Seconds that the keeper falls after meeting the ball. */
const FALL = 0.36;
/** Number of frames at the start of a save in the middle. In these, the keeper crouches, however high the ball is. */
const CROUCHES = 6;

const MOVEMENTS = Object.values(KEEPER);

export function frameOf(movement: number, frame: number): Texture {
  const { name, drawn } = MOVEMENTS[movement]!;
  return getSprite(`${name}${Math.min(frame, drawn - 1)}`);
}

/** The picture of the goalkeeper. Dives are moved so that the gloves meet the ball. */
export class CGoalKeeper implements DepthObject {
  protected readonly container = new Container();
  private readonly figure = new Container();
  protected readonly picture: Sprite;
  private readonly shadow: Sprite;
  /** The pose in which the keeper will hold a ball that comes to the middle. */
  private hold: Pose | undefined;

  constructor(
    x: number,
    y: number,
    parent: Container,
    protected readonly book: FlipBook,
    protected readonly tweens: Tweens,
  ) {
    this.container.position.set(x, y);
    this.shadow = this.container.addChild(createCentred(getSprite('keeper_shadow')));
    this.picture = createBitmap(frameOf(0, 0));
    this.figure.addChild(this.picture);
    this.container.addChild(this.figure);
    parent.addChild(this.container);
    this.show();
  }

  /** Whether the pictures of all dives have loaded. */
  get canDive(): boolean {
    return MOVEMENTS.every(({ name, drawn }) => range(0, drawn - 1).every((i) => hasSprite(`${name}${i}`)));
  }

  /** Shows the current frame of the movement. */
  show(): void {
    const { book, hold } = this;
    const { movement, frame } = hold && book.frame >= CROUCHES ? hold : book;
    const seen = frameOf(movement, frame);
    // The pictures of this dive haven't loaded, so the last picture stays.
    if (seen.source === Texture.EMPTY.source) return;
    const { x, y } = settings.OFFSET_CONTAINER_GOALKEEPER[movement]!;
    this.picture.texture = seen;
    this.picture.position.set(x, y);
    const [, hands, left, right] = reachAt(movement, frame);
    this.shadow.position.set((left + right) / 2 - this.container.x + this.figure.x, GROUND_Y - this.container.y);
    this.shadow.scale.x = (right - left + 70) / this.shadow.texture.width;
    // The higher the gloves are, the paler the shadow is.
    this.shadow.alpha = Math.min(1, 0.3 + hands / 400);
  }

  /** Moves the keeper so that the gloves meet the ball at this place, `seconds` after the kick. */
  reachFor(ball: Spot, seconds: number): void {
    const { tweens, figure, book } = this;
    const { movement } = book;
    const stands = movement === settings.CENTER_DOWN || movement === settings.CENTER_UP;
    this.hold = stands ? holdAt(settings, ball.y) : undefined;
    const to = leadTo(settings, this.hold ?? { movement, frame: Math.round(seconds / FRAME) }, ball);
    tweens.to(figure, to, seconds - TAKE_OFF, {
      delay: TAKE_OFF,
      ease: quad.inOut,
      // After meeting the ball, the keeper falls to the ground.
      done: () => tweens.to(figure, { y: 0 }, FALL, { ease: quad.in }),
    });
  }

  /** Puts the keeper back in the middle of the goal. */
  comeBack(): void {
    this.tweens.stop(this.figure);
    this.hold = undefined;
    this.figure.position.set(0, 0);
    this.container.alpha = 0;
    this.fadeAnimation(1);
    this.show();
  }

  fadeAnimation(alpha: number): void {
    this.tweens.stop(this.container);
    this.tweens.to(this.container, { alpha }, 0.5);
  }

  getObject(): Container {
    return this.container;
  }

  getDepthPos(): number {
    return settings.GOAL_KEEPER_DEPTH_Y;
  }
}
