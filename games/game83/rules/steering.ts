import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import { holdsPhone } from '../../../platform/pointers.ts';
import type { Globals } from './globals.ts';
import type { Steering } from './point.ts';
import { MIDDLE } from './table.ts';

/** Where the fingers on the table want the paddles: nowhere while these are held. Alone, one steers wherever it is. */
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
 * Of the fingers that came down on a half, the last one leads: even from beyond the middle, if none is still there. Those
 * that haven't moved give way to those that have: they may only hold the phone.
 */
function hand(fingers: readonly Finger[], isOn: (y: number) => boolean) {
  const all = fingers.filter(({ from }) => isOn(from.y));
  const moved = all.filter((finger) => finger.moved);
  const own = moved.length > 0 ? moved : all;
  const there = own.filter(({ y }) => isOn(y)).pop();
  return { there, leads: there ?? own[own.length - 1] };
}
