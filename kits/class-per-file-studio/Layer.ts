import { Container, Graphics } from 'pixi.js';
import { screenOpened } from '../../platform/pointers.ts';
import type { Tweens } from '../../platform/tweens.ts';
import { VEIL } from '../../platform/veil.ts';
import { main, settings, stage, ticker } from './globals.ts';
import { listen } from './input/StagePointers.ts';

/** Contains everything that a screen or panel shows. Removing the layer also ends its tweens. */
export class Layer extends Container {
  readonly tweens: Tweens = ticker().scope();

  constructor(parent: Container = stage()) {
    super();
    parent.addChild(this);
  }

  /** Covers everything visible with black. Objects beneath get no presses. Held touches and keys are released. */
  addShade(alpha: number): Graphics {
    main().letGo();
    screenOpened();
    const shade = createShade(alpha);
    shade.once('destroyed', screenOpened);
    listen(shade, {});
    return this.addChild(shade);
  }

  remove(): void {
    if (!this.destroyed) this.destroy({ children: true });
  }

  /** Also called when the layer's parent is destroyed. */
  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    ticker().drop(this.tweens);
    super.destroy(options);
  }
}

/** Returns the tweens of a layer. For a container that a script of the page has created, returns new tweens. */
export const tweensIn = (parent: Container): Tweens => (parent instanceof Layer ? parent.tweens : ticker().scope());

/** Removes all screens and panels. */
export function emptyStage(): void {
  for (const shown of [...stage().children]) shown.destroy({ children: true });
}

/** The black reaches far beyond the canvas, because the window can show more than the canvas. */
function createShade(alpha: number): Graphics {
  const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
  const shade = new Graphics().rect(-4 * w, -2 * h, 9 * w, 5 * h).fill(VEIL.colour);
  shade.alpha = alpha;
  return shade;
}

/** Covers the layer with black that fades away. Presses go through it. */
export function fadeFromBlack(layer: Layer, seconds = 1): void {
  const shade = layer.addChild(createShade(1));
  layer.tweens.to(shade, { alpha: 0 }, seconds, { done: () => shade.destroy() });
}
