import { VEIL } from '../../platform/veil.ts';

/** Seconds before anybody is told: most files come sooner. */
const PATIENCE = 0.25;
const RADIUS = 34;

/** Shows over the last screen that the next one is still on its way. */
export class Waiting {
  private readonly still: HTMLCanvasElement;
  private seconds = 0;

  constructor(private readonly ctx: CanvasRenderingContext2D) {
    const { width, height } = ctx.canvas;
    this.still = Object.assign(document.createElement('canvas'), { width, height });
    this.still.getContext('2d')!.drawImage(ctx.canvas, 0, 0);
  }

  /** One frame; `loaded` goes from 0 to 1. */
  draw(seconds: number, loaded: number): void {
    const { ctx, still } = this;
    const { width, height } = ctx.canvas;
    this.seconds += seconds;
    ctx.drawImage(still, 0, 0, width, height);
    if (this.seconds < PATIENCE) return;
    ctx.save();
    ctx.globalAlpha = VEIL.alpha;
    ctx.fillStyle = VEIL.css;
    ctx.fillRect(0, 0, width, height);
    ctx.globalAlpha = 1;
    ctx.translate(width / 2, height / 2);
    ctx.rotate(4 * this.seconds);
    ctx.lineCap = 'round';
    const arc = (colour: string, thick: number, part: number) => {
      ctx.beginPath();
      ctx.arc(0, 0, RADIUS, 0, 2 * Math.PI * part);
      ctx.strokeStyle = colour;
      ctx.lineWidth = thick;
      ctx.stroke();
    };
    arc('#1a1d42', 18, 1);
    arc('#5358cf', 8, 1);
    arc('#fff8e6', 8, 0.15 + 0.85 * loaded);
    ctx.restore();
  }
}
