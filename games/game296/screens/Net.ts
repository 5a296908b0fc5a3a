import { Container, type Sprite, type Texture } from 'pixi.js';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { cutGrid } from '../../../platform/sheet.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** Seconds that the net swings after a hit. */
const SWING = 1.1;
/** The net moves within about this many pixels around a hit, and its strings are pulled together by this share. */
const WIDE = 85;
const PULL = 0.45;
const REACH = 3 * WIDE;
const COLUMNS = 42;
const ROWS = 18;

/** A small part of the net's picture, and its place while the net doesn't move. */
interface Piece {
  sprite: Sprite;
  x: number;
  y: number;
}

/** A column of the net's picture, from top to bottom: as one straight strip, and as pieces that can be moved. */
interface Column {
  x: number;
  straight: Sprite;
  bent: Container;
  pieces: Piece[];
}

/**
 * The net of the goal, which moves where the ball hits it. While it swings, it is drawn as columns, and near the hit as
 * many small pieces, because not every device can bend a whole picture.
 */
export class Net extends Container {
  private readonly whole: Sprite;
  private readonly swinging = new Container({ visible: false });
  private readonly columns: Column[];
  private readonly size: { w: number; h: number };

  constructor(
    texture: Texture,
    private readonly tweens: Tweens,
  ) {
    super();
    this.whole = createBitmap(texture);
    this.addChild(this.whole, this.swinging);
    const [w, h] = [texture.width / COLUMNS, texture.height / ROWS];
    this.size = { w, h };
    const parts = cutGrid(texture, w, h, COLUMNS * ROWS);
    this.columns = cutGrid(texture, w, texture.height, COLUMNS).map((strip, column) => {
      const x = column * w;
      const straight = this.swinging.addChild(createBitmap(strip));
      straight.x = x;
      const bent = this.swinging.addChild(new Container());
      const pieces = Array.from({ length: ROWS }, (_, row) => {
        const sprite = bent.addChild(createBitmap(parts[row * COLUMNS + column]!));
        const y = row * h;
        sprite.position.set(x, y);
        return { sprite, x, y };
      });
      return { x, straight, bent, pieces };
    });
  }

  /** `strength` from 0 to 1. */
  bulge(hit: Spot, strength: number): void {
    // Ignore contacts while the net swings, because the ball then only rolls along it.
    if (this.swinging.visible) return;
    // Columns far from the hit don't move.
    const near = this.columns.filter(({ x }) => Math.abs(x - hit.x) < REACH);
    const pieces = near
      .flatMap((column) => column.pieces)
      .filter(({ x, y }) => Math.hypot(x - hit.x, y - hit.y) < REACH);
    for (const column of this.columns) {
      column.bent.visible = near.includes(column);
      column.straight.visible = !column.bent.visible;
    }
    this.show(true);
    this.tweens.value(
      0,
      1,
      SWING,
      (part) => {
        // The net is pushed in at once. Then it swings back and forth, less and less.
        const push = Math.min(1, part * 14) * Math.exp(-3.6 * part) * Math.cos(part * 13) * (1 - part);
        for (const piece of pieces) this.lay(piece, hit, strength * push);
      },
      { done: () => this.show(false) },
    );
  }

  private show(isSwinging: boolean): void {
    this.whole.visible = !isSwinging;
    this.swinging.visible = isSwinging;
  }

  /** Draws a piece of the net closer to the hit. Each piece ends where the next one begins, so there are no gaps. */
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
