import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import { steers } from '../../../../platform/pointers.ts';
import { BAR, HOME, MOUTH, type Point } from '../../rules/goal.ts';

/** Pixels per second by which the arrow keys move the gloves. */
const KEYS = 900;
const LOWEST = 372;

const within = ({ x, y }: Point): Point => ({
  x: Math.min(MOUTH.right, Math.max(MOUTH.left, x)),
  y: Math.min(LOWEST, Math.max(BAR, y)),
});

/**
 * Where the player wants the gloves: at the finger that steers, at the mouse (pressed or not), or where the arrow keys
 * have moved them. Fingers and mouse don't count on a button.
 */
export function control(screen: CupScreen, layer: Layer): (seconds: number) => Point {
  const { touches, keys } = screen;
  let wanted = HOME;
  let last: Point | undefined;
  const isFree = (at: Point) => !screen.buttons.some((button) => touches.isOn(at, button));
  // Remember the last tap, because it may be over before the next step.
  let tapped: Point | undefined;
  touches.onStart(undefined, ({ from }) => {
    tapped = isFree(from) ? from : undefined;
  });
  return (seconds) => {
    const { pointer } = touches;
    const hasMoved = last && pointer && (pointer.x !== last.x || pointer.y !== last.y);
    last = pointer ?? { x: 0, y: 0 };
    const tap = tapped;
    tapped = undefined;
    if (seconds === 0) return wanted;
    const finger = touches.down.find((one) => isFree(one.from) && steers(one)) ?? tap;
    const at = finger ?? (hasMoved && touches.down.length === 0 && isFree(pointer) ? pointer : undefined);
    if (at) wanted = within(screen.onLayer(at, layer));
    const way = (less: string, more: string) => (keys.down.has(more) ? 1 : 0) - (keys.down.has(less) ? 1 : 0);
    const [x, y] = [way('ArrowLeft', 'ArrowRight'), way('ArrowUp', 'ArrowDown')];
    if (x || y) wanted = within({ x: wanted.x + x * KEYS * seconds, y: wanted.y + y * KEYS * seconds });
    return wanted;
  };
}
