import type { Pixels } from '../../gfx/pixels.ts';

/**
 * If fewer pixels than this are left, nobody notices them, and the picture counts as done. The number is for a
 * `density` of 1.
 */
const HARDLY_ANY = 25;
/** Two pixels count as equal if their alpha (0 to 255) differs by at most this much. */
const LIKE = 10;

const alphaOf = (pixel: number) => pixel >>> 24;

/** A picture that a brush paints or wipes away. */
export class MaskPicture {
  readonly shown: Uint32Array;

  /** `density`: pixels per unit of the level. */
  constructor(
    readonly full: Pixels,
    isEmpty: boolean,
    readonly density = 1,
  ) {
    this.shown = isEmpty ? new Uint32Array(full.data.length) : full.data.slice();
  }

  /** Applies the brush once. x and y are the place of its upper left corner in the picture, in pixels. */
  stamp(brush: Pixels, x: number, y: number, draws: boolean): void {
    const { full, shown } = this;
    const left = Math.max(0, -x);
    const right = Math.min(brush.width, full.width - x);
    for (let row = Math.max(0, -y); row < brush.height && row + y < full.height; row++)
      for (let column = left; column < right; column++) {
        if (!brush.data[row * brush.width + column]) continue;
        const at = (row + y) * full.width + column + x;
        shown[at] = draws ? full.data[at]! : 0;
      }
  }

  /** Returns the pixels that aren't done yet. If nobody would notice them, completes the picture and returns none. */
  checkUndone(draws: boolean): number[] {
    const { full, shown, density } = this;
    const undone: number[] = [];
    for (let at = 0; at < shown.length; at++) {
      const now = shown[at]!;
      const then = full.data[at]!;
      const isLeft = draws ? alphaOf(then) > 0 && Math.abs(alphaOf(then) - alphaOf(now)) > LIKE : now !== 0;
      if (isLeft) undone.push(at);
    }
    if (undone.length >= HARDLY_ANY * density * density) return undone;
    this.complete(draws);
    return [];
  }

  complete(draws: boolean): void {
    if (draws) this.shown.set(this.full.data);
    else this.clear();
  }

  clear(): void {
    this.shown.fill(0);
  }
}
