import type { Display } from '../../platform/display.ts';
import type { RunningGame } from '../../platform/running-game.ts';
import type { Main } from './root/Main.ts';

/**
 * Passes the input of fingers, mouse and keys to the game. The last finger that came down is the pointer, but all
 * fingers steer.
 */
export function hearPlayers(main: Main, running: RunningGame, { canvas, toGame }: Display): void {
  const hasTouch = navigator.maxTouchPoints > 0;
  let pointer: number | null = null;
  const fingers = running.hearFingers(
    canvas,
    {
      press(touch) {
        const { id, x, y } = touch;
        pointer = id;
        main.MouseDownFunction(x, y, touch);
        if (hasTouch) main.touch.onTouchBegin({ touchPointID: id, stageX: x, stageY: y });
      },
      move({ id, x, y }) {
        if (id === pointer) main.press.move(x, y);
        main.touch.onTouchMove({ touchPointID: id, stageX: x, stageY: y });
      },
      release({ id }, cancelled) {
        main.touch.onTouchEnd({ touchPointID: id }, cancelled);
        if (fingers.touches.length === 0) main.MouseUpFunction(cancelled);
      },
      hover: ({ x, y }) => main.press.hover(x, y),
    },
    toGame,
  );
  const named = new Map<string, string>();
  // A letter key counts by its printed letter, because the pitch shows letters. On some keyboards M and A have other
  // places.
  const nameKey = ({ code, keyCode }: KeyboardEvent) =>
    named.set(code, keyCode >= 65 && keyCode <= 90 ? `Key${String.fromCharCode(keyCode)}` : code);
  window.addEventListener('keydown', nameKey, true);
  const nameOf = (code: string) => named.get(code) ?? code;
  running.hearKeys({ press: (code) => main.keyDown(nameOf(code)), release: (code) => main.keyUp(nameOf(code)) });
}
