import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Pictures } from '../engine/pictures.ts';
import { type BallRecord, isTarget, type TargetType } from '../rules/ball.ts';
import type { TableView } from './table-view.ts';

const WAIT = 1.5;
const EVERY = 5;
/** Frames per second of the light that runs round each ring. */
const RATE = 40;

/** Shows rings around the balls that the player may play. */
export class Markers {
  private timer: Tween | null = null;
  private shown: readonly number[] = [];

  constructor(
    private readonly pictures: Pictures,
    private readonly tweens: Tweens,
    private readonly table: TableView,
  ) {}

  /** Shows the rings after `WAIT` seconds, and again every `EVERY` seconds. */
  announce(balls: readonly BallRecord[], target: TargetType): void {
    this.hide();
    this.shown = balls.filter((ball) => ball.active && isTarget(ball, target)).map(({ id }) => id);
    this.timer = this.tweens.after(WAIT, () => {
      this.play();
      this.timer = this.tweens.every(EVERY, () => this.play());
    });
  }

  hide(): void {
    this.timer?.stop();
    this.shown = [];
    for (const { marker } of this.table.balls) marker.visible = false;
  }

  private play(): void {
    const frames = this.pictures.frames('marker');
    const { shown } = this;
    for (const id of shown) this.table.balls[id]!.marker.visible = true;
    this.tweens.value(0, frames.length - 1, frames.length / RATE, (frame) => {
      for (const id of shown) this.table.balls[id]!.marker.texture = frames[Math.round(frame)]!;
    });
  }
}
