import type { Point } from '../../geometry/angles.ts';
import type { CupScreen } from '../parts/cup-screen.ts';

/**
 * One finger beside the buttons, or the space bar, that is put down and lifted. A pause that takes it away lifts nothing:
 * the next one goes on with what this one has begun. What it answers tells whether one is down.
 */
export function holds(screen: CupScreen, begin: (finger?: Point) => void, release: () => void): () => boolean {
  const { touches, keys, buttons } = screen;
  let holding: number | undefined;
  let hasKey = false;
  touches.onStart(undefined, (finger) => {
    if (holding !== undefined || hasKey || buttons.some((button) => touches.isOn(finger, button))) return;
    holding = finger.id;
    begin(finger);
  });
  touches.onEnd(undefined, ({ id }) => {
    if (id !== holding) return;
    holding = undefined;
    release();
  });
  keys.onPress('Space', () => {
    if (holding !== undefined || hasKey) return;
    hasKey = true;
    begin();
  });
  keys.onRelease('Space', () => {
    if (!hasKey) return;
    hasKey = false;
    release();
  });
  screen.rule(() => {
    if (!keys.down.has('Space')) hasKey = false;
    if (holding !== undefined && !touches.down.some(({ id }) => id === holding)) holding = undefined;
  });
  return () => holding !== undefined || hasKey;
}
