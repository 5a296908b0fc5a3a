import { presses } from '../../../platform/pointers.ts';
import { Press } from '../behaviours/press.ts';
import type { GameScreen } from '../scene/screen.ts';
import type { Thing } from '../scene/thing.ts';
import type { Finger } from '../scene/touches.ts';

interface ButtonOptions {
  /** What is heard and seen at once, before it acts. */
  click?: () => void;
  /** Whether it answers now; without it, whenever it shows. */
  answers?: (finger: Finger) => boolean;
  /** Acts as soon as a finger comes down, not when it is lifted. */
  atOnce?: boolean;
}

/** Makes an object a button: it gives way under the finger, clicks, and acts. */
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

interface SwitchOptions extends ButtonOptions {
  /** The frames for off and on. */
  frames?: readonly [off: number, on: number];
}

/** A button with two states. It shows what `isOn` says, whoever has changed it. */
export function asSwitch<T extends Thing>(
  screen: GameScreen,
  thing: T,
  isOn: () => boolean,
  turn: (on: boolean) => void,
  { frames = [0, 1], ...options }: SwitchOptions = {},
): T {
  const show = () => {
    thing.frame = frames[isOn() ? 1 : 0];
  };
  show();
  thing.follows(show);
  return asButton(screen, thing, () => turn(!isOn()), options);
}
