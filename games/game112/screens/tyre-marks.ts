import type { Point } from '../rules/levels.ts';
import type { Track } from '../rules/track-view.ts';
import type { UserCar } from '../rules/user-car.ts';

/** Sideways speed above which tyres leave marks on the road. */
const SLIDE = 0.28;
/** Units from one point of a mark to the next, and number of points that are kept. */
const STEP = 4;
const MOST = 260;
/** Distance of the rear wheels from the middle of the car, along the car and to each side, in units. */
const REAR = -7;
const WHEEL = 5;
/** Units by which the car's picture is below its spot. */
const DROP = 5.7;

type Pair = readonly [Point, Point];

/** The marks that the player's tyres have left on the road: two lines for each slide, in units of the track. */
export class TyreMarks {
  private slides: Pair[][] = [];
  private last: Point | null = null;

  follow(car: UserCar, { turn }: Track): void {
    const { trackX, trackY, rotation, vx, vy, bounceY } = car;
    const [cos, sin] = [Math.cos(rotation), Math.sin(rotation)];
    const slides = Math.abs(vy * cos - vx * sin) > SLIDE && bounceY < 3;
    if (!slides) {
      this.last = null;
      return;
    }
    if (this.last && Math.hypot(trackX - this.last.x, trackY - this.last.y) < STEP) return;
    if (!this.last) this.slides.push([]);
    this.last = { x: trackX, y: trackY };
    const wheel = (side: number): Point => ({
      x: trackX - DROP * Math.sin(turn) + REAR * cos - side * WHEEL * sin,
      y: trackY + DROP * Math.cos(turn) + REAR * sin + side * WHEEL * cos,
    });
    this.slides[this.slides.length - 1]!.push([wheel(-1), wheel(1)]);
    this.forget();
  }

  /** Removes the oldest point when there are too many. */
  private forget(): void {
    const points = this.slides.reduce((sum, slide) => sum + slide.length, 0);
    if (points > MOST) this.slides[0]!.shift();
    if (this.slides[0]!.length === 0) this.slides.shift();
  }

  render(ctx: CanvasRenderingContext2D): void {
    ctx.beginPath();
    for (const slide of this.slides)
      for (const side of [0, 1] as const)
        for (const [i, pair] of slide.entries()) {
          const { x, y } = pair[side];
          if (i) ctx.lineTo(x, y);
          else ctx.moveTo(x, y);
        }
    ctx.lineWidth = 2.3;
    ctx.lineCap = 'round';
    ctx.lineJoin = 'round';
    ctx.strokeStyle = 'rgba(24, 26, 42, 0.34)';
    ctx.stroke();
  }
}
