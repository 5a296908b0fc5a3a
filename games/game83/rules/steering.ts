import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import type { Globals } from './globals.ts';
import type { Steering } from './point.ts';
import { MIDDLE } from './table.ts';

/** A thumb that only holds the phone strays no farther from where it came down. */
const RESTS = 25;

/**
 * Where the fingers on the table want the paddles: nowhere while these are held. Alone, the first finger steers, wherever
 * it is. `moved` keeps the fingers that have moved so far: those that only rest give way to them.
 */
export function steering(
  fingers: readonly Finger[],
  globals: Globals,
  held = false,
  moved = new Set<number>(),
): Steering {
  for (const finger of fingers) if (distance(finger.from, finger) > RESTS) moved.add(finger.id);
  for (const id of moved) if (!fingers.some((finger) => finger.id === id)) moved.delete(id);
  if (globals.gamePlayer === 1) return held ? {} : { player: awake(fingers, moved)[0] };
  const bottom = hand(fingers, moved, (y) => y >= MIDDLE);
  const top = hand(fingers, moved, (y) => y < MIDDLE);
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

/** Those that have moved; all, if none has. */
function awake(fingers: readonly Finger[], moved: ReadonlySet<number>): readonly Finger[] {
  const some = fingers.filter(({ id }) => moved.has(id));
  return some.length > 0 ? some : fingers;
}

/** Of the fingers that came down on a half, the last one leads: even from beyond the middle, if none is still there. */
function hand(fingers: readonly Finger[], moved: ReadonlySet<number>, isOn: (y: number) => boolean) {
  const own = awake(
    fingers.filter(({ from }) => isOn(from.y)),
    moved,
  );
  const there = own.filter(({ y }) => isOn(y)).pop();
  return { there, leads: there ?? own[own.length - 1] };
}
