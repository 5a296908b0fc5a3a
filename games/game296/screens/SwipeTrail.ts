import { type Container, Graphics } from 'pixi.js';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';

const WIDTH = 11;
/** Seconds until the trail has faded out after the finger is released. */
const FADE = 0.35;
/**
 * Largest number of points in a trail, more than any swipe has. Every frame draws all points, and a finger can scribble
 * for ever.
 */
const MOST = 90;

/** A trail of light behind the finger. It shows the player at once that the swipe works. */
export class SwipeTrail {
  private readonly streak = new Graphics();
  private points: Spot[] = [];

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    // Drawn in one batch with the sprites. Otherwise the first swipe would wait for another shader to be compiled.
    this.streak.context.batchMode = 'batch';
    parent.addChild(this.streak);
  }

  begin(at: Spot): void {
    this.tweens.stop(this.streak);
    this.points = [{ ...at }];
    this.streak.clear();
    this.streak.alpha = 1;
  }

  lead(to: Spot): void {
    if (this.points.length === 0) return;
    this.points = [...this.points.slice(1 - MOST), { ...to }];
    this.draw();
  }

  end(): void {
    this.points = [];
    this.tweens.to(this.streak, { alpha: 0 }, FADE);
  }

  /** The trail is thin at its start and wide at the finger. */
  private draw(): void {
    const { streak, points } = this;
    const last = points.length - 1;
    streak.clear();
    for (let i = 0; i < last; i++) {
      const share = (i + 1) / last;
      const { x, y } = points[i]!;
      streak
        .moveTo(x, y)
        .lineTo(points[i + 1]!.x, points[i + 1]!.y)
        .stroke({ width: 2 + WIDTH * share, color: 0xffffff, alpha: 0.15 + 0.6 * share, cap: 'round' });
    }
  }
}
