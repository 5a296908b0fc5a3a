import { Container } from 'pixi.js';
import { peekSprite } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { PassingFrames } from '../../../kits/class-per-file-studio/motion/PassingFrames.ts';
import { type AnimatedSprite, createSprite, range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import { MESSAGE_FRAMES } from '../assets.ts';
import { settings } from '../globals.ts';

const SIZE = { w: 1120, h: 300 };
const SLIDE = 1;
const MAKE_WAY = 0.15;
/** Frames per tick, and the frame at which the word starts to grow and fade. */
const SPEED = 0.8;
const LAST = 10;

/**
 * A large word that slides over the pitch, plays its frames once and disappears. Its frames are in the graphics card's
 * memory only while it is visible.
 */
export class Message extends Container {
  private sprite: AnimatedSprite | undefined;
  private onCard: PassingFrames | undefined;
  /** The y at which the word stops. */
  private target: number | undefined;

  constructor(
    private readonly layer: Layer,
    private readonly prefix: string,
  ) {
    super();
    this.rest();
    layer.addChild(this);
  }

  slide(from: number, to: number, radians: number): void {
    const { tweens } = this.layer;
    this.sprite?.destroy();
    const frames = range(0, MESSAGE_FRAMES - 1).map((frame) => peekSprite(`${this.prefix}${frame}`));
    this.onCard?.leave();
    this.onCard = new PassingFrames(frames.slice(0, LAST));
    this.onCard.comeIn();
    const sprite = createSprite(
      {
        frames,
        regX: SIZE.w / 2,
        regY: SIZE.h / 2,
        framerate: settings.FPS,
        animations: { idle: { frames: range(0, MESSAGE_FRAMES - 1), speed: SPEED } },
      },
      0,
    );
    sprite.ended = () => this.leave();
    this.sprite = this.addChild(sprite);
    this.visible = true;
    this.alpha = 1;
    this.target = to;
    this.y = from;
    this.rotation = radians;
    tweens.stop(this);
    tweens.to(this, { y: to }, SLIDE, { ease: cubic.out, done: () => this.play(sprite) });
  }

  /** Fades out if another message comes to the same place, because two words there would be hard to read. */
  makeWay(target: number): void {
    if (!this.visible || this.target !== target) return;
    const { tweens } = this.layer;
    tweens.stop(this);
    tweens.to(this, { alpha: 0 }, MAKE_WAY, { done: () => this.leave() });
  }

  /** Also frees the frames if the player leaves the match while the word is visible. */
  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    this.onCard?.leave();
    super.destroy(options);
  }

  private play(sprite: AnimatedSprite): void {
    const { tweens } = this.layer;
    const second = SPEED * settings.FPS;
    const options = { delay: LAST / second, ease: quad.in };
    const left = (MESSAGE_FRAMES - LAST) / second;
    sprite.gotoAndPlay('idle');
    tweens.to(sprite, { alpha: 0 }, left, options);
    tweens.to(sprite.scale, { x: 1.2, y: 1.2 }, left, options);
  }

  private leave(): void {
    this.rest();
    this.sprite?.stop();
    this.onCard?.leave();
  }

  private rest(): void {
    this.position.set(settings.CANVAS_WIDTH / 2, settings.Y_OFFBOARD_MESSAGES_UP);
    // Hide the word while it waits, because tall phones show its waiting place.
    this.visible = false;
  }
}
