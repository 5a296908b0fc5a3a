import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { seeded } from '../../../platform/random.ts';
import type { MonsterTrucks } from '../world.ts';

export type BackgroundId = 'title' | 'garage' | 'dealerBg' | 'mapBg';

/**
 * The picture behind a menu. Each page of the map shows its own part of one large picture, and some pages mirror it.
 */
export class Background {
  readonly oImgData: AssetData;
  renderState: 'none' | 'map' = 'none';
  oMapPosData = { leftX: 0, leftY: 0, scaleX: 1, scaleY: 1, rightX: 0, rightY: 0 };
  private measured = 0;

  constructor(
    private readonly game: MonsterTrucks,
    id: BackgroundId,
  ) {
    this.oImgData = game.studio.assetLib.getData(id);
  }

  setMapPos(): void {
    const { pinPage, studio } = this.game;
    const { width, height } = studio.canvas;
    const { img } = this.oImgData;
    this.measured = img.width;
    const random = seeded(pinPage);
    const isTurnedX = pinPage % 2 === 1;
    const isTurnedY = pinPage % 4 > 1;
    this.oMapPosData = {
      leftX: random() * (img.width - width),
      leftY: random() * (img.height - height),
      scaleX: isTurnedX ? -1 : 1,
      scaleY: isTurnedY ? -1 : 1,
      rightX: isTurnedX ? -width : 0,
      rightY: isTurnedY ? -height : 0,
    };
  }

  render(ctx: CanvasRenderingContext2D): void {
    const { img } = this.oImgData;
    if (this.renderState === 'none') {
      ctx.drawImage(img, 0, 0);
      return;
    }
    // The picture may be loaded after the screen has opened.
    if (img.width !== this.measured) this.setMapPos();
    const { width, height } = ctx.canvas;
    const { leftX, leftY, scaleX, scaleY, rightX, rightY } = this.oMapPosData;
    ctx.save();
    ctx.scale(scaleX, scaleY);
    ctx.drawImage(img, leftX, leftY, width, height, rightX, rightY, width, height);
    ctx.restore();
  }
}
