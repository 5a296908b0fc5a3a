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
const COLUMNS = 42;
const ROWS = 18;

/** A small part of the picture, and where it lies while nothing moves. */
interface Piece {
  sprite: Sprite;
  x: number;
  y: number;
}

/**
 * The net of the goal, which gives way where the ball hits it. While it swings it is laid out of many small pieces: not
 * every device can bend a picture.
 */
export class Net extends Container {
  private readonly whole: Sprite;
  private readonly bent = new Container();
  private readonly pieces: Piece[];
  private readonly size: { w: number; h: number };

  constructor(
    texture: Texture,
    private readonly tweens: Tweens,
  ) {
    super();
    this.whole = createBitmap(texture);
    const [w, h] = [texture.width / COLUMNS, texture.height / ROWS];
    this.size = { w, h };
    this.pieces = cutGrid(texture, w, h, COLUMNS * ROWS).map((part, i) => {
      const sprite = this.bent.addChild(createBitmap(part));
      const [x, y] = [(i % COLUMNS) * w, Math.floor(i / COLUMNS) * h];
      sprite.position.set(x, y);
      return { sprite, x, y };
    });
    this.bent.visible = false;
    this.addChild(this.whole, this.bent);
  }

  /** `strength` from 0 to 1. */
  bulge(hit: Spot, strength: number): void {
    // The ball still rubs along it then.
    if (this.bent.visible) return;
    this.show(true);
    // All others stay as they lie.
    const pieces = this.pieces.filter(({ x, y }) => Math.hypot(x - hit.x, y - hit.y) < 3 * WIDE);
    this.tweens.value(
      0,
      1,
      SWING,
      (part) => {
        // Pushed in at once, it swings back and forth ever less.
        const push = Math.min(1, part * 14) * Math.exp(-3.6 * part) * Math.cos(part * 13) * (1 - part);
        for (const piece of pieces) this.lay(piece, hit, strength * push);
      },
      { done: () => this.show(false) },
    );
  }

  private show(swinging: boolean): void {
    this.whole.visible = !swinging;
    this.bent.visible = swinging;
  }

  /** The strings around the hit are drawn towards it. Each piece reaches to where the next one begins. */
  private lay({ sprite, x, y }: Piece, hit: Spot, push: number): void {
    const { w, h } = this.size;
    const held = (dx: number, dy: number) => 1 - PULL * push * Math.exp(-(dx * dx + dy * dy) / (2 * WIDE * WIDE));
    const [dx, dy] = [x - hit.x, y - hit.y];
    const left = dx * held(dx, dy + h / 2);
    const right = (dx + w) * held(dx + w, dy + h / 2);
    const top = dy * held(dx + w / 2, dy);
    const bottom = (dy + h) * held(dx + w / 2, dy + h);
    sprite.position.set(hit.x + left, hit.y + top);
    sprite.scale.set((right - left) / w, (bottom - top) / h);
  }
}
