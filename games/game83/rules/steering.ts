import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import type { Globals } from './globals.ts';
import type { Steering } from './point.ts';
import { MIDDLE } from './table.ts';

/** A thumb that only holds the phone strays no farther from where it came down. */
const RESTS = 25;

/** Where the fingers on the table want the paddles: nowhere while these are held. `moved` keeps who has moved so far. */
export function steering(
  fingers: readonly Finger[],
  globals: Globals,
  held = false,
  moved = new Set<number>(),
): Steering {
  if (globals.gamePlayer === 1) return held ? {} : { player: alone(fingers, moved) };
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

/** The first finger steers, wherever it is; one that only rests gives way to one that moves. */
function alone(fingers: readonly Finger[], moved: Set<number>): Finger | undefined {
  for (const finger of fingers) if (distance(finger.from, finger) > RESTS) moved.add(finger.id);
  for (const id of moved) if (!fingers.some((finger) => finger.id === id)) moved.delete(id);
  return fingers.find(({ id }) => moved.has(id)) ?? fingers[0];
}

/** Of the fingers that came down on a half, the last one leads: even from beyond the middle, if none is still there. */
function hand(fingers: readonly Finger[], isOn: (y: number) => boolean) {
  const own = fingers.filter(({ from }) => isOn(from.y));
  const there = own.filter(({ y }) => isOn(y)).pop();
  return { there, leads: there ?? own[own.length - 1] };
}
