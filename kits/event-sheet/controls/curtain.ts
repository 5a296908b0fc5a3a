import { fade } from '../behaviours/fade.ts';
import type { GameScreen } from '../scene/screen.ts';

interface CurtainOptions {
  colour?: number;
  /** Seconds in which it opens and closes. */
  opens?: number;
  closes?: number;
  /** Nothing answers before it has opened: what is touched meanwhile counts then. */
  answersOpen?: boolean;
}

/**
 * The screen comes out of the dark; make it last, on top of all layers. The answer leaves it into the dark, once, however
 * often it is asked, and tells whether it does. No button answers any more then.
 */
export function curtain(
  screen: GameScreen,
  { colour = 0, opens = 0.4, closes = 0.3, answersOpen = false }: CurtainOptions = {},
): (next: () => void) => boolean {
  // Also where play stands: a pause has a way out.
  const dark = screen.layer('Curtain', { parallax: 0, fill: colour, timeScale: 1 });
  if (answersOpen) screen.touches.keep();
  fade(dark, dark, opens, { done: () => screen.touches.answerKept() });
  return (next) => {
    if (dark.covers) return false;
    dark.covers = true;
    fade(dark, dark, closes, { to: 100 });
    dark.wait(closes, next);
    return true;
  };
}
