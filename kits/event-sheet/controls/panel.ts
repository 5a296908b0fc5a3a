import { back, quad } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { fade } from '../behaviours/fade.ts';
import type { Layer } from '../scene/layer.ts';
import type { GameScreen } from '../scene/screen.ts';
import type { Thing } from '../scene/thing.ts';
import type { Finger } from '../scene/touches.ts';

interface PanelOptions {
  /** The edge of the window from which it slides in (default the upper one). */
  from?: 'left' | 'right' | 'top' | 'bottom';
  /** How dark the screen becomes behind it, in percent. */
  dark?: number;
  colour?: number;
  /** Off for a panel under which the play goes on. */
  holds?: boolean;
}

const COMES = 0.35;
const GOES = 0.25;
const SIDES = { left: [-1, 0], right: [1, 0], top: [0, -1], bottom: [0, 1] } as const;

/** A window over a darkened screen, where play stands and nothing else answers while it is open. */
export class Panel {
  /** Its objects, where they stand once it is open. */
  readonly layer: Layer;
  isOpen = false;
  private readonly shade: Layer;
  private hasArrived = false;
  /** How fast the screen's time ran before. */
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
    // On its way out it still covers the screen.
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

  /** `done` comes when it has gone. */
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

  /** A tap closes the panel, once it stands there. */
  closesByTap(counts: (finger: Finger) => boolean = () => true): void {
    this.screen.touches.onTap(
      undefined,
      (finger) => counts(finger) && this.close(),
      () => this.hasArrived,
    );
  }

  /** The same for a tap beside this object only. */
  closesBeside(frame: Thing): void {
    this.closesByTap(({ from }) => !this.screen.touches.isOn(from, frame));
  }

  /** Where it can't be seen in any window. */
  private get away(): { x: number; y: number } {
    const [x, y] = SIDES[this.options.from ?? 'top'];
    const { w, h } = this.screen.seen;
    return { x: x * w, y: y * h };
  }
}
