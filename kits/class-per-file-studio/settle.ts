import { Circle } from 'pixi.js';
import { globals, stage } from './globals.ts';
import { lastPress } from './input/StagePointers.ts';
import type { Layer } from './Layer.ts';

/** Between both presses of a double tap: at most so many seconds, and so many pixels of the page. */
const SECONDS = 0.25;
const NEAR = 40;

/**
 * Call it once a screen is built: the second press of a double tap was meant for the screen before it. All others count at
 * once.
 */
export function settle(layer: Layer): void {
  const cover = layer.addShade(0);
  const { x, y } = cover.toLocal(lastPress, stage());
  cover.hitArea = new Circle(x, y, NEAR * globals.s_fInverseScaling);
  const since = (performance.now() - lastPress.at) / 1000;
  layer.tweens.after(Math.max(0, SECONDS - since), () => cover.destroy());
}
