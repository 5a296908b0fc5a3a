import 'pixi.js/unsafe-eval';
import { CanvasRenderer, Container, canvasUtils, Graphics, Sprite, Texture, Ticker, WebGLRenderer } from 'pixi.js';
import { toGame, type View } from './fit.ts';
import { hasGraphicsCard } from './graphics-card.ts';
import { givesNoise } from './pixel-noise.ts';
import { onWindowSize, windowSize } from './window-size.ts';

interface DisplayOptions {
  /** Element to which the canvas is added, unless `canvas` is given. */
  parent?: HTMLElement;
  canvas?: HTMLCanvasElement;
  /** Computes the view for a window size, with `fitAll`, `fitSafe` or `fitHeight` of fit.ts. */
  fit: (width: number, height: number) => View;
  /** Colour behind everything, 0xRRGGBB. */
  background?: number;
  /** Makes the canvas transparent, so that a scene that the game draws below it shows through. */
  seeThrough?: boolean;
  /** Minimum number of pixel rows: a window with fewer rows is drawn larger and scaled down. */
  leastRows?: number;
}

/** Highest number of device pixels per page pixel that is drawn. More is hard to see and costs much more work. */
const FINEST = 2;
const density = () => Math.min(window.devicePixelRatio || 1, FINEST);

/** A canvas in main memory: reading pixels back from a graphics card, real or emulated, takes too long. */
function readableCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.getContext('2d', { willReadFrequently: true });
  return canvas;
}

/**
 * Without a graphics card, pixi.js tints with a method that leaves bright edges on half-transparent pictures. This uses
 * its per-pixel method instead, if the browser lets the page read pixels.
 */
function tintCleanly(): void {
  const { tintWithMultiply, tintWithPerPixel } = canvasUtils;
  let draft = readableCanvas();
  const isReadable = !givesNoise(draft.getContext('2d')!);
  canvasUtils.tintMethod = (texture, colour, canvas) => {
    const { width, height } = texture.frame;
    // A texture of one pixel is a plain colour without edges, and its canvas is slow to read.
    if (isReadable && width * height > 1)
      try {
        tintWithPerPixel(texture, colour, draft);
        Object.assign(canvas, { width: draft.width, height: draft.height });
        (canvas as HTMLCanvasElement).getContext('2d')!.drawImage(draft, 0, 0);
        return;
      } catch {
        // A page opened as a file isn't allowed to read its own pictures.
        draft = readableCanvas();
      }
    tintWithMultiply(texture, colour, canvas);
  };
}

// Fixes two memory leaks of pixi.js: Graphics that are destroyed with their parent keep their context (which no game
// shares), and destroyed Sprites stay registered as listeners of a dynamic texture.
const [destroyDrawing, destroySprite] = [Graphics.prototype.destroy, Sprite.prototype.destroy];
Graphics.prototype.destroy = function (options) {
  if (!this.destroyed) destroyDrawing.call(this, typeof options === 'object' ? { ...options, context: true } : options);
};
Sprite.prototype.destroy = function (options) {
  const takesTexture = typeof options === 'object' ? options.texture : options;
  if (!this.destroyed && !takesTexture && this.texture.dynamic) this.texture = Texture.EMPTY;
  destroySprite.call(this, options);
};

/** A game's renderer: a canvas that covers the window, and the root of the display list. */
export class Display {
  /** Root of the game's display objects, in game units. */
  readonly stage = new Container();
  view!: View;
  private readonly root = new Container();
  private readonly backdrop = new Sprite();
  private readonly resized = new Set<(view: View) => void>();

  private constructor(
    readonly renderer: WebGLRenderer | CanvasRenderer,
    private readonly options: DisplayOptions,
  ) {
    this.root.addChild(this.backdrop, this.stage);
    this.backdrop.visible = false;
    this.backdrop.anchor.set(0.5);
    this.backdrop.tint = 0x5a5f80;
    onWindowSize(() => this.resize());
    for (const restored of ['webglcontextrestored', 'contextrestored'])
      this.canvas.addEventListener(restored, () => {
        // pixi.js still assumes the state of the lost context: without a reset, some pictures would come back black.
        renderer.resetState();
        // A paused game doesn't draw by itself.
        setTimeout(() => this.draw());
      });
    // Some web views discard the canvas content of a hidden page.
    document.addEventListener('visibilitychange', () => document.hidden || this.draw());
    this.resize();
  }

  static async open(options: DisplayOptions): Promise<Display> {
    const { canvas: given, parent = document.body, background = 0x000000, seeThrough = false } = options;
    const renderer = hasGraphicsCard() ? new WebGLRenderer() : new CanvasRenderer();
    if (renderer instanceof CanvasRenderer) tintCleanly();
    // The library's own ticker only looks for unused textures to free; a game keeps its textures while it runs.
    Ticker.system.autoStart = false;
    Ticker.system.stop();
    await renderer.init({
      ...(given ? { canvas: given } : {}),
      // On a transparent canvas, a background colour would be added to what lies below.
      background: seeThrough ? 0 : background,
      backgroundAlpha: seeThrough ? 0 : 1,
      antialias: false,
      gcActive: false,
      autoDensity: true,
    });
    const canvas = renderer.canvas as HTMLCanvasElement;
    canvas.style.display = 'block';
    canvas.style.touchAction = 'none';
    if (!given) parent.appendChild(canvas);
    return new Display(renderer, options);
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas as HTMLCanvasElement;
  }

  /** Calls `listener` now and after every resize. Returns a function that removes the listener. */
  onResize(listener: (view: View) => void): () => void {
    this.resized.add(listener);
    listener(this.view);
    return () => this.resized.delete(listener);
  }

  /** Fills the space outside the play area with a picture: the screen's background, enlarged and darkened. */
  setBackdrop(texture: Texture | null): void {
    this.backdrop.visible = texture !== null;
    if (texture) this.backdrop.texture = texture;
    this.placeBackdrop();
  }

  /** Converts page pixels to game units. */
  readonly toGame = (x: number, y: number) => toGame(this.view, x, y);

  draw(): void {
    this.renderer.render(this.root);
  }

  /** Draws only if something has changed, to save battery and processor time. */
  drawChanges(): void {
    if (hasChanged(this.root)) this.draw();
  }

  resize(): void {
    const shown = windowSize();
    const isShown = shown.width >= 1 && shown.height >= 1;
    if (!isShown && this.view) return;
    // A page may start before it is shown: it gets its size later.
    const { width, height } = isShown ? shown : { width: 1, height: 1 };
    this.view = this.options.fit(width, height);
    const { scale, left, top } = this.view;
    const resolution = Math.max(density(), Math.min((this.options.leastRows ?? 0) / height, FINEST));
    // Round up to whole pixels, so that none is cut off.
    const shownWidth = Math.ceil(width * resolution) / resolution;
    this.renderer.resize(shownWidth, height, resolution);
    this.stage.scale.set(scale);
    this.stage.position.set(left, top);
    this.placeBackdrop();
    for (const listener of [...this.resized]) listener(this.view);
    this.draw();
  }

  private placeBackdrop(): void {
    if (!this.backdrop.visible) return;
    const { width, height } = this.renderer.screen;
    const { texture } = this.backdrop;
    this.backdrop.scale.set(Math.max(width / texture.width, height / texture.height) * 1.08);
    this.backdrop.position.set(width / 2, height / 2);
  }
}

/** Whether anything in this container has changed since it was last drawn. */
function hasChanged({ renderGroup: group }: Container): boolean {
  // The render group exists only after the first drawing.
  if (!group || group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth]!.index > 0) return true;
  return false;
}
