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
/** A dive leaves the ground after these seconds. */
const TAKE_OFF = 0.16;
/** And from the ball down to the grass it takes these. */
const FALL = 0.36;
/** Frames in which a keeper in the middle only crouches, whatever comes. */
const CROUCHES = 6;

const MOVEMENTS = Object.values(KEEPER);

export function frameOf(movement: number, frame: number): Texture {
  const { name, drawn } = MOVEMENTS[movement]!;
  return getSprite(`${name}${Math.min(frame, drawn - 1)}`);
}

/** The goalkeeper as seen: a flip-book that dives to where the ball will be. */
export class CGoalKeeper implements DepthObject {
  protected readonly container = new Container();
  private readonly figure = new Container();
  protected readonly picture: Sprite;
  private readonly shadow: Sprite;
  /** How a ball in the middle will be held. */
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

  /** Whether the pictures of all dives have come. */
  get canDive(): boolean {
    return MOVEMENTS.every(({ name, drawn }) => range(0, drawn - 1).every((i) => hasSprite(`${name}${i}`)));
  }

  /** Shows the frame that the flip-book is at. */
  show(): void {
    const { book, hold } = this;
    const { movement, frame } = hold && book.frame >= CROUCHES ? hold : book;
    const seen = frameOf(movement, frame);
    // A dive whose pictures are still on their way leaves the keeper as he stands.
    if (seen.source === Texture.EMPTY.source) return;
    const { x, y } = settings.OFFSET_CONTAINER_GOALKEEPER[movement]!;
    this.picture.texture = seen;
    this.picture.position.set(x, y);
    const [, hands, left, right] = reachAt(movement, frame);
    this.shadow.position.set((left + right) / 2 - this.container.x + this.figure.x, GROUND_Y - this.container.y);
    this.shadow.scale.x = (right - left + 70) / this.shadow.texture.width;
    // Paler the higher the gloves are.
    this.shadow.alpha = Math.min(1, 0.3 + hands / 400);
  }

  /** Leads the dive so that the gloves are where the ball comes, `seconds` after the kick. */
  reachFor(ball: Spot, seconds: number): void {
    const { tweens, figure, book } = this;
    const { movement } = book;
    const stands = movement === settings.CENTER_DOWN || movement === settings.CENTER_UP;
    this.hold = stands ? holdAt(settings, ball.y) : undefined;
    const to = leadTo(settings, this.hold ?? { movement, frame: Math.round(seconds / FRAME) }, ball);
    tweens.to(figure, to, seconds - TAKE_OFF, {
      delay: TAKE_OFF,
      ease: quad.inOut,
      // It ends on the ground all the same.
      done: () => tweens.to(figure, { y: 0 }, FALL, { ease: quad.in }),
    });
  }

  /** Waits in the middle again. */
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
