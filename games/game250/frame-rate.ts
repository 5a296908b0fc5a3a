import { s } from './rules/state.ts';

const fpsPufferMax = 12;
/** Below so many pictures a second, for several seconds, the game draws fewer pixels. */
const ZU_LANGSAM = 34;

/** Measures the frame rate twice a second; a slow device gets a coarser canvas. */
export class FrameRate {
  private frames = 0;
  private letzteZeit = 0;
  private readonly fpsPuffer: number[] = [];

  constructor(private readonly fit: () => void) {}

  stats_update(jetzt: number): void {
    this.frames++;
    const passed = jetzt - this.letzteZeit;
    if (passed <= 500) return;
    // A gap means that the game stood still.
    if (passed < 2000) this.fpsPuffer.push(Math.round((1000 * this.frames) / passed));
    this.letzteZeit = jetzt;
    this.frames = 0;
    if (this.fpsPuffer.length > fpsPufferMax) this.fpsPuffer.shift();
    this.feature_skalierer();
  }

  private feature_skalierer(): void {
    if (!s.HDaktiv || this.fpsPuffer.length < fpsPufferMax) return;
    const fpsMid = this.fpsPuffer.reduce((a, b) => a + b, 0) / this.fpsPuffer.length;
    if (fpsMid >= ZU_LANGSAM) return;
    s.HDaktiv = false;
    this.fit();
  }
}
