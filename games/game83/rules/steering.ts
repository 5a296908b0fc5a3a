import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import type { Globals } from './globals.ts';
import type { Steering } from './point.ts';
import { MIDDLE } from './table.ts';

/** Where the fingers on the table want the paddles. Alone, the first finger steers, wherever it is. */
export function steering(fingers: readonly Finger[], globals: Globals): Steering {
  if (globals.gamePlayer === 1) return { player: fingers[0] };
  // Each half follows the last finger that came down on it, as long as that is there.
  const on = (half: (y: number) => boolean) => fingers.findLast(({ y, from }) => half(y) && half(from.y));
  const bottom = on((y) => y >= MIDDLE);
  const top = on((y) => y < MIDDLE);
  globals.PlayerXID = globals.PlayerYID = bottom?.id ?? -1;
  globals.Player2xID = globals.Player2yID = top?.id ?? -1;
  if (bottom) {
    globals.PlayerXPosEnd = bottom.x;
    globals.PlayerYPosEnd = bottom.y;
  }
  if (top) {
    globals.Player2XPosEnd = top.x;
    globals.Player2YPosEnd = top.y;
  }
  return { player: bottom, cpu: top };
}
