import type { AssetData } from '../frames.ts';
import { depth, drawGround, Repeating } from '../repeating.ts';
import { stage } from '../stage.ts';

/**
 * The road's picture consists of rows, one below the other. Each row has this height, and repeats after `period`
 * pixels.
 */
const ROW = { height: 40, period: 700 };
const BACKDROP = { width: 800, height: 203 };

/** A straight road seen from the side, and the landscape behind it. */
export class ScrollGround {
  segNum = 25;
  horizon = 180;
  roadHeight = 300;
  /** Rows that are at most this many pixels tall are drawn together. */
  lineRate = 1;
  /** The nearest row shows this many pixels less of the road than the farthest one, because it is closer. */
  scaleFactor = 450;
  scrollX = 0;
  scrollY = 0;
  /** Created when they are first drawn, because the pictures can arrive late. */
  private road: Repeating | null = null;
  private backdrop: Repeating | null = null;

  constructor(
    readonly oRoadImgData: AssetData,
    readonly oBgImgData: AssetData,
  ) {}

  /** Vertical position of each row of the road, from the horizon down. */
  get aRowData(): { y: number }[] {
    const { segNum, horizon, roadHeight } = this;
    return Array.from({ length: segNum }, (_, row) => ({ y: horizon + depth(row / segNum) * roadHeight }));
  }

  /**
   * Does nothing, because the race scrolls the road. It exists for scripts of the page that update all moving objects.
   */
  update(): void {}

  /** Draws the road and the landscape. `shake` moves both down by this many pixels. */
  render(ctx = stage.ctx, shake = 0): void {
    const { segNum, horizon, roadHeight, lineRate, scaleFactor, scrollX, scrollY } = this;
    const { width, height } = BACKDROP;
    this.road ??= new Repeating(this.oRoadImgData.img, 'across');
    this.backdrop ??= new Repeating(this.oBgImgData.img, 'across');
    this.backdrop.draw(ctx, [scrollX, 0, width, height], [0, horizon - height + shake, width, height]);
    drawGround(ctx, {
      texture: this.road,
      rows: segNum,
      lineRate,
      box: [0, horizon + shake, ROW.period, roadHeight],
      window: (row) => {
        const near = (row / segNum) * scaleFactor;
        return [near / 2 + scrollX, row * ROW.height + scrollY, ROW.period - near, ROW.height];
      },
    });
  }
}
