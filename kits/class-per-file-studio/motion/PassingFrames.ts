import type { Texture } from 'pixi.js';
import { main, ticker } from '../globals.ts';

/**
 * Large frames that are rarely visible, for example those of a message. They are in the graphics card's memory only
 * while they are needed. Get them with `peekSprite`.
 */
export class PassingFrames {
  private waiting: Texture[] = [];

  constructor(private readonly frames: readonly Texture[]) {}

  /**
   * Call it shortly before the frames are shown. It uploads one of them with each frame of the display, to avoid a
   * delay.
   */
  comeIn(): void {
    this.waiting.length = 0;
    const waiting = [...this.frames];
    this.waiting = waiting;
    ticker().animate({
      get destroyed() {
        return waiting.length === 0;
      },
      advance: () => main().makeReady(waiting.shift()!),
    });
  }

  /** Call it when the frames are no longer visible. */
  leave(): void {
    this.waiting.length = 0;
    for (const { source } of this.frames) source.unload();
  }
}
