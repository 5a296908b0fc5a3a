import type { Container } from 'pixi.js';
import { globals, liveScreens, type Screen, settings } from './globals.ts';
import { Layer } from './Layer.ts';
import { toggleFullscreen } from './page/fullscreen.ts';
import { seenWithin } from './sizing.ts';
import type { CToggle } from './widgets/CToggle.ts';
import { createAudioToggle, createFullscreenToggle, toggleAudio } from './widgets/switches.ts';
import type { Widget } from './widgets/Widget.ts';

/** A button of the screen's own, or one of the switches that all screens offer where the device and the page allow it. */
type CornerButton = Widget | 'audio' | 'fullscreen';

/** Rows of buttons from the upper corners inwards. */
interface CornerPlan {
  left?: readonly CornerButton[];
  right?: readonly CornerButton[];
  /** Between the first button and the edge at its side. */
  margin?: number;
}

const GAP = 10;

/** The global in which a screen of each kind stands while it is shown. */
type Name = 's_oMenu' | 's_oInterface' | 's_oSelectPlayers' | 's_oLevelMenu';

/**
 * A screen with buttons in its corners: they keep to the corners of what the window shows. It goes as a whole when it is
 * unloaded.
 */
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

  /** Buttons and switches stand in the layer, above what it holds so far. */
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

  /** The window shows another part of the canvas: so much is hidden at each side, and at top and bottom. */
  refreshButtonPos(offsetX: number, offsetY: number): void {
    const { left, top } = seenWithin(offsetX, offsetY);
    this.placeCorners(left, top);
  }

  resetFullscreenBut(): void {
    this._oButFullscreen?.setActive(globals.s_bFullscreen);
  }

  // What the switches do, and the page can do, too.
  _onAudioToggle(): void {
    toggleAudio();
  }

  _onFullscreenRelease(): void {
    toggleFullscreen();
  }

  /** The name by which some pages know it. */
  _onFullscreen(): void {
    this._onFullscreenRelease();
  }

  unload(): void {
    liveScreens.delete(this);
    this.layer.remove();
    if (globals[this.name] === this) globals[this.name] = null;
  }

  /** How many times as large as drawn the corner buttons are now: asked whenever they are placed. */
  protected cornerSize(): number {
    return 1;
  }

  /** Moves the corners inwards, or, below zero, out of the canvas. */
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
