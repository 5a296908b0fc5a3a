import type { Random } from '../../../platform/random.ts';
import type { GameScreen } from '../scene/screen.ts';
import type { Behaviour, Thing } from '../scene/thing.ts';

type Edge = 'left' | 'right' | 'top' | 'bottom';

/**
 * Keeps an object's distance to edges of the window, which may show more than the screen's own size. If two opposite
 * edges are given, the object stretches between them.
 */
export class Anchor implements Behaviour {
  private readonly own;

  constructor(
    private readonly screen: GameScreen,
    private readonly thing: Thing,
    private readonly edges: readonly Edge[],
  ) {
    const { x, y, width, height } = thing;
    this.own = { x, y, width, height };
    this.follow();
  }

  follow(): void {
    const { screen, thing, edges, own } = this;
    const { x, y, w, h } = screen.seen;
    const [left, right, top, bottom] = (['left', 'right', 'top', 'bottom'] as const).map((edge) =>
      edges.includes(edge),
    );
    const wider = w - screen.width;
    const higher = h - screen.height;
    if (left && right) thing.width = own.width + wider;
    if (top && bottom) thing.height = own.height + higher;
    if (left || right) thing.x = x + own.x + (left ? (right ? thing.originX : 0) : 1) * wider;
    if (top || bottom) thing.y = y + own.y + (top ? (bottom ? thing.originY : 0) : 1) * higher;
  }
}

/** Makes an object in the middle of the screen fill the window. If necessary, it grows in both directions alike. */
export class Cover implements Behaviour {
  private readonly width: number;
  private readonly height: number;

  constructor(
    private readonly screen: GameScreen,
    private readonly thing: Thing,
  ) {
    this.width = thing.width;
    this.height = thing.height;
  }

  follow(): void {
    const { w, h } = this.screen.seen;
    const growth = Math.max(1, w / this.width, h / this.height);
    this.thing.width = this.width * growth;
    this.thing.height = this.height * growth;
  }
}

/** Keeps an object in the middle of the window. It can also shake the view. */
export class ScrollTo implements Behaviour {
  private magnitude = 0;
  private length = 0;
  private left = 0;

  constructor(
    private readonly screen: GameScreen,
    private readonly thing: Thing,
    private readonly random: Random = Math.random,
  ) {}

  /** Shakes the view by up to `magnitude` pixels to each side. The shaking becomes weaker until it ends. */
  shake(magnitude: number, seconds: number): void {
    this.magnitude = magnitude;
    this.length = seconds;
    this.left = seconds;
  }

  step(seconds: number): void {
    this.left = Math.max(0, this.left - seconds);
  }

  follow(): void {
    const { screen, thing, random } = this;
    const far = this.left > 0 ? (this.magnitude * this.left) / this.length : 0;
    screen.view.x = thing.x + (random() * 2 - 1) * far;
    screen.view.y = thing.y + (random() * 2 - 1) * far;
  }
}

/** Moves an object with the finger that came down on it. */
export class Drag implements Behaviour {
  private finger: number | undefined;
  private x = 0;
  private y = 0;

  constructor(
    private readonly screen: GameScreen,
    private readonly thing: Thing,
  ) {
    screen.touches.onStart(thing, (touch) => {
      this.finger = touch.id;
      this.x = thing.x - touch.x;
      this.y = thing.y - touch.y;
    });
  }

  get held(): boolean {
    return this.finger !== undefined;
  }

  step(): void {
    const touch = this.screen.touches.down.find(({ id }) => id === this.finger);
    this.finger = touch?.id;
    if (!touch) return;
    this.thing.x = touch.x + this.x;
    this.thing.y = touch.y + this.y;
  }
}
