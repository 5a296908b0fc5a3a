import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { AnimSprite } from '../../../kits/canvas-studio/sprites.ts';
import type { TruckElement } from './truck.ts';

/** Dirt from the wheels of the player's truck. A faster truck throws up more. */
export class DustSpray extends AnimSprite {
  constructor(
    oImgData: AssetData,
    private readonly truck: TruckElement,
  ) {
    super(oImgData, 20, 45, 'spraying');
  }

  update(delta?: number): void {
    this.updateAnimation(delta);
    const { x, y, racer } = this.truck;
    const { spriteWidth, spriteHeight } = this.oImgData.oData;
    const scale = Math.min(1, (racer?.speed ?? 0) / 100);
    this.scaleX = this.scaleY = scale;
    this.x = x - (scale * spriteWidth) / 2 - 90;
    this.y = y - scale * (spriteHeight / 2 - 5);
  }

  override render(ctx?: CanvasRenderingContext2D): void {
    if (this.truck.jumpHeight >= -5) super.render(ctx);
  }
}
