import { state } from './rules/state.ts';
import { drawNumber } from './view/overlay.ts';

const fpsPufferMax = 12;
/** Pictures per second. If the rate is lower for several seconds, the game draws fewer pixels. */
const TOO_SLOW = 25;

/** Measures the frame rate twice a second. Slow devices get a canvas with fewer pixels. */
export class FrameRate {
  private frames = 0;
  private letzteZeit = 0;
  private readonly fpsPuffer: number[] = [];
  fpsMax = 0;

  constructor(private readonly fit: () => void) {}

  stats_update(now: number): void {
    this.frames++;
    const passed = now - this.letzteZeit;
    if (passed <= 500) return;
    // A longer gap means that the game was paused, so don't count it.
    if (passed < 2000) {
      const fpsAkt = Math.round((1000 * this.frames) / passed);
      this.fpsPuffer.push(fpsAkt);
      this.fpsMax = Math.max(this.fpsMax, fpsAkt);
    }
    this.letzteZeit = now;
    this.frames = 0;
    if (this.fpsPuffer.length > fpsPufferMax) this.fpsPuffer.shift();
    this.feature_skalierer();
  }

  /** Shows the last rate, the mean of some seconds, and the best rate. */
  render(context: CanvasRenderingContext2D): void {
    const rates = [this.fpsAkt, this.fpsMid, this.fpsMax];
    rates.forEach((fps, i) => {
      drawNumber(context, fps, [0.1, 0.86 + i * 0.045, 0.3, true]);
    });
  }

  get fpsAkt(): number {
    return this.fpsPuffer[this.fpsPuffer.length - 1] ?? 0;
  }

  get fpsMid(): number {
    return Math.round(this.fpsPuffer.reduce((a, b) => a + b, 0) / Math.max(1, this.fpsPuffer.length));
  }

  private feature_skalierer(): void {
    if (!state.HDaktiv || this.fpsPuffer.length < fpsPufferMax) return;
    if (this.fpsMid >= TOO_SLOW) return;
    state.HDaktiv = false;
    this.fit();
  }
}
