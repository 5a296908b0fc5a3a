import 'pixi.js/unsafe-eval';
import { CanvasRenderer, Container, canvasUtils, Graphics, Sprite, Texture, Ticker, WebGLRenderer } from 'pixi.js';
import { toGame, type View } from './fit.ts';
import { hasGraphicsCard } from './graphics-card.ts';
import { givesNoise } from './pixel-noise.ts';
import { onWindowSize, windowSize } from './window-size.ts';

interface DisplayOptions {
  /** Gets the canvas, unless the page has one already. */
  parent?: HTMLElement;
  canvas?: HTMLCanvasElement;
  /** Computes the view anew for each window size: `fitAll`, `fitSafe`, `fitHeight` of fit.ts. */
  fit: (width: number, height: number) => View;
  /** Colour behind everything, 0xRRGGBB. */
  background?: number;
  /** What lies below the canvas shows through: a scene that the game draws by itself. */
  seeThrough?: boolean;
  /** A lower window is drawn with this many rows of pixels, and shown smaller. */
  leastRows?: number;
}

/** More pixels to one of the page are hard to see, and cost many times the work. */
const FINEST = 2;
const density = () => Math.min(window.devicePixelRatio || 1, FINEST);

/** Kept in memory: to read what a graphics card, or its stand-in, has drawn holds up the page for long. */
function readableCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.getContext('2d', { willReadFrequently: true });
  return canvas;
}

/** The library's first way to tint without a graphics card leaves bright rims where a picture is half transparent. */
function tintCleanly(): void {
  const { tintWithMultiply, tintWithPerPixel } = canvasUtils;
  let draft = readableCanvas();
  const isReadable = !givesNoise(draft.getContext('2d')!);
  canvasUtils.tintMethod = (texture, colour, canvas) => {
    const { width, height } = texture.frame;
    // A plain area has no rims, and its one point lies on a canvas that is slow to read.
    if (isReadable && width * height > 1)
      try {
        tintWithPerPixel(texture, colour, draft);
        Object.assign(canvas, { width: draft.width, height: draft.height });
        (canvas as HTMLCanvasElement).getContext('2d')!.drawImage(draft, 0, 0);
        return;
      } catch {
        // A page opened as a file may not read its own pictures.
        draft = readableCanvas();
      }
    tintWithMultiply(texture, colour, canvas);
  };
}

// What is destroyed with the parts of something else would stay in memory for good: the library keeps a drawing's shapes,
// which no game shares, and a picture that follows its texture.
const [destroyDrawing, destroySprite] = [Graphics.prototype.destroy, Sprite.prototype.destroy];
Graphics.prototype.destroy = function (options) {
  if (!this.destroyed) destroyDrawing.call(this, typeof options === 'object' ? { ...options, context: true } : options);
};
Sprite.prototype.destroy = function (options) {
  const takesTexture = typeof options === 'object' ? options.texture : options;
  if (!this.destroyed && !takesTexture && this.texture.dynamic) this.texture = Texture.EMPTY;
  destroySprite.call(this, options);
};

/** The renderer of a game, on a canvas that covers the window, and the root of its pictures. */
export class Display {
  /** All of the game's pictures, in its units. */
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
        // The library still believes in what the lost card held: some pictures would come back as black boxes.
        renderer.resetState();
        // A game that stands still draws nothing by itself.
        setTimeout(() => this.draw());
      });
    // Some web views throw the picture of a hidden page away.
    document.addEventListener('visibilitychange', () => document.hidden || this.draw());
    this.resize();
  }

  static async open(options: DisplayOptions): Promise<Display> {
    const { canvas: given, parent = document.body, background = 0x000000, seeThrough = false } = options;
    const renderer = hasGraphicsCard() ? new WebGLRenderer() : new CanvasRenderer();
    if (renderer instanceof CanvasRenderer) tintCleanly();
    // The library's own loop would only look for pictures to throw away; a game keeps its pictures while it runs.
    Ticker.system.autoStart = false;
    Ticker.system.stop();
    await renderer.init({
      ...(given ? { canvas: given } : {}),
      // A see-through canvas would add its colour to what lies below.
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

  /** Calls `listener` now and after every change of the window's size; returns how to stop that. */
  onResize(listener: (view: View) => void): () => void {
    this.resized.add(listener);
    listener(this.view);
    return () => this.resized.delete(listener);
  }

  /** The picture that fills the room beyond the play area: the screen's own background, enlarged and darkened. */
  setBackdrop(texture: Texture | null): void {
    this.backdrop.visible = texture !== null;
    if (texture) this.backdrop.texture = texture;
    this.placeBackdrop();
  }

  /** From the page's pixels to the game's units. */
  readonly toGame = (x: number, y: number) => toGame(this.view, x, y);

  draw(): void {
    this.renderer.render(this.root);
  }

  /** Draws where something looks other than before: what stands still costs nothing, on a battery or a slow machine. */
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
    // Whole pixels, of which none is cut off.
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

/** Whether the renderer has work to do on a tree of pictures. */
function hasChanged({ renderGroup: group }: Container): boolean {
  // The first drawing makes the group.
  if (!group || group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth]!.index > 0) return true;
  return false;
}
