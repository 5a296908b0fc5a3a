import type { Picture } from '../frames.ts';
import { drawGround, Repeating } from '../repeating.ts';

/** The road's picture: so many rows, one below the other, each so high and a period wide. */
const ROW = { height: 40, period: 700 };
const BACKDROP = { width: 800, height: 203 };

/** A straight road seen from the side, and what passes behind it. */
export class ScrollGround {
  readonly segNum = 25;
  readonly horizon = 180;
  readonly roadHeight = 300;
  /** How much less of the road the nearest row shows than the farthest: it is that much closer. */
  readonly scaleFactor = 450;
  scrollX = 0;
  scrollY = 0;
  private readonly road: Repeating;
  private readonly backdrop: Repeating;

  constructor(road: Picture, backdrop: Picture) {
    this.road = new Repeating(road, 'across');
    this.backdrop = new Repeating(backdrop, 'across');
  }

  /** `shake` moves it all down by so many pixels. */
  render(ctx: CanvasRenderingContext2D, shake = 0): void {
    const { segNum, horizon, roadHeight, scaleFactor, scrollX, scrollY } = this;
    const { width, height } = BACKDROP;
    this.backdrop.draw(ctx, [scrollX, 0, width, height], [0, horizon - height + shake, width, height]);
    drawGround(ctx, {
      texture: this.road,
      rows: segNum,
      box: [0, horizon + shake, ROW.period, roadHeight],
      window: (row) => {
        const near = (row / segNum) * scaleFactor;
        return [near / 2 + scrollX, row * ROW.height + scrollY, ROW.period - near, ROW.height];
      },
    });
  }
}
