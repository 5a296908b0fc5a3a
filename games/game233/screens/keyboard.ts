import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { KEYS } from '../keyboard.ts';
import type { World } from '../world.ts';
import { reachable } from './stage.ts';

export interface Field {
  frame: Thing;
  text: PlainText;
}

const MOST = 8;

/** The text without its last character. */
export const supr = (text: string): string => [...text].slice(0, -1).join('');

/** Returns the text of a field after a key was pressed. */
export function written(text: string, key: string): string {
  if (key === 'SUPR') return supr(text);
  if (key === 'RESET') return '';
  return text.length < MOST ? text + key : text;
}

/** Keys of a real keyboard, by their codes. */
const CODES: Record<string, string> = { Backspace: 'SUPR', Delete: 'RESET', Space: ' ', Enter: 'ENTER', Minus: '-' };
const keyOf = (code: string) => CODES[code] ?? /^(?:Key|Digit)(\w)$/.exec(code)?.[1];

/** The keyboard on the screen. It writes into the field that `activeTextTeclado` names. */
export function keyboard(screen: GameScreen, { globals, sound }: World, fields: readonly Field[]) {
  const layer = screen.layer('Keyboard', { visible: false });
  layer.picture('keyboard', 640, 515, 992, 336);
  const show = (isOpen: boolean) => {
    if (layer.visible !== isOpen) screenOpened();
    layer.visible = isOpen;
    fields.forEach(({ frame }, i) => {
      frame.frame = isOpen && globals.activeTextTeclado === i + 1 ? 1 : 0;
    });
  };
  const write = (key: string) => {
    sound.play('beep', { volume: -8 });
    if (key === 'ENTER') return show(false);
    const field = fields[globals.activeTextTeclado - 1];
    if (field) field.text.text = written(field.text.text, key);
  };
  KEYS.forEach(({ x, y, w, h, keyValue }, frame) => {
    const key = reachable(layer.picture('key', x + w / 2, y + h / 2, w, h, { frame }), 12, 9);
    asButton(screen, key, () => write(keyValue), { atOnce: true });
  });
  screen.keys.onPress(undefined, (code) => {
    const value = keyOf(code);
    if (layer.visible && value) write(value);
  });
  return {
    get isOpen() {
      return layer.visible;
    },
    /** Opens the keyboard for a field and presses a key. */
    writeKey(field: number, key: string) {
      globals.activeTextTeclado = field;
      show(true);
      write(key);
    },
    open: () => show(true),
    close: () => show(false),
  };
}
