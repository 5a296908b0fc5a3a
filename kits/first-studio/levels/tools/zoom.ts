import { expo } from '../../../../platform/ease.ts';
import type { Tweens } from '../../../../platform/tweens.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { ToolRecord } from '../setup.ts';

const TIME = 0.4;

interface Level {
  readonly tweens: Tweens;
  getElementsByFolderName(folder: string): MovieClipExt[];
}

/** Brings a folder of elements nearer while a tool works on it. */
export class Zoom {
  private readonly before = new Map<MovieClipExt, { x: number; y: number; scaleX: number; scaleY: number }>();

  constructor(private readonly level: Level) {}

  start({ scalePrefixName, x, y, scale }: NonNullable<ToolRecord['scaleData']>): void {
    this.before.clear();
    for (const element of this.level.getElementsByFolderName(scalePrefixName)) {
      const { scaleX, scaleY } = element;
      this.before.set(element, { x: element.x, y: element.y, scaleX, scaleY });
      const to = {
        x: x + (element.x - x) * scale,
        y: y + (element.y - y) * scale,
        scaleX: scaleX * scale,
        scaleY: scaleY * scale,
      };
      this.level.tweens.to(element, to, TIME, { ease: expo.out });
    }
  }

  end(): void {
    for (const [element, place] of this.before) this.level.tweens.to(element, place, TIME, { ease: expo.out });
    this.before.clear();
  }

  forget(element: MovieClipExt): void {
    this.before.delete(element);
  }
}
