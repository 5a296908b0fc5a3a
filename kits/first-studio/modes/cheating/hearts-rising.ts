/*
 * Sends up small hearts one after another from the spot of a hidden element. While active, `send`
 * launches a heart and schedules its own next call. A heart that has finished its path returns to
 * the pool, from which later calls take it before making a new one.
 */
import { Container } from 'pixi.js';
import { quad, sine } from '../../../../platform/ease.ts';
import type { Random } from '../../../../platform/random.ts';
import type { Tweens } from '../../../../platform/tweens.ts';
import { BitmapBatch } from '../../gfx/bitmap-batch.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';

const SPREAD = 30;
/**
 * Shortest pause in seconds. The random factor stretches it to at most double, 0.8.
 */
const EVERY = 0.4;
/**
 * The whole path is 5 curves of height 38, so a heart climbs 190 in 2.3 seconds.
 */
const RISE = { time: 2.3, curves: 5, height: 38, bend: 22 };
/**
 * The fade-out begins at 1.84 and lasts 0.46 seconds, so it ends exactly with the rise at 2.3.
 */
const FADE = { time: 0.46, away: 1.84 };

interface Level {
  readonly tweens: Tweens;
  readonly main: { readonly random: Random };
}

/** Small hearts that rise in wavy lines. They start at the place of an element, which is hidden. */
export class HeartsRising extends Container {
  private readonly pool: BitmapBatch[] = [];
  private isActive = false;

  constructor(
    private readonly level: Level,
    private readonly place: MovieClipExt,
  ) {
    super();
    this.position.copyFrom(place.position);
    // Taking the element's own index keeps the hearts at its depth among its siblings.
    place.parent!.addChildAt(this, place.parent!.getChildIndex(place));
    place.visible = false;
  }

  start(): void {
    if (this.isActive) return;
    this.isActive = true;
    this.visible = true;
    this.send();
  }

  /** Hides the hearts and starts no new ones. Hearts that are rising continue invisibly. */
  stop(): void {
    this.isActive = false;
    this.visible = false;
  }

  private readonly send = (): void => {
    if (!this.isActive) return;
    const { level, pool } = this;
    const { random } = level.main;
    const heart = this.addChild(pool.pop() ?? this.makeHeart());
    const away = () => SPREAD * (2 * random() - 1);
    const [x, y] = [away(), away()];
    const side = random() > 0.5 ? 1 : -1;
    const rise = (part: number) => {
      const way = part * RISE.curves;
      // Halfway, `way` is 2.5, so the curve is 2 and `t` 0.5: the heart is 11 to one side and 95
      // up. At the end `way` is 5, and the cap keeps curve 4 with `t` 1, where the sideways offset
      // is 0 again.
      const curve = Math.min(RISE.curves - 1, Math.floor(way));
      const t = way - curve;
      const bend = curve % 2 ? -side : side;
      heart.position.set(x + 2 * t * (1 - t) * RISE.bend * bend, y - RISE.height * way);
    };
    const land = () => void pool.push(this.removeChild(heart));
    heart.alpha = 0.05;
    level.tweens.to(heart, { alpha: 1 }, FADE.time, { ease: quad.out });
    level.tweens.to(heart, { alpha: 0.00001 }, FADE.time, { ease: quad.in, delay: FADE.away });
    level.tweens.value(0, 1, RISE.time, rise, { ease: sine.in, done: land });
    level.tweens.after(EVERY * (1 + random()), this.send);
  };

  private makeHeart(): BitmapBatch {
    const picture = this.place.framesList[0]!.children[0] as BitmapBatch;
    const heart = new BitmapBatch(picture.batch, picture.imName);
    heart.anchor.set(0.5);
    return heart;
  }
}
