import { fade } from '../behaviours/fade.ts';
import type { GameScreen } from '../scene/screen.ts';

export interface CurtainOptions {
  colour?: number;
  /** Seconds in which it opens and closes. */
  opens?: number;
  closes?: number;
}

/**
 * The screen comes out of the dark. The answer leaves it into the dark, once, however often it is asked, and tells
 * whether it does.
 */
export function curtain(
  screen: GameScreen,
  { colour = 0, opens = 0.4, closes = 0.3 }: CurtainOptions = {},
): (next: () => void) => boolean {
  const dark = screen.layer('Curtain', { parallax: 0, fill: colour });
  fade(screen, dark, opens);
  let leaves = false;
  return (next) => {
    if (leaves) return false;
    leaves = true;
    fade(screen, dark, closes, { to: 100 });
    screen.wait(closes, next);
    return true;
  };
}
