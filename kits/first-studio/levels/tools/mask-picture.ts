import type { Pixels } from '../../gfx/pixels.ts';

/** Fewer are left out without anybody seeing it. */
const HARDLY_ANY = 25;
const LIKE = 10;

const alphaOf = (pixel: number) => pixel >>> 24;

/** A picture that a brush brings out, or takes away. */
export class MaskPicture {
  readonly shown: Uint32Array;

  /** `density`: this many pixels make a unit of the level. */
  constructor(
    readonly full: Pixels,
    isEmpty: boolean,
    readonly density = 1,
  ) {
    this.shown = isEmpty ? new Uint32Array(full.data.length) : full.data.slice();
  }

  /** The brush touches the picture with its upper left corner at x and y, both in pixels. */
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

  /** The pixels that are still to do. So few that nobody sees them are done at once, and nothing is left. */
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
