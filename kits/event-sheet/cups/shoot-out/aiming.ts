import type { Point } from '../../geometry/angles.ts';
import type { Layer } from '../../scene/layer.ts';
import type { Thing } from '../../scene/thing.ts';
import type { CupScreen } from '../parts/cup-screen.ts';
import { GOAL_LINE, SPOT } from './pitch.ts';

const SWEEP = { far: 300, period: 2 };
/** Speed in pixels a second at which the aim rises while the player holds. */
const RISE = 90;
const DOTS = 13;
const GAP = 12;

/** The aim of the player's shot. It sweeps along the goal line, and rises while the player holds. */
export class Aim {
  readonly target: Thing;
  private readonly arrow: Thing;
  private readonly dots: Thing[];
  private time = 0;
  sweeps = true;

  constructor(
    private readonly screen: CupScreen,
    private readonly layer: Layer,
    low: Layer,
  ) {
    this.arrow = low.picture('aimArrow', SPOT.x, SPOT.y - 12, 160, 32, { originX: 0 });
    this.dots = Array.from({ length: DOTS }, (_, i) =>
      layer.picture('gauge', 400, 0, 12, 12, { frame: Math.floor(i / 5), visible: false }),
    );
    this.target = layer.picture('target', SPOT.x, GOAL_LINE, 72, 72);
  }

  get at(): Point {
    return { x: this.target.x, y: this.target.y };
  }

  show(isShown: boolean): void {
    this.target.visible = this.arrow.visible = isShown;
  }

  /** Marks the place from which the aim rises. */
  markStart(): void {
    const mark = this.layer.picture('targetfirst', this.target.x, GOAL_LINE, 48, 26);
    this.layer.below(mark, this.target);
    this.marks.push(mark);
  }
  private readonly marks: Thing[] = [];

  /** Cancels a rise: removes its mark, and puts the aim back on the goal line. */
  dropMark(): void {
    this.marks.pop()?.remove();
    this.target.y = GOAL_LINE;
  }

  rise(seconds: number): void {
    if (!this.isHigh) this.target.y -= RISE * seconds;
  }

  /** Whether the aim has reached its greatest height. */
  get isHigh(): boolean {
    return this.target.y < 0;
  }

  fadeArrow(): void {
    this.screen.time.to(this.arrow, { opacity: 0 }, 0.5);
  }

  fade(): void {
    const all = [this.target, ...this.marks, ...this.dots];
    for (const thing of all) this.screen.time.to(thing, { opacity: 0 }, 0.5);
  }

  step(seconds: number): void {
    const { target, arrow, dots } = this;
    if (this.sweeps) {
      this.time += seconds;
      target.x = SPOT.x + SWEEP.far * Math.sin((this.time / SWEEP.period) * 2 * Math.PI);
    }
    arrow.angle = (Math.atan2(target.y - arrow.y, target.x - arrow.x) * 180) / Math.PI;
    dots.forEach((dot, i) => {
      dot.x = target.x;
      dot.y = GOAL_LINE - GAP * (i + 1);
      dot.visible = target.visible && dot.y > target.y + 22;
    });
  }
}
