import type { AssetData, Picture } from './frames.ts';

/** Fills the canvas with the middle of a square picture, cut to the canvas's shape. */
export function renderBackground(ctx: CanvasRenderingContext2D, img: Picture): void {
  const { width, height } = ctx.canvas;
  const shareAcross = Math.min(1, width / height);
  const shareDown = Math.min(1, height / width);
  ctx.drawImage(
    img,
    ((1 - shareAcross) / 2) * img.width,
    ((1 - shareDown) / 2) * img.height,
    shareAcross * img.width,
    shareDown * img.height,
    0,
    0,
    width,
    height,
  );
}

/** The picture behind a menu. */
export class Background {
  constructor(
    private readonly ctx: CanvasRenderingContext2D,
    readonly oImgData: AssetData,
    readonly typeId: string,
  ) {}

  render(): void {
    renderBackground(this.ctx, this.oImgData.img);
  }
}
