import type { AssetLoader } from './assets.ts';

export interface LoadingLook {
  /** Middle of the turning sign, from the middle of the canvas. */
  spinner: readonly [x: number, y: number];
  /** Baseline of the percentage, from the middle of the canvas. */
  textY: number;
}

const BAR_WIDTH = 300;

/** Shows how much of the game is there, on pictures that were loaded first. */
export class LoadingScreen {
  private spinnerRot = 0;

  constructor(
    private readonly pictures: AssetLoader,
    private readonly assets: AssetLoader,
    private readonly look: LoadingLook,
  ) {}

  render(ctx: CanvasRenderingContext2D, delta: number): void {
    const { width, height } = ctx.canvas;
    const loaded = this.assets.assetsLoaded / this.assets.totalAssets;
    ctx.fillStyle = '#000000';
    ctx.fillRect(0, 0, width, height);
    ctx.fillStyle = '#ffffff';
    ctx.fillRect(width / 2 - BAR_WIDTH / 2, height / 2 + 20, BAR_WIDTH * loaded, 30);
    const frame = this.pictures.getImg('loader');
    ctx.drawImage(frame, (width - frame.width) / 2, (height - frame.height) / 2);

    const sign = this.pictures.getImg('loadSpinner');
    this.spinnerRot += 3 * delta;
    ctx.save();
    ctx.translate(width / 2 + this.look.spinner[0], height / 2 + this.look.spinner[1]);
    ctx.rotate(this.spinnerRot);
    ctx.drawImage(sign, -sign.width / 2, -sign.height / 2);
    ctx.restore();

    ctx.font = 'bold 40px arial';
    ctx.textAlign = 'left';
    ctx.fillText(`${Math.round(loaded * 100)}%`, width / 2, height / 2 + this.look.textY);
  }
}
