import { Container, Graphics } from 'pixi.js';
import { screenOpened } from '../../platform/pointers.ts';
import type { Tweens } from '../../platform/tweens.ts';
import { VEIL } from '../../platform/veil.ts';
import { main, settings, stage, ticker } from './globals.ts';
import { listen } from './input/StagePointers.ts';

/** What a screen or panel has on the stage, with its tweens: both go together, and nothing of others goes with them. */
export class Layer extends Container {
  readonly tweens: Tweens = ticker().scope();

  constructor(parent: Container = stage()) {
    super();
    parent.addChild(this);
  }

  /** A black layer over everything that can be seen. What lies beneath is let go, and gets no presses. */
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

  /** Also called when what the layer lies in goes. */
  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    ticker().drop(this.tweens);
    super.destroy(options);
  }
}

/** For what moves in `parent`: its layer's own, or new ones in a container that a script of the page has made. */
export const tweensIn = (parent: Container): Tweens => (parent instanceof Layer ? parent.tweens : ticker().scope());

/** Takes away whatever screens and panels are shown. */
export function emptyStage(): void {
  for (const shown of [...stage().children]) shown.destroy({ children: true });
}

/** Reaches far beyond the canvas: the window can show more than that. */
function createShade(alpha: number): Graphics {
  const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
  const shade = new Graphics().rect(-4 * w, -2 * h, 9 * w, 5 * h).fill(VEIL.colour);
  shade.alpha = alpha;
  return shade;
}

/** A black layer that fades away and lets presses through meanwhile. */
export function fadeFromBlack(layer: Layer, seconds = 1): void {
  const shade = layer.addChild(createShade(1));
  layer.tweens.to(shade, { alpha: 0 }, seconds, { done: () => shade.destroy() });
}
