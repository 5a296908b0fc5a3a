import { onWindowSize, windowSize } from '../../platform/window-size.ts';
import type { CanvasFit } from './canvas-size.ts';

/** Fits a canvas to the window, and converts window pixels to canvas pixels. */
export class FittedCanvas {
  /** Canvas pixels per window pixel, and the corner of the canvas in the window. */
  canvasScale = 1;
  canvasX = 0;
  canvasY = 0;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly fit: CanvasFit,
    /** Called with the difference between the new and the old canvas size. */
    private readonly resized: (widthChange: number, heightChange: number) => void,
  ) {
    // After a phone was turned, the browser may report the new size late.
    const resize = () => this.resizeCanvas();
    const later = (milliseconds: number) => () => void setTimeout(resize, milliseconds);
    resize();
    onWindowSize(later(1));
    window.addEventListener('load', later(0));
    for (const wait of [500, 2000]) window.addEventListener('orientationchange', later(wait));
  }

  toCanvas(x: number, y: number): { x: number; y: number } {
    return { x: (x - this.canvasX) * this.canvasScale, y: (y - this.canvasY) * this.canvasScale };
  }

  resizeCanvas(): void {
    const { canvas } = this;
    const view = windowSize();
    if (view.width < 1 || view.height < 1) return;
    const { width, height, canvasScale, canvasX, canvasY, ...shown } = this.fit(view.width, view.height);
    Object.assign(this, { canvasScale, canvasX, canvasY });
    // A fixed position is correct even if the page has margins.
    const corner = { position: 'fixed', left: `${canvasX}px`, top: `${canvasY}px` };
    Object.assign(canvas.style, { ...corner, width: `${shown.shownWidth}px`, height: `${shown.shownHeight}px` });
    window.scrollTo(0, 0);
    if (canvas.width === width && canvas.height === height) return;
    const last = Object.assign(document.createElement('canvas'), { width: canvas.width, height: canvas.height });
    last.getContext('2d')!.drawImage(canvas, 0, 0);
    canvas.width = width;
    canvas.height = height;
    this.fillWith(last);
    this.resized(width - last.width, height - last.height);
  }

  /**
   * Draws the last picture again. The new size has cleared the canvas, and a screen that waits for its pictures doesn't
   * draw.
   */
  private fillWith(last: HTMLCanvasElement): void {
    const { width, height } = this.canvas;
    const scale = Math.max(width / last.width, height / last.height);
    const [w, h] = [last.width * scale, last.height * scale];
    this.canvas.getContext('2d')!.drawImage(last, (width - w) / 2, (height - h) / 2, w, h);
  }
}
