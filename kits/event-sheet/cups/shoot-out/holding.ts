import type { Point } from '../../geometry/angles.ts';
import type { CupScreen } from '../parts/cup-screen.ts';

/** Seconds of a kick in which a tap still belongs to what was before: a double one, or of somebody who can't wait. */
const EARLY = 0.6;

/**
 * One finger beside the buttons, or the space bar, that is put down and lifted. A pause that takes it away lifts nothing:
 * the next one goes on with what this one has begun. One that is lifted early is forgotten. As soon as it `givesWay` another
 * one begins anew, and of both the one that is lifted first counts: the other only holds the phone. What it answers tells
 * whether one is down.
 */
export function holds(
  screen: CupScreen,
  begin: (finger?: Point) => void,
  release: () => void,
  forget: () => void,
  givesWay: () => boolean,
): () => boolean {
  const { touches, keys, buttons } = screen;
  let time = 0;
  const end = () => (time < EARLY ? forget() : release());
  let holding: number | undefined;
  let hasKey = false;
  const isFree = (at: Point) => !buttons.some((button) => touches.isOn(at, button));
  touches.onStart(undefined, (finger) => {
    if ((holding !== undefined && !givesWay()) || hasKey || !isFree(finger)) return;
    if (holding !== undefined) forget();
    holding = finger.id;
    begin(finger);
  });
  touches.onEnd(undefined, ({ id, from }) => {
    if (id === holding) holding = undefined;
    else if (holding !== undefined && givesWay() && isFree(from)) begin(from);
    else return;
    end();
  });
  keys.onPress('Space', () => {
    if (holding !== undefined || hasKey) return;
    hasKey = true;
    begin();
  });
  keys.onRelease('Space', () => {
    if (!hasKey) return;
    hasKey = false;
    end();
  });
  screen.rule((seconds) => {
    time += seconds;
    if (!keys.down.has('Space')) hasKey = false;
    if (holding !== undefined && !touches.down.some(({ id }) => id === holding)) holding = undefined;
  });
  return () => holding !== undefined || hasKey;
}
