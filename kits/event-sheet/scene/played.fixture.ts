import type { GameScreen } from './screen.ts';

/** Lets a test run a screen, tap on it and press keys. */
export const played = (screen: GameScreen) => ({
  run(seconds: number) {
    for (let i = 0; i < Math.round(seconds * 60); i++) screen.step(1 / 60);
  },
  tap(x: number, y: number) {
    screen.touches.press({ id: 1, x, y });
    screen.touches.release({ id: 1, x, y }, false);
  },
  key(code: string) {
    screen.keys.press(code);
    screen.keys.release(code);
  },
});
