import type { Point } from '../../geometry/angles.ts';
import type { Layer } from '../../scene/layer.ts';
import type { GameScreen } from '../../scene/screen.ts';
import { Thing, type ThingOptions } from '../../scene/thing.ts';
import type { Written } from './lettering.ts';
import { isUpright, seenOn } from './upright.ts';

export type Edge = 'left' | 'right' | 'top' | 'bottom';

/** Frame and size of each kind of button in the picture `menubutton`. */
export const LOOKS = {
  back: { frame: 0, width: 164, height: 58 },
  next: { frame: 1, width: 168, height: 64 },
  start: { frame: 2, width: 240, height: 72 },
  choice: { frame: 3, width: 240, height: 64 },
  league: { frame: 4, width: 214, height: 62 },
  more: { frame: 5, width: 168, height: 58 },
} as const;
export type Look = keyof typeof LOOKS;

/** A button with a caption and an identifying number. It keeps its distance from the given edges of the window. */
export class MenuButton extends Thing {
  caption: Written | undefined;
  /** The button's position, for a window of the screen's own size. Change it to move the button. */
  readonly at: { x: number; y: number };
  /** The position in an upright window. It replaces `at` and the edges. */
  upright: { x: number; y: number } | undefined;
  tapped: () => void = () => undefined;

  constructor(
    readonly screen: GameScreen,
    readonly buttonId: number,
    x: number,
    y: number,
    private readonly edges: readonly Edge[],
    options: ThingOptions,
  ) {
    super('menubutton', x, y, options);
    this.at = { x, y };
    this.does(this);
    this.follow();
  }

  follow(): void {
    const { screen, edges, at, caption, layer, upright } = this;
    const { x, y, w, h } = layer ? seenOn(screen, layer) : screen.seen;
    const has = (edge: Edge) => edges.includes(edge);
    this.x = at.x + (has('left') ? x : has('right') ? x + w - screen.width : 0);
    this.y = at.y + (has('top') ? y : has('bottom') ? y + h - screen.height : 0);
    if (upright && isUpright(screen)) Object.assign(this, upright);
    if (!caption) return;
    caption.x = this.x;
    caption.y = this.y - 3 * this.zoom;
    caption.zoom = this.zoom;
    caption.visible = this.visible;
    caption.opacity = this.opacity;
  }

  get shows(): boolean {
    const { layer } = this;
    if (this.removed || !this.visible || !layer?.visible || !layer.answers) return false;
    // A button on a panel that slides in can't be pressed until the panel has arrived.
    return layer.x === layer.before.x && layer.y === layer.before.y;
  }

  /** The position in the window, in the screen's units. */
  get seenAt(): Point {
    return this.layer ? this.screen.inWindow(this, this.layer) : this;
  }
}

export type ButtonPlace = [layer: Layer, x: number, y: number];
