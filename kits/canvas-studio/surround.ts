import { WHOLE_WINDOW } from '../../platform/whole-window.ts';

/** Size of the copy in pixels. The copy is tiny, so it looks blurred when it fills the window. */
const [WIDTH, HEIGHT] = [14, 9];
/** Opacity of the copy that is drawn in each frame. It is low, so that the light around the game changes slowly. */
const FRESH = 0.12;
/**
 * Number of frames until the game's canvas is copied again. Copying is slow, because the browser has to finish painting
 * first.
 */
const LOOKS = 24;

const small = () => Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });

/** Fills the window around the canvas with a dark and blurred copy of the game's picture. */
export class Surround {
  private readonly ctx: CanvasRenderingContext2D;
  /** The last copy of the game's canvas. */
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
