/** Drawn so small that the window's own stretching blurs it. */
const [WIDTH, HEIGHT] = [14, 9];
/** Share of each frame that comes in: the light around the picture changes calmly. */
const FRESH = 0.12;

/** Fills the window around a canvas of fixed shape with the canvas's own picture, dark and blurred. */
export class Surround {
  private readonly ctx: CanvasRenderingContext2D;

  constructor(private readonly canvas: HTMLCanvasElement) {
    const small = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });
    const place = { position: 'fixed', inset: '0', width: '100%', height: '100%' };
    Object.assign(small.style, { ...place, opacity: '0.5', pointerEvents: 'none' });
    canvas.before(small);
    this.ctx = small.getContext('2d')!;
    this.ctx.imageSmoothingQuality = 'high';
    this.ctx.globalAlpha = FRESH;
  }

  update(): void {
    this.ctx.drawImage(this.canvas, 0, 0, WIDTH, HEIGHT);
  }

  clear(): void {
    this.ctx.clearRect(0, 0, WIDTH, HEIGHT);
  }
}
