import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { MenuButton } from '../../../kits/event-sheet/cups/parts/menu-button.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import { isHandheld } from '../../../platform/device.ts';
import type { Input } from '../rules/body.ts';
import type { Side } from '../rules/court.ts';
import type { Match } from '../rules/match.ts';
import { MousePlay } from './mouse.ts';

type Control = keyof Input;
const SIZE = 76;
/** The four buttons: control, number, picture, frame, x, label on phones, and label with a keyboard. */
const BUTTONS = [
  ['left', 51, 'steer', 0, 54, 'MOVE', 'ARROWS'],
  ['right', 52, 'steer', 1, 142, '', ''],
  ['jump', 53, 'jump', 0, 658, 'JUMP', 'UP'],
  ['throw', 54, 'throw', 0, 746, 'THROW', 'SPACE'],
] as const;
const KEYS: Record<Control, readonly string[]> = {
  left: ['ArrowLeft', 'KeyA'],
  right: ['ArrowRight', 'KeyD'],
  jump: ['ArrowUp', 'KeyW'],
  throw: ['Space', 'Enter', 'ArrowDown', 'KeyS'],
};
/** Touches above this y are meant for the buttons at the upper edge. */
const TOP = 110;

/**
 * Four buttons in the lower corners, and keys. A thumb doesn't have to hit a button: it presses the nearer one on its
 * half of the screen, and may slide to the other one.
 */
export class Controls {
  private readonly buttons = new Map<Control, MenuButton>();
  private readonly labels;
  private readonly mouse: MousePlay;
  /** Controls that were pressed since the last step. A short tap may already be over. */
  private readonly fresh = new Set<Control>();

  constructor(private readonly screen: CupScreen) {
    const layer = screen.layer('controls', { parallax: 0 });
    this.labels = screen.layer('labels', { parallax: 0, opacity: 0 });
    for (const [control, id, picture, frame, x, label, key] of BUTTONS) {
      const edges = [x < 400 ? 'left' : 'right', 'bottom'] as const;
      const button = new MenuButton(screen, id, x, 400, edges, { picture, frame, width: SIZE, height: SIZE });
      screen.buttons.push(layer.add(button));
      this.buttons.set(control, button);
      const text = screen.write(this.labels, 'bigtext', x, 348, isHandheld() ? label : key, { scale: 0.6 });
      const aside = control === 'left' ? 44 : 0;
      text.follows(() => {
        text.x = button.x + aside;
        text.y = button.y - 52;
      });
    }
    const lesson = screen.write(this.labels, 'bigtext', 400, 426, 'THROW AT THE TOP OF YOUR JUMP', { scale: 0.72 });
    lesson.tint = 0xffd23c;
    this.mouse = new MousePlay(screen, (finger) => finger.from.y >= TOP && !this.isOnButton(finger));
    for (const [control, keys] of Object.entries(KEYS) as [Control, readonly string[]][])
      for (const key of keys)
        screen.keys.onPress(key, () => {
          if (screen.timeScale > 0) this.fresh.add(control);
          layer.opacity = 35;
        });
    screen.touches.onStart(undefined, (finger) => {
      const control = this.meant(finger);
      if (control && screen.timeScale > 0) this.fresh.add(control);
      layer.opacity = 100;
    });
  }

  /** Shows or hides the labels that explain the buttons or keys. */
  explain(shows: boolean): void {
    this.screen.time.to(this.labels, { opacity: shows ? 100 : 0 }, 0.3);
  }

  read(match: Match, side: Side): Input {
    const { keys, touches } = this.screen;
    const pressed = new Set(touches.down.map((finger) => this.meant(finger)));
    const input = {} as Input;
    for (const [control, button] of this.buttons) {
      const isHeld = pressed.has(control) || this.fresh.has(control);
      input[control] = isHeld || KEYS[control].some((key) => keys.down.has(key));
      button.zoom += ((isHeld ? 0.9 : 1) - button.zoom) * 0.5;
    }
    this.fresh.clear();
    return this.mouse.read(match, side, input);
  }

  private isOnButton({ from }: Finger): boolean {
    return [...this.buttons.values()].some((button) => this.screen.touches.isOn(from, button));
  }

  private meant(finger: Finger): Control | undefined {
    const { x, from } = finger;
    if (from.y < TOP) return undefined;
    if (this.mouse.isMouse(finger) && !this.isOnButton(finger)) return undefined;
    const at = (control: Control) => this.buttons.get(control)!.x;
    if (from.x < this.screen.width / 2) return x < (at('left') + at('right')) / 2 ? 'left' : 'right';
    return x < (at('jump') + at('throw')) / 2 ? 'jump' : 'throw';
  }
}
