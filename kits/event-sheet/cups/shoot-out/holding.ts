import type { Point } from '../../geometry/angles.ts';
import type { CupScreen } from '../parts/cup-screen.ts';

/** Seconds at the start of a kick in which a release doesn't count: the player may still be tapping from before. */
const EARLY = 0.6;

/**
 * Follows one finger outside the buttons, or the space bar. A press calls `begin`. Its end calls `release`, or `forget`
 * if it comes too early. The returned function returns whether a finger or the space bar is down.
 * If a pause takes the finger away, nothing is released, and the next finger continues the same press.
 * While `givesWay` returns true, a second finger can begin a new press. Then the finger that is lifted first counts,
 * because the other one only holds the phone.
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
