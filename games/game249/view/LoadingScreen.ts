import { Container, Sprite, Texture } from 'pixi.js';
import { loadTexture } from '../../../platform/sheet.ts';

const BAR = { x: 220, y: 360, w: 360, h: 18 };

function block(x: number, y: number, w: number, h: number, colour: number): Sprite {
  const sprite = new Sprite(Texture.WHITE);
  sprite.position.set(x, y);
  sprite.setSize(w, h);
  sprite.tint = colour;
  return sprite;
}

/** A bar on black; its own pictures join it as soon as they are there. */
export class LoadingScreen extends Container {
  private readonly pictures = new Container();
  private readonly bar = block(BAR.x + 3, BAR.y + 3, 0, BAR.h - 6, 0xffb422);

  constructor() {
    super();
    // Windows of other shapes than the stage show more than it.
    this.addChild(block(-4000, -4000, 8800, 8500, 0x000000), this.pictures);
    this.addChild(block(BAR.x - 3, BAR.y - 3, BAR.w + 6, BAR.h + 6, 0x1a1d42));
    this.addChild(block(BAR.x, BAR.y, BAR.w, BAR.h, 0x343a78), this.bar);
  }

  /** The background, then the sign above the bar. */
  async load(): Promise<void> {
    const [ground, sign] = await Promise.all([loadTexture('img/bg.png'), loadTexture('img/mbSplash.png')]);
    if (this.destroyed) return;
    for (const [texture, x, y] of [
      [ground, 0, 0],
      [sign, 186, 120],
    ] as const) {
      const sprite = new Sprite(texture);
      sprite.position.set(x, y);
      this.pictures.addChild(sprite);
    }
  }

  progress(part: number): void {
    this.bar.width = Math.max(0, (BAR.w - 6) * part);
  }
}
