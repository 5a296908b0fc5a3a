import { type Container, Graphics } from 'pixi.js';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';

const WIDTH = 11;
/** Seconds that the trail stays after the finger has gone. */
const FADE = 0.35;
/** More than any swipe has. A finger that rests or scribbles goes on for ever, and each point is drawn with every frame. */
const MOST = 90;

/** A streak of light behind the finger: whoever swipes sees at once that it is heard. */
export class SwipeTrail {
  private readonly streak = new Graphics();
  private points: Spot[] = [];

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    // Drawn together with the sprites: a way of its own would have to be made ready at the first swipe.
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

  /** Thin where it began, wide at the finger. */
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
