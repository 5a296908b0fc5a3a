import type { SpriteEntry } from '../CSpriteLibrary.ts';
import { getSprite, hasSprite } from '../globals.ts';
import type { Layer } from '../Layer.ts';

/** Seconds between two pictures. */
const PAUSE = 0.12;

/**
 * Prepares pictures of the match for drawing while a menu is shown, one after another as they arrive. Preparing all at
 * once would delay the first frame of the match.
 */
export function warmUp(layer: Layer, entries: readonly SpriteEntry[]): void {
  const waiting = entries.map(({ key, places }) => (places ? Object.keys(places)[0]! : key));
  const next = () => {
    const here = waiting.findIndex(hasSprite);
    if (here >= 0) getSprite(waiting.splice(here, 1)[0]!);
    if (waiting.length > 0) layer.tweens.after(PAUSE, next);
  };
  // Wait until the menu itself has been drawn.
  layer.tweens.after(2 * PAUSE, next);
}
