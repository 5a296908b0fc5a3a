import { back } from '../../../platform/ease.ts';
import type { GameScreen } from '../scene/screen.ts';

/** Lets an object, or a whole layer, spring from another size to its own. */
export function spring(screen: GameScreen, thing: { zoom: number }, from: number, seconds: number, delay = 0): void {
  thing.zoom = from;
  screen.time.to(thing, { zoom: 1 }, seconds, { delay, ease: back.out });
}
