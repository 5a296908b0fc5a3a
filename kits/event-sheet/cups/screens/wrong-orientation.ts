import type { Cup } from '../cup.ts';
import { CupScreen, DARK } from '../parts/cup-screen.ts';

/** Covers everything while a phone is held upright. The cup is paused below it. */
export function wrongOrientation(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'wrongOrientation', { isBare: true });
  const layer = screen.layer('rotate', { fill: DARK });
  layer.picture('rotate', 400, 225, 430, 430);
  screen.write(layer, 'bigtext', 400, 520, 'PLEASE, TURN YOUR DEVICE', { scale: 1.7 });
  return screen;
}
