import type { Layer } from './Layer.ts';

const SECONDS = 0.35;

/** Call it once a screen is built: the second press of a double tap was meant for the screen before it. */
export function settle(layer: Layer): void {
  const cover = layer.addShade(0);
  layer.tweens.after(SECONDS, () => cover.destroy());
}
