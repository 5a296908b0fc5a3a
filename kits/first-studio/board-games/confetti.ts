import { Container, Sprite, Texture } from 'pixi.js';
import { pick, type Random } from '../../../platform/random.ts';

const COLOURS = [0xffd23c, 0xff7a14, 0xf5161c, 0x4fc03a, 0x2e9df2, 0xff8db6, 0xffffff];
const COUNT = 90;

interface Scrap {
  sprite: Sprite;
  /** Units a second. */
  speed: number;
  sway: number;
  /** Turns a second. */
  spin: number;
}

/** Scraps of paper that fall over the screen once, after a win. */
export class Confetti extends Container {
  private scraps: Scrap[];
  private time = 0;

  constructor(
    random: Random,
    width: number,
    private readonly fall: number,
  ) {
    super();
    const between = (low: number, high: number) => low + (high - low) * random();
    this.scraps = Array.from({ length: COUNT }, () => {
      const sprite = this.addChild(new Sprite({ texture: Texture.WHITE, anchor: 0.5, tint: pick(random, COLOURS) }));
      sprite.setSize(between(12, 18), between(18, 28));
      sprite.position.set(between(0, width), -20 - between(0, fall));
      sprite.rotation = between(0, Math.PI);
      return { sprite, speed: between(230, 380), sway: between(-40, 40), spin: between(0.4, 1.1) };
    });
  }

  update(seconds: number): void {
    if (this.scraps.length === 0) return;
    this.time += seconds;
    for (const { sprite, speed, sway, spin } of this.scraps) {
      sprite.y += speed * seconds;
      sprite.x += sway * Math.cos(this.time * 2 + sway) * seconds;
      sprite.rotation += spin * 2 * seconds;
      // The scrap turns over while it falls. Seen from its edge, it looks like a line.
      sprite.skew.x = 0.6 * Math.sin(this.time * spin * 2 * Math.PI);
    }
    this.scraps = this.scraps.filter(({ sprite }) => {
      const isOver = sprite.y > this.fall + 20;
      if (isOver) sprite.destroy();
      return !isOver;
    });
  }
}
