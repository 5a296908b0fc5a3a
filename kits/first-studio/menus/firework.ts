/*
 * Creates a ring of sparks and moves them in fixed steps, whatever the frame rate. `update`
 * collects time and calls `step`, which runs each spark and destroys those whose life is over. The
 * firework is finished when `stars` is empty.
 */
import { Container } from 'pixi.js';
import type { Random } from '../../../platform/random.ts';
import type { Batching } from '../gfx/batching.ts';
import { BitmapBatch } from '../gfx/bitmap-batch.ts';

const SPARKS = 30;
const PICTURES = 6;
const SPEED = 20;
const SPIN = 20;
const GRAVITY = 10 / 21;
const LIFE = 21;
const SLOWER = 1.4;
/** Sparks move in steps of this many milliseconds. */
const STEP = 1000 / 60;

class Star extends Container {
  xVelocity = 0;
  yVelocity = 0;
  rotVelocity = 0;
  lifeCounter = LIFE;

  constructor(batch: Batching, random: Random) {
    super();
    const picture = this.addChild(new BitmapBatch(batch, `firework${1 + Math.floor(random() * PICTURES)}`));
    picture.anchor.set(0.5);
  }

  run(): void {
    this.lifeCounter--;
    // Gravity acts while the spark rises or hardly falls. At 0.2 the speed becomes about 0.68, and
    // the division below leaves 0.48, so slow sparks sink gently.
    if (this.yVelocity <= 0.2) this.yVelocity += GRAVITY;
    this.xVelocity /= SLOWER;
    this.yVelocity /= SLOWER;
    this.x += this.xVelocity;
    this.y += this.yVelocity;
    this.angle += this.rotVelocity;
  }
}

/** A ring of sparks that fly out from a point, spin and disappear. */
export class Firework {
  readonly stars: Star[] = [];
  private time = 0;

  constructor(layer: Container, x: number, y: number, batch: Batching, random: Random) {
    for (let i = 0; i < SPARKS; i++) {
      const angle = (i * 2 * Math.PI) / SPARKS;
      // Gives 15 to 60. x and y draw separate values, so the ring is uneven.
      const speed = () => 3 * (SPEED / 4 + (random() * SPEED * 3) / 4);
      const star = layer.addChild(new Star(batch, random));
      star.xVelocity = Math.sin(angle) * speed();
      star.yVelocity = Math.cos(angle) * speed();
      star.rotVelocity = 3 * (SPIN / 2 - random() * SPIN);
      // Lives last from 10.5 to 21 runs. One is used up below, which also moves the spark off the
      // centre before it is first drawn.
      star.lifeCounter = (LIFE + random() * LIFE) / 2;
      star.position.set(x, y);
      star.run();
      star.scale.set(0.7 + random() * 0.3);
      this.stars.push(star);
    }
  }

  /** Whether no spark is left. */
  get destroied(): boolean {
    return this.stars.length === 0;
  }

  update(milliseconds: number): void {
    // Time left over counts for the next frame: 40 ms gives two steps and keeps about 6.7 ms.
    for (this.time += milliseconds; this.time >= STEP; this.time -= STEP) this.step();
  }

  /** Moves every spark once. */
  step(): void {
    // The loop goes over a copy, because removing from the list itself would skip the next spark.
    for (const star of [...this.stars]) {
      star.run();
      if (star.lifeCounter > 0) continue;
      this.stars.splice(this.stars.indexOf(star), 1);
      star.destroy({ children: true });
    }
  }

  destroy(): void {
    for (const star of this.stars.splice(0)) star.destroy({ children: true });
  }
}
