import type { SpriteEntry } from '../CSpriteLibrary.ts';
import { getSprite, hasSprite } from '../globals.ts';
import type { Layer } from '../Layer.ts';

/** Seconds from one picture to the next. */
const PAUSE = 0.12;

/**
 * Makes pictures of the play ready to be drawn while a menu is shown, one after the other as they arrive: all at once they
 * would hold up the first frame of play.
 */
export function warmUp(layer: Layer, entries: readonly SpriteEntry[]): void {
  const waiting = entries.map(({ key, places }) => (places ? Object.keys(places)[0]! : key));
  const next = () => {
    const here = waiting.findIndex(hasSprite);
    if (here >= 0) getSprite(waiting.splice(here, 1)[0]!);
    if (waiting.length > 0) layer.tweens.after(PAUSE, next);
  };
  // Not before the menu itself has been drawn.
  layer.tweens.after(2 * PAUSE, next);
}
