import { back } from '../../../platform/ease.ts';
import type { Timed } from '../scene/timed.ts';

/** Lets an object, or a whole layer, spring from the zoom `from` to its normal size. */
export function spring(on: Timed, thing: { zoom: number }, from: number, seconds: number, delay = 0): void {
  thing.zoom = from;
  on.time.to(thing, { zoom: 1 }, seconds, { delay, ease: back.out });
}
