import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** Seconds left in a turn when the bar appears, pixels of the bar per second, and pixels of its edge. */
const SHOWS = 25;
const LONG = 200 / 24;
const RIM = 8;

/** Shows the time left in a turn: on the left for blue, on the right for red. */
export class ClockBar {
  private readonly bar;

  constructor(layer: Layer) {
    this.bar = layer.picture('barratempo', 0, 30, 200, 37, { originX: 0, visible: false });
    // The bar is drawn behind the names.
    layer.above(this.bar, layer.things[0]!);
  }

  get isShown(): boolean {
    return this.bar.visible;
  }

  show(seconds: number, side: number): void {
    const { bar } = this;
    bar.visible = seconds > 0 && seconds <= SHOWS;
    const isRed = side === 2;
    bar.frame = isRed ? 1 : 0;
    bar.mirrored = isRed;
    bar.width = LONG * seconds + RIM;
    bar.x = isRed ? 902 : 378;
  }

  hide(): void {
    this.bar.visible = false;
  }
}
