import { WHOLE_WINDOW } from '../../platform/whole-window.ts';

/** Drawn so small that the window's own stretching blurs it. */
const [WIDTH, HEIGHT] = [14, 9];
/** Share of each frame that comes in: the light around the picture changes calmly. */
const FRESH = 0.12;
/** The game's canvas is looked at only once in this many frames: until it has been painted for that, all else waits. */
const LOOKS = 24;

const small = () => Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });

/** Fills the window around a canvas of fixed shape with the canvas's own picture, dark and blurred. */
export class Surround {
  private readonly ctx: CanvasRenderingContext2D;
  /** What was seen of the game last. */
  private readonly seen = small();
  private readonly look: CanvasRenderingContext2D;
  private frame = 0;

  constructor(private readonly canvas: HTMLCanvasElement) {
    const shown = small();
    shown.style.cssText = `${WHOLE_WINDOW}opacity:0.5;pointer-events:none`;
    canvas.before(shown);
    this.ctx = shown.getContext('2d')!;
    this.ctx.globalAlpha = FRESH;
    this.look = this.seen.getContext('2d')!;
    this.look.imageSmoothingQuality = 'high';
  }

  update(): void {
    if (this.frame++ % LOOKS === 0) this.look.drawImage(this.canvas, 0, 0, WIDTH, HEIGHT);
    this.ctx.drawImage(this.seen, 0, 0);
  }

  clear(): void {
    this.frame = 0;
    this.ctx.clearRect(0, 0, WIDTH, HEIGHT);
  }
}
