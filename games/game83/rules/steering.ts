import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import { holdsPhone } from '../../../platform/pointers.ts';
import type { Globals } from './globals.ts';
import type { Steering } from './point.ts';
import { MIDDLE } from './table.ts';

/**
 * Returns where the fingers want the paddles to go, or nothing while the paddles are `held`. With one player, a finger
 * anywhere on the table steers the bottom paddle.
 */
export function steering(fingers: readonly Finger[], globals: Globals, held = false): Steering {
  if (globals.gamePlayer === 1) return held ? {} : { player: fingers.find((finger) => !holdsPhone(finger)) };
  const bottom = hand(fingers, (y) => y >= MIDDLE);
  const top = hand(fingers, (y) => y < MIDDLE);
  globals.PlayerXID = globals.PlayerYID = bottom.there?.id ?? -1;
  globals.Player2xID = globals.Player2yID = top.there?.id ?? -1;
  if (held) return {};
  if (bottom.there) {
    globals.PlayerXPosEnd = bottom.there.x;
    globals.PlayerYPosEnd = bottom.there.y;
  }
  if (top.there) {
    globals.Player2XPosEnd = top.there.x;
    globals.Player2YPosEnd = top.there.y;
  }
  return { player: bottom.leads, cpu: top.leads };
}

/**
 * Finds the finger that steers the paddle of one half. Only fingers that came down on this half count. If some of them
 * have moved, the others are ignored, because they may only hold the phone. The last finger that is still on this half
 * steers. If there is none, the last finger that has crossed the middle line steers.
 */
function hand(fingers: readonly Finger[], isOn: (y: number) => boolean) {
  const all = fingers.filter(({ from }) => isOn(from.y));
  const moved = all.filter((finger) => finger.moved);
  const own = moved.length > 0 ? moved : all;
  const there = own.filter(({ y }) => isOn(y)).pop();
  return { there, leads: there ?? own[own.length - 1] };
}
