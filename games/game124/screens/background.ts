import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import type { DragRacing } from '../world.ts';

export type BackgroundId = 'title' | 'raceSelectBg' | 'garage';

/** The picture behind a menu. */
export class Background {
  x = 0;
  y = 0;
  readonly renderState = 'none';
  readonly oImgData: AssetData;

  constructor({ studio }: DragRacing, id: BackgroundId) {
    this.oImgData = studio.assetLib.getData(id);
  }

  render(ctx: CanvasRenderingContext2D): void {
    ctx.drawImage(this.oImgData.img, this.x, this.y);
  }
}
