/*
 * Scales elements away from a point and later moves them back to their recorded places. `start`
 * fills `before`, and `end` hands those places to `returning` until each tween is done. Call `end`
 * before the next `start`, or the enlarged places would be recorded as the original ones.
 */
import { expo } from '../../../../platform/ease.ts';
import type { Tweens } from '../../../../platform/tweens.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { ToolRecord } from '../setup.ts';

const TIME = 0.4;

interface Level {
  readonly tweens: Tweens;
  getElementsByFolderName(folder: string): MovieClipExt[];
}

interface Place {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

/** Enlarges the elements of a folder while a tool works on them. */
export class Zoom {
  private readonly before = new Map<MovieClipExt, Place>();
  /** Original places of the elements that are still moving back. */
  private readonly returning = new Map<MovieClipExt, Place>();

  constructor(private readonly level: Level) {}

  start({ scalePrefixName, x, y, scale }: NonNullable<ToolRecord['scaleData']>): void {
    this.before.clear();
    for (const element of this.level.getElementsByFolderName(scalePrefixName)) {
      // An element on its way back is somewhere between two places, so its recorded place is used
      // instead of its current one.
      const place = this.returning.get(element) ?? placeOf(element);
      this.returning.delete(element);
      this.before.set(element, place);
      // Distances from the point x, y are multiplied: with x = 100 and scale 2, an element at 150
      // goes to 200.
      const to = {
        x: x + (place.x - x) * scale,
        y: y + (place.y - y) * scale,
        scaleX: place.scaleX * scale,
        scaleY: place.scaleY * scale,
      };
      this.level.tweens.to(element, to, TIME, { ease: expo.out });
    }
  }

  end(): void {
    for (const [element, place] of this.before) {
      this.returning.set(element, place);
      const done = () => void this.returning.delete(element);
      this.level.tweens.to(element, place, TIME, { ease: expo.out, done });
    }
    this.before.clear();
  }

  /**
   * An element removed during the work is taken out here, so that `end` doesn't move it.
   */
  forget(element: MovieClipExt): void {
    this.before.delete(element);
  }
}

const placeOf = ({ x, y, scaleX, scaleY }: MovieClipExt): Place => ({ x, y, scaleX, scaleY });
