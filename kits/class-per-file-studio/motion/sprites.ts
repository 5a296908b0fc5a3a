import { ImageSource, Sprite, Texture } from 'pixi.js';
import { cutGrid } from '../../../platform/sheet.ts';
import { ticker } from '../globals.ts';

export function createBitmap(image: Texture, width?: number, height?: number): Sprite {
  const bitmap = new Sprite(image);
  if (width && height) bitmap.setSize(width, height);
  return bitmap;
}

/** A bitmap whose position is its centre. */
export function createCentred(image: Texture, x = 0, y = 0): Sprite {
  const bitmap = new Sprite({ texture: image, anchor: 0.5 });
  bitmap.position.set(x, y);
  return bitmap;
}

/** Draws a small picture with smooth edges. `sharpness` is the number of pixels per canvas unit. */
export function drawTexture(
  width: number,
  height: number,
  draw: (canvas: CanvasRenderingContext2D) => void,
  sharpness = 2,
): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = width * sharpness;
  canvas.height = height * sharpness;
  const context = canvas.getContext('2d')!;
  context.scale(sharpness, sharpness);
  draw(context);
  // A `CanvasSource` could set the canvas's size again because of a rounding error, and that would clear the canvas.
  return new Texture({ source: new ImageSource({ resource: canvas, resolution: sharpness }) });
}

interface Animation {
  frames: readonly number[];
  /** The animation that follows the last frame. Without it, the animation repeats. */
  next?: string;
  /** Multiplies the sheet's frame rate. Default: 1. */
  speed?: number;
}

interface SpriteSheet {
  frames: readonly Texture[];
  /** The point of each frame that lies at the sprite's position. */
  regX: number;
  regY: number;
  framerate: number;
  animations: Record<string, Animation>;
}

export const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** Cuts frames of the same size, row by row, from one or several pictures. */
export const cutFrames = (images: readonly Texture[], width: number, height: number): Texture[] =>
  images.flatMap((image) => cutGrid(image, width, height));

/** A sprite that plays the animations of its sheet while the ticker runs. */
export class AnimatedSprite extends Sprite {
  framerate: number;
  currentAnimation = '';
  /** Called after the last frame of an animation, when the next animation, or the same one again, has begun. */
  ended: ((animation: string) => void) | undefined;
  private playing = false;
  /** Frames since the animation began, with the fraction of the current frame. */
  private played = 0;

  constructor(private readonly sheet: SpriteSheet) {
    super();
    this.framerate = sheet.framerate;
    this.pivot.set(sheet.regX, sheet.regY);
    ticker().animate(this);
  }

  gotoAndPlay(animation: string): void {
    this.goto(animation, true);
  }

  /** Shows the first frame of an animation, or the frame with this number. */
  gotoAndStop(animation: string | number): void {
    this.goto(animation, false);
  }

  /** Stops at the current frame. */
  stop(): void {
    this.playing = false;
  }

  /** Continues from the current frame. */
  play(): void {
    this.playing = this.currentAnimation !== '';
  }

  advance(seconds: number): void {
    if (!this.playing) return;
    const { currentAnimation: name } = this;
    const { frames, next, speed = 1 } = this.sheet.animations[name]!;
    this.played += seconds * this.framerate * speed;
    const isOver = this.played >= frames.length;
    if (isOver && next !== undefined) this.gotoAndPlay(next);
    else {
      this.played %= frames.length;
      this.show(frames[Math.floor(this.played)]!);
    }
    if (isOver) this.ended?.(name);
  }

  private goto(animation: string | number, playing: boolean): void {
    const isFrame = typeof animation === 'number';
    this.currentAnimation = isFrame ? '' : animation;
    this.playing = playing && !isFrame;
    this.played = 0;
    this.show(isFrame ? animation : this.sheet.animations[animation]!.frames[0]!);
  }

  private show(frame: number): void {
    const texture = this.sheet.frames[frame];
    if (texture && this.texture !== texture) this.texture = texture;
  }
}

/** Creates a sprite that plays the start animation, or shows a single frame. */
export function createSprite(sheet: SpriteSheet, start: string | number, regX = sheet.regX, regY = sheet.regY) {
  const sprite = new AnimatedSprite({ ...sheet, regX, regY });
  if (typeof start === 'number') sprite.gotoAndStop(start);
  else sprite.gotoAndPlay(start);
  return sprite;
}
