import { Container, type Matrix, Sprite, Texture } from 'pixi.js';

/** A sprite of the canvas, and the matrix with which it was last drawn. */
interface Drawn {
  sprite: Sprite;
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/**
 * Draws lightweight objects, which are rendered again on every frame. Each `draw` uses the next sprite, so later
 * pictures lie above earlier ones. The renderer draws neighbouring pictures of one sheet in a single call. Objects that
 * don't move cost almost nothing.
 */
export class BatchCanvas extends Container {
  /** The size of the screen, in whole units. */
  area = { width: 1, height: 1 };
  private readonly drawn: Drawn[] = [];
  private count = 0;

  resize(width: number, height: number): void {
    this.area = { width: Math.max(1, Math.trunc(width)), height: Math.max(1, Math.trunc(height)) };
  }

  /** Begins a new frame, without the pictures of the last one. */
  begin(): void {
    this.count = 0;
  }

  draw(texture: Texture, matrix: Matrix, alpha: number): void {
    const { a, b, c, d, tx, ty } = matrix;
    const entry = (this.drawn[this.count] ??= this.addEntry());
    this.count++;
    const { sprite } = entry;
    if (sprite.texture !== texture) sprite.texture = texture;
    if (sprite.alpha !== alpha) sprite.alpha = alpha;
    if (!sprite.visible) sprite.visible = true;
    if (entry.a === a && entry.b === b && entry.c === c && entry.d === d && entry.tx === tx && entry.ty === ty) return;
    Object.assign(entry, { a, b, c, d, tx, ty });
    sprite.setFromMatrix(matrix);
  }

  end(): void {
    for (let i = this.count; i < this.drawn.length && this.drawn[i]!.sprite.visible; i++) {
      this.drawn[i]!.sprite.visible = false;
    }
  }

  private addEntry(): Drawn {
    const sprite = this.addChild(new Sprite(Texture.EMPTY));
    return { sprite, a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };
  }
}
