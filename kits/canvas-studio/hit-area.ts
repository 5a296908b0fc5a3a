import { type ButtonDescriptor, buttonBox } from './buttons.ts';

/**
 * Data that an area or key passes to its callback. The game sets the fields up to `posId`, the input sets the others.
 */
export interface HitData {
  /** The callback is also called when a finger is released, slides onto the area, or leaves it. */
  multiTouch?: boolean;
  /** A finger can also press the area by sliding onto it. Every movement on the area is reported. */
  isDraggable?: boolean;
  /** The area stays pressed while any finger is on it, even a finger that doesn't move. */
  isPedal?: boolean;
  /** Distinguishes areas with the same name. */
  id?: number;
  /** For a pin on a map: its index in the list of pins, its state, and the index of its point. */
  arrayId?: number;
  state?: number;
  posId?: number;
  isDown?: boolean;
  /** The finger slid off the area. */
  hasLeft?: boolean;
  /** True only while a movement is reported. */
  isBeingDragged?: boolean;
  /** True only while the kit reports a release because it has removed the area or key. The player may still hold it. */
  isTaken?: boolean;
  x?: number;
  y?: number;
}

export type HitCallback = (id: string, oData: HitData) => void;

type Rect = readonly [left: number, top: number, right: number, bottom: number];

/** Left, top, right and bottom in canvas pixels. Use a function if they depend on the canvas size. */
export interface RectPlace {
  aRect: Rect | (() => Rect);
}

interface CanvasBounds {
  width: number;
  height: number;
}

export class HitArea {
  /** Ids of the fingers on the area, in the order in which they arrived. */
  aTouchIdentifiers: number[] = [];
  /**
   * Id of the finger that presses the area. If another finger takes over, a new press is reported at that finger's
   * place.
   */
  holder = 0;

  constructor(
    readonly id: string,
    readonly callback: HitCallback,
    readonly oData: HitData,
    readonly place: ButtonDescriptor | RectPlace,
    /** Number that orders areas and touches by age. A touch that is older than the area can't slide onto it. */
    public since: number,
  ) {}

  get button(): ButtonDescriptor | null {
    return 'aRect' in this.place ? null : this.place;
  }

  /** Anchor in fractions of the canvas. */
  get align(): readonly [number, number] {
    return this.button?.align ?? [0, 0];
  }

  /** Left, top, right and bottom, in canvas pixels from the anchor. */
  get area(): Rect {
    if ('aRect' in this.place) {
      const { aRect } = this.place;
      return typeof aRect === 'function' ? aRect() : aRect;
    }
    const { left, top, width, height } = buttonBox(this.place, { width: 0, height: 0 });
    const { reach = 0 } = this.place;
    return [left - reach, top - reach, left + width + reach, top + height + reach];
  }

  /** Points on the edge are outside. */
  contains(x: number, y: number, canvas: CanvasBounds): boolean {
    const [left, top, right, bottom] = this.bounds(canvas);
    return x > left && x < right && y > top && y < bottom;
  }

  middle(canvas: CanvasBounds): [x: number, y: number] {
    const [left, top, right, bottom] = this.bounds(canvas);
    return [(left + right) / 2, (top + bottom) / 2];
  }

  /** Removes a finger. Returns whether it was the last one on the area. */
  letGo(touch: number): boolean {
    if (!this.aTouchIdentifiers.includes(touch)) return false;
    this.aTouchIdentifiers = this.aTouchIdentifiers.filter((id) => id !== touch);
    return this.aTouchIdentifiers.length === 0;
  }

  private bounds(canvas: CanvasBounds): Rect {
    const { align, area } = this;
    const x = canvas.width * align[0];
    const y = canvas.height * align[1];
    return [x + area[0], y + area[1], x + area[2], y + area[3]];
  }
}
