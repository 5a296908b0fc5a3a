import { fade } from '../behaviours/fade.ts';
import type { GameScreen } from '../scene/screen.ts';

interface CurtainOptions {
  colour?: number;
  /** Seconds that opening and closing take. */
  opens?: number;
  closes?: number;
  /** Whether touches during the opening are kept, and handled once the curtain is open. */
  answersOpen?: boolean;
}

/**
 * Fades the screen in from a plain colour. Call it after all layers are made, so that the curtain lies on top. The
 * returned function leaves the screen: it fades out, then calls `next`. From then on no button reacts, and further
 * calls do nothing and return false.
 */
export function curtain(
  screen: GameScreen,
  { colour = 0, opens = 0.4, closes = 0.3, answersOpen = false }: CurtainOptions = {},
): (next: () => void) => boolean {
  // The curtain has its own time, so that the player can also leave a paused game.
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
