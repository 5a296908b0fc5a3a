import { presses } from '../../../platform/pointers.ts';
import { Press } from '../behaviours/press.ts';
import type { GameScreen } from '../scene/screen.ts';
import type { Thing } from '../scene/thing.ts';
import type { Finger } from '../scene/touches.ts';

interface ButtonOptions {
  /** Called before the button acts, for its sound and effects. */
  click?: () => void;
  /** Whether the button reacts to this touch. By default it does whenever it is visible. */
  answers?: (finger: Finger) => boolean;
  /** Acts as soon as a finger comes down, not when the finger is lifted. */
  atOnce?: boolean;
}

/** Makes an object a button: it becomes smaller under the finger, clicks, and acts. */
export function asButton<T extends Thing>(
  screen: GameScreen,
  thing: T,
  pressed: () => void,
  { click, answers, atOnce = false }: ButtonOptions = {},
): T {
  thing.does(new Press(screen, thing));
  const answer = (finger: Finger) => {
    if (answers?.(finger) === false) return;
    click?.();
    pressed();
  };
  if (atOnce) screen.touches.onStart(thing, (finger) => presses(finger, thing) && answer(finger));
  else screen.touches.onTap(thing, answer);
  return thing;
}

/**
 * A button with two states: its frame is 0 for off, and 1 for on. It always shows the state that `isOn` returns, even
 * if other code changes the state.
 */
export function asSwitch<T extends Thing>(
  screen: GameScreen,
  thing: T,
  isOn: () => boolean,
  turn: (on: boolean) => void,
  options?: ButtonOptions,
): T {
  const show = () => {
    thing.frame = isOn() ? 1 : 0;
  };
  show();
  thing.follows(show);
  return asButton(screen, thing, () => turn(!isOn()), options);
}
