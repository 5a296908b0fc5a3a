import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';

/** The corner of each player's button, as shares of the window, and keys in about the same place on the keyboard. */
export const CORNERS = [
  { x: 0, y: 1, keys: ['KeyZ', 'ShiftLeft'] },
  { x: 1, y: 1, keys: ['KeyM', 'ArrowDown'] },
  { x: 0, y: 0, keys: ['KeyQ'] },
  { x: 1, y: 0, keys: ['KeyP'] },
] as const;
const ANY = ['Space', 'Enter', 'ArrowUp', 'ArrowLeft', 'ArrowRight', ...CORNERS.flatMap(({ keys }) => keys)];

/**
 * Returns a function that tells whether a player's button is down. A finger counts for the nearest corner that belongs
 * to a person at this device. So a person who plays alone can press anywhere. A finger that slides to another corner no
 * longer counts.
 */
export function thumbs(screen: GameScreen, people: readonly number[], buttons: readonly Thing[]) {
  // Fingers and keys that came down during this match. A press that chose this match, or ended the last one, doesn't
  // make a player run.
  const fresh = new Set<string | number>();
  for (const key of ANY) screen.keys.onPress(key, () => fresh.add(key));
  const nearest = ({ x, y }: { x: number; y: number }): number => {
    const { seen } = screen;
    const [u, v] = [(x - seen.x) / seen.w, (y - seen.y) / seen.h];
    const far = (player: number) => Math.hypot(CORNERS[player - 1]!.x - u, CORNERS[player - 1]!.y - v);
    return people.reduce((best, one) => (far(one) < far(best) ? one : best), people[0]!);
  };
  const isFree = ({ from }: Finger) => !buttons.some((button) => screen.touches.isOn(from, button));
  screen.touches.onStart(undefined, (finger) => {
    fresh.delete(finger.id);
    if (!isFree(finger)) return;
    // Only the last finger of a player counts, because another thumb may just hold the phone.
    for (const { id, from } of screen.touches.down) if (nearest(from) === nearest(finger.from)) fresh.delete(id);
    fresh.add(finger.id);
  });
  return (player: number): boolean => {
    if (!people.includes(player)) return false;
    const { down } = screen.keys;
    const keys = people.length === 1 ? ANY : CORNERS[player - 1]!.keys;
    if (keys.some((key) => down.has(key) && fresh.has(key))) return true;
    return screen.touches.down.some(
      (finger) => fresh.has(finger.id) && nearest(finger.from) === player && nearest(finger) === player,
    );
  };
}
