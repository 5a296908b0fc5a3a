import { Container, Rectangle, Sprite, Texture } from 'pixi.js';
import { loadTexture } from '../../../platform/sheet.ts';
import { AROUND } from './fine-pictures.ts';
import { FILLING, LOGO, SIGN, SLOT } from './loading-sign.ts';

const MIDDLE = 400;
const LOGO_TOP = 110;
const BAR_TOP = 330;

/** The game's name above a progress bar. The screen is black until its pictures have loaded. */
export class LoadingScreen extends Container {
  private readonly ground = this.addChild(new Sprite(Texture.WHITE));
  private readonly filling = new Sprite(Texture.EMPTY);
  private sign: Texture | null = null;
  private part = 0;

  constructor() {
    super();
    // Windows of other shapes show more than the stage.
    this.ground.position.set(-AROUND.beyondX, -AROUND.beyondY);
    this.ground.setSize(800 + 2 * AROUND.beyondX, 500 + 2 * AROUND.beyondY);
    this.ground.tint = 0x000000;
  }

  async load(): Promise<void> {
    const [ground, sign] = await Promise.all([loadTexture('img/bg.png'), loadTexture('img/mbSplash.png')]);
    if (this.destroyed || ground === Texture.EMPTY || sign === Texture.EMPTY) return;
    const { width, height } = this.ground;
    this.ground.texture = ground;
    this.ground.setSize(width, height);
    this.ground.tint = 0xffffff;
    this.sign = sign;
    this.put(new Sprite(this.cut(LOGO)), LOGO_TOP);
    this.put(new Sprite(this.cut(SLOT)), BAR_TOP);
    this.put(this.filling, BAR_TOP + (SLOT.h - FILLING.h) / 2);
    this.progress(this.part);
  }

  progress(part: number): void {
    this.part = part;
    if (!this.sign) return;
    this.filling.texture = this.cut({ ...FILLING, w: Math.max(FILLING.h, FILLING.w * part) });
    this.filling.x = MIDDLE - FILLING.w / 2;
  }

  private put(sprite: Sprite, y: number): void {
    const scale = SIGN.w / this.sign!.width;
    sprite.scale.set(scale);
    sprite.position.set(MIDDLE - (sprite.texture.width * scale) / 2, y);
    this.addChild(sprite);
  }

  private cut({ x, y, w, h }: typeof SLOT): Texture {
    const k = this.sign!.width / SIGN.w;
    return new Texture({ source: this.sign!.source, frame: new Rectangle(x * k, y * k, w * k, h * k) });
  }
}
