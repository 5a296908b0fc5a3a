import { newCanvas } from './base/canvas.ts';
import type { AtlasFrame, Draw } from './recipe.ts';

interface Strip {
  /** Size of one frame. */
  w: number;
  h: number;
  columns?: number;
  frames: readonly Draw[];
}

/** Frames of equal size, arranged in rows like a `grid`, but as one picture of an atlas. */
export function strip({ w, h, frames, columns = frames.length }: Strip): AtlasFrame {
  const size = { w: w * columns, h: h * Math.ceil(frames.length / columns) };
  return {
    ...size,
    async draw() {
      const [canvas, g] = newCanvas(size.w, size.h);
      for (const [i, draw] of frames.entries())
        g.drawImage(await draw(), (i % columns) * w, Math.floor(i / columns) * h, w, h);
      return canvas;
    },
  };
}
