import { Container, type Sprite, type Texture } from 'pixi.js';
import { ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred, drawTexture } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { quad } from '../../../platform/ease.ts';

const LIFE = 0.5;

/** The texture of a flame, drawn once for all games of a visit. */
let drawn: Texture | undefined;

interface Flame {
  readonly sprite: Sprite;
  age: number;
}

/** The trail of a burning ball. All flames exist from the start, invisible, and are used again and again. */
export class FireTrail extends Container {
  private readonly flames: Flame[];
  private next = 0;

  /** `rate`: the ball leaves at most this many flames behind per second. */
  constructor(radius: number, colours: readonly string[], rate: number) {
    super();
    const texture = (drawn ??= drawFlame(radius));
    this.flames = Array.from({ length: Math.ceil(rate * LIFE) }, () => {
      const sprite = this.addChild(createCentred(texture));
      sprite.pivot.set(radius / 2);
      sprite.tint = colours[Math.floor(Math.random() * colours.length)]!;
      sprite.alpha = 0;
      return { sprite, age: LIFE };
    });
    ticker().animate(this);
  }

  leave(x: number, y: number): void {
    const flame = this.flames[this.next]!;
    this.next = (this.next + 1) % this.flames.length;
    flame.sprite.position.set(x, y);
    flame.age = 0;
  }

  advance(seconds: number): void {
    for (const flame of this.flames) {
      if (flame.age >= LIFE) continue;
      flame.age += seconds;
      const left = 1 - quad.in(Math.min(1, flame.age / LIFE));
      flame.sprite.alpha = 0.2 * left;
      flame.sprite.scale.set(0.2 + 0.8 * left);
    }
  }
}

const drawFlame = (radius: number) =>
  drawTexture(2 * radius, 2 * radius, (canvas) => {
    // The edge is soft, because overlapping flames would show a hard one.
    const glow = canvas.createRadialGradient(radius, radius, radius / 2, radius, radius, radius);
    glow.addColorStop(0, '#fff');
    glow.addColorStop(1, 'rgba(255, 255, 255, 0)');
    canvas.fillStyle = glow;
    canvas.fillRect(0, 0, 2 * radius, 2 * radius);
  });
