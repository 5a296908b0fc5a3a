import { Container, type Sprite } from 'pixi.js';
import { cubic, quad } from '../../../platform/ease.ts';
import { cutSheet } from '../../../platform/sheet.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Spot } from '../numbers.ts';
import { createCentred, drawTexture } from './sprites.ts';

const LONGEST = 0.9;
const LIGHT_TIME = 0.45;
const MANY = 18;
const FEW = 8;

/** Where a spark flies, from the centre of the burst, and how long it takes. */
interface Spark {
  readonly sprite: Sprite;
  x: number;
  y: number;
  seconds: number;
  size: number;
}

function drawPictures() {
  const whole = drawTexture(176, 88, (canvas) => {
    const paint = (fill: string, edge: string) => {
      canvas.fillStyle = fill;
      canvas.strokeStyle = edge;
      canvas.lineWidth = 2;
      canvas.fill();
      canvas.stroke();
    };
    canvas.strokeStyle = '#ffe27a';
    canvas.lineWidth = 9;
    canvas.ellipse(88, 16, 82, 10, 0, 0, 2 * Math.PI);
    canvas.stroke();

    canvas.beginPath();
    for (let i = 0; i < 8; i++) {
      const radius = i % 2 ? 8 : 24;
      canvas.lineTo(28 + radius * Math.sin((i * Math.PI) / 4), 60 - radius * Math.cos((i * Math.PI) / 4));
    }
    canvas.closePath();
    paint('#ffc21f', '#8e3d0e');

    canvas.beginPath();
    canvas.arc(72, 60, 8, 0, 2 * Math.PI);
    paint('#fff', '#3a4fa8');
  });
  return cutSheet(whole, { light: [0, 0, 176, 32], gold: [0, 32, 56, 56], white: [60, 48, 24, 24] });
}

/** Drawn once, and used until the page closes. */
let drawn: ReturnType<typeof drawPictures> | undefined;

/**
 * Light spreads from the place of a hit, and sparks fly up. A perfect hit has many golden sparks. All sparks exist from
 * the start, but are invisible, because creating them at the hit would delay a frame.
 */
export class Sparks {
  private readonly burst = new Container();
  private readonly light: Sprite;
  private readonly sparks: Spark[];
  private flying: Tween | undefined;

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
    { hasLight = true } = {},
  ) {
    drawn ??= drawPictures();
    const { light, white } = drawn;
    this.light = createCentred(light!);
    this.sparks = Array.from({ length: MANY }, () => {
      return { sprite: createCentred(white!), x: 0, y: 0, seconds: LONGEST, size: 1 };
    });
    if (hasLight) this.burst.addChild(this.light);
    this.burst.addChild(...this.sparks.map(({ sprite }) => sprite));
    parent.addChild(this.burst);
    this.place(LONGEST);
  }

  fly(from: Spot, isPerfect: boolean): void {
    this.burst.position.copyFrom(from);
    const count = isPerfect ? MANY : FEW;
    this.sparks.forEach((spark, i) => {
      // The sparks form a fan, from the left over the top to the right.
      const turn = Math.PI * (1.08 + (0.84 * (i + Math.random())) / count);
      const way = 90 + 170 * Math.random();
      spark.x = 1.25 * way * Math.cos(turn);
      spark.y = way * Math.sin(turn);
      spark.seconds = i < count ? LONGEST * (0.6 + 0.4 * Math.random()) : 0;
      spark.size = 0.6 + 0.6 * Math.random();
      spark.sprite.texture = drawn![isPerfect ? 'gold' : 'white']!;
    });
    this.flying?.stop();
    this.flying = this.tweens.value(0, LONGEST, LONGEST, (time) => this.place(time));
  }

  private place(time: number): void {
    const { light, sparks } = this;
    const lit = Math.min(1, time / LIGHT_TIME);
    light.scale.set(1 + 0.5 * cubic.out(lit), 1 + 1.4 * cubic.out(lit));
    light.alpha = 1 - quad.in(lit);
    for (const { sprite, x, y, seconds, size } of sparks) {
      const part = time < seconds ? time / seconds : 1;
      const gone = cubic.out(part);
      sprite.position.set(x * gone, y * gone);
      sprite.rotation = 2 * gone;
      sprite.scale.set(size + (0.2 - size) * quad.in(part));
      sprite.alpha = 1 - cubic.in(part);
    }
  }
}
