/*
 * Keeps animations going through timers on the level's `tweens`. Each timer sets the next one when
 * it fires, so a chain goes on for as long as `tweens` runs it.
 */
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';

const BLINK = { least: 2, most: 5 };

interface Level {
  readonly tweens: Tweens;
  readonly main: { readonly random: Random };
  getElementByName(name: string): MovieClipExt | null;
  getElementsByLayerName(layer: string): MovieClipExt[];
}

/** Starts the animations that run without the player: the layers "Animate" and "RandPlay", and the element "blink". */
export function playIdly(level: Level): void {
  const { tweens, main } = level;
  for (const element of level.getElementsByLayerName('Animate')) element.play();
  for (const element of level.getElementsByLayerName('RandPlay')) {
    // The first run comes after 0 to 15 seconds, each later one 5 to 20 seconds after the start of
    // the run before.
    const wait = (least: number) => tweens.after(least + main.random() * 15, run);
    const run = () => {
      element.playThrough();
      wait(5);
    };
    wait(0);
  }
  const eyes = level.getElementByName('blink');
  const blinkLater = () =>
    tweens.after(BLINK.least + main.random() * (BLINK.most - BLINK.least), () => {
      // Clears the current label first, because `playLabel` doesn't restart an animation that is
      // still playing.
      eyes?.gotoAndStop(0);
      eyes?.playLabel('blink');
      blinkLater();
    });
  if (eyes) blinkLater();
}
