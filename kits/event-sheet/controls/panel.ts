import { back, quad } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { fade } from '../behaviours/fade.ts';
import type { Layer } from '../scene/layer.ts';
import type { GameScreen } from '../scene/screen.ts';
import type { Thing } from '../scene/thing.ts';
import type { Finger } from '../scene/touches.ts';

interface PanelOptions {
  /** How dark the screen behind the panel becomes, in percent. */
  dark?: number;
  colour?: number;
  /** False for a panel that doesn't pause the game. */
  holds?: boolean;
}

const COMES = 0.35;
const GOES = 0.25;

/**
 * A window that slides in from the top, over a darkened screen. While it is open, the game is paused and no object
 * behind it reacts.
 */
export class Panel {
  /** The panel's objects, at their positions in the open panel. */
  readonly layer: Layer;
  isOpen = false;
  private readonly shade: Layer;
  private hasArrived = false;
  /** The screen's time scale before the panel opened. */
  private timeScale = 1;

  constructor(
    private readonly screen: GameScreen,
    name: string,
    private readonly options: PanelOptions = {},
  ) {
    const hidden = { parallax: 0, visible: false, timeScale: 1 };
    this.shade = screen.layer(`${name} shade`, { ...hidden, fill: options.colour ?? 0, covers: true, opacity: 0 });
    this.layer = screen.layer(name, hidden);
  }

  open(): void {
    // The panel is open, or still sliding out.
    if (this.layer.visible) return;
    const { screen, layer, shade, options } = this;
    this.isOpen = layer.visible = layer.answers = shade.visible = true;
    Object.assign(layer, this.away);
    screenOpened();
    const arrived = () => {
      this.hasArrived = true;
    };
    layer.time.to(layer, { x: 0, y: 0 }, COMES, { ease: back.out, done: arrived });
    fade(layer, shade, COMES, { to: options.dark ?? 70 });
    if (options.holds === false) return;
    this.timeScale = screen.timeScale;
    screen.timeScale = 0;
  }

  /** Calls `done` when the panel has slid out. */
  close(done?: () => void): void {
    if (!this.isOpen) return;
    const { screen, layer, shade, options } = this;
    this.isOpen = this.hasArrived = layer.answers = false;
    fade(layer, shade, GOES);
    layer.time.to(layer, this.away, GOES, {
      ease: quad.in,
      done: () => {
        layer.visible = shade.visible = false;
        screenOpened();
        if (options.holds !== false) screen.timeScale = this.timeScale;
        done?.();
      },
    });
  }

  /** Lets a tap anywhere close the panel, once it has slid in. */
  closesByTap(counts: (finger: Finger) => boolean = () => true): void {
    this.screen.touches.onTap(
      undefined,
      (finger) => counts(finger) && this.close(),
      () => this.hasArrived,
    );
  }

  /** Lets a tap outside this object close the panel. */
  closesBeside(frame: Thing): void {
    this.closesByTap(({ from }) => !this.screen.touches.isOn(from, frame));
  }

  /** The layer's position at which the panel is outside the window. */
  private get away(): { x: number; y: number } {
    return { x: 0, y: -this.screen.seen.h };
  }
}
