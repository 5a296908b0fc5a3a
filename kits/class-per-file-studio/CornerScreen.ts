import type { Container } from 'pixi.js';
import { globals, liveScreens, type Screen, settings } from './globals.ts';
import { Layer } from './Layer.ts';
import { toggleFullscreen } from './page/fullscreen.ts';
import { seenWithin } from './sizing.ts';
import type { CToggle } from './widgets/CToggle.ts';
import { createAudioToggle, createFullscreenToggle, toggleAudio } from './widgets/switches.ts';
import type { Widget } from './widgets/Widget.ts';

/** A button of the screen, or a standard switch. A switch only appears if the device and the page allow it. */
type CornerButton = Widget | 'audio' | 'fullscreen';

/** Rows of buttons that begin in the upper corners. */
interface CornerPlan {
  left?: readonly CornerButton[];
  right?: readonly CornerButton[];
  /** Distance between the first button and the side edge. */
  margin?: number;
}

const GAP = 10;

/** Global variables that hold the visible screen of each kind. */
type Name = 's_oMenu' | 's_oInterface' | 's_oSelectPlayers' | 's_oLevelMenu';

/** A screen with buttons in the corners of the visible area. `unload` removes everything that the screen shows. */
export class CornerScreen implements Screen {
  readonly layer: Layer;
  private readonly places: { button: Widget; x: number; y: number }[] = [];
  private _oButFullscreen: CToggle | undefined;

  constructor(
    private readonly name: Name,
    parent?: Container,
  ) {
    this.layer = new Layer(parent);
    globals[name] = this as Screen;
    liveScreens.add(this);
  }

  /** Adds the buttons to the layer, above everything that it already contains. */
  addCorners({ left = [], right = [], margin = GAP }: CornerPlan): void {
    const lay = (row: readonly CornerButton[], from: number, inwards: 1 | -1) => {
      let x = from + inwards * margin;
      for (const one of row) {
        const button = this.create(one);
        if (!button) continue;
        const { width, height } = button.getButtonImage();
        this.places.push({ button, x: x + (inwards * width) / 2, y: height / 2 + GAP });
        x += inwards * (width + GAP);
      }
    };
    lay(left, 0, 1);
    lay(right, settings().CANVAS_WIDTH, -1);
    this.refreshButtonPos(globals.s_iOffsetX, globals.s_iOffsetY);
  }

  /** Called with `s_iOffsetX` and `s_iOffsetY` when the window shows another part of the canvas. */
  refreshButtonPos(offsetX: number, offsetY: number): void {
    const { left, top } = seenWithin(offsetX, offsetY);
    this.placeCorners(left, top);
  }

  resetFullscreenBut(): void {
    this._oButFullscreen?.setActive(globals.s_bFullscreen);
  }

  // The next three methods are called by the switches, and by scripts of the page.
  _onAudioToggle(): void {
    toggleAudio();
  }

  _onFullscreenRelease(): void {
    toggleFullscreen();
  }

  /** Other name of `_onFullscreenRelease`, which some pages use. */
  _onFullscreen(): void {
    this._onFullscreenRelease();
  }

  unload(): void {
    liveScreens.delete(this);
    this.layer.remove();
    if (globals[this.name] === this) globals[this.name] = null;
  }

  /** Scale of the corner buttons. It is read each time they are placed. */
  protected cornerSize(): number {
    return 1;
  }

  /** Moves the corner buttons inwards, or outwards if the numbers are below zero. */
  protected placeCorners(x: number, y: number): void {
    const { CANVAS_WIDTH: width } = settings();
    const size = this.cornerSize();
    for (const place of this.places) {
      const isLeft = place.x < width / 2;
      const side = isLeft ? size * place.x + x : width - size * (width - place.x) - x;
      place.button.setPosition(side, size * place.y + y);
      place.button.setSize(size);
    }
  }

  private create(button: CornerButton): Widget | undefined {
    if (button === 'audio') return createAudioToggle(this.layer, () => this._onAudioToggle());
    if (button !== 'fullscreen') return button;
    this._oButFullscreen = createFullscreenToggle(this.layer, () => this._onFullscreenRelease());
    return this._oButFullscreen;
  }
}
