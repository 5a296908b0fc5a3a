import { Container, type Sprite, type Texture } from 'pixi.js';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { cutGrid } from '../../../platform/sheet.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** Seconds that the net swings after a hit. */
const SWING = 1.1;
/** How far around a hit the net gives way, in pixels, and how far its strings are drawn together. */
const WIDE = 85;
const PULL = 0.45;
const COLUMNS = 56;
const ROWS = 24;

/**
 * The net of the goal, which gives way where the ball hits it. While it swings it is laid out of many small pieces: not
 * every device can bend a picture.
 */
export class Net extends Container {
  private readonly whole: Sprite;
  private readonly pieces = new Container();
  private readonly size: { w: number; h: number };

  constructor(
    texture: Texture,
    private readonly tweens: Tweens,
  ) {
    super();
    this.whole = createBitmap(texture);
    const size = { w: texture.width / COLUMNS, h: texture.height / ROWS };
    this.size = size;
    this.pieces.addChild(...cutGrid(texture, size.w, size.h, COLUMNS * ROWS).map((piece) => createBitmap(piece)));
    this.pieces.visible = false;
    this.addChild(this.whole, this.pieces);
  }

  /** `strength` from 0 to 1. */
  bulge(hit: Spot, strength: number): void {
    // The ball still rubs along it then.
    if (this.pieces.visible) return;
    this.show(true);
    this.tweens.value(
      0,
      1,
      SWING,
      (part) => {
        // Pushed in at once, it swings back and forth ever less.
        const push = Math.min(1, part * 14) * Math.exp(-3.6 * part) * Math.cos(part * 13) * (1 - part);
        this.lay(hit, strength * push);
      },
      { done: () => this.show(false) },
    );
  }

  private show(swinging: boolean): void {
    this.whole.visible = !swinging;
    this.pieces.visible = swinging;
  }

  /** The strings around the hit are drawn towards it. Each piece reaches to where the next one begins. */
  private lay(hit: Spot, push: number): void {
    const { w, h } = this.size;
    const near = (x: number, y: number) => PULL * push * Math.exp(-(x * x + y * y) / (2 * WIDE * WIDE));
    this.pieces.children.forEach((piece, i) => {
      const x = (i % COLUMNS) * w - hit.x;
      const y = Math.floor(i / COLUMNS) * h - hit.y;
      const left = x * (1 - near(x, y + h / 2));
      const right = (x + w) * (1 - near(x + w, y + h / 2));
      const top = y * (1 - near(x + w / 2, y));
      const bottom = (y + h) * (1 - near(x + w / 2, y + h));
      piece.position.set(hit.x + left, hit.y + top);
      piece.scale.set((right - left) / w, (bottom - top) / h);
    });
  }
}
