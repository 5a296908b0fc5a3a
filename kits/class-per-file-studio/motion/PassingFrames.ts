import type { Texture } from 'pixi.js';
import { main, ticker } from '../globals.ts';

/**
 * Large frames that are seen now and then, as those of a message: they take room on the graphics card only meanwhile. Get
 * them with `peekSprite`.
 */
export class PassingFrames {
  private waiting: Texture[] = [];

  constructor(private readonly frames: readonly Texture[]) {}

  /** Call it some frames before they play. One is made ready with each frame of the display: all at once would be seen. */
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

  /** Once they have been seen. */
  leave(): void {
    this.waiting.length = 0;
    for (const { source } of this.frames) source.unload();
  }
}
