import { type ButtonDescriptor, buttonBox } from './buttons.ts';

/** What a callback learns of its area. The game sets the first fields, the input writes the others. */
export interface HitData {
  /** Called back on release, on entering and on leaving as well. */
  multiTouch?: boolean;
  /** Can be entered by sliding onto it, and reports every move over it. */
  isDraggable?: boolean;
  /** Stays down as long as any finger is on it, also one that only rests: nothing is steered there. */
  isPedal?: boolean;
  /** Tells areas of one name apart. */
  id?: number;
  /** What a map's area stands for: its place in the list of pins, its state and its point. */
  arrayId?: number;
  state?: number;
  posId?: number;
  isDown?: boolean;
  /** The press slid out of the area. */
  hasLeft?: boolean;
  /** Set only while a move is reported. */
  isBeingDragged?: boolean;
  /** Set only while the end of a press is reported that nobody has let go: the area or key itself was taken away. */
  isTaken?: boolean;
  x?: number;
  y?: number;
}

export type HitCallback = (id: string, oData: HitData) => void;

type Rect = readonly [left: number, top: number, right: number, bottom: number];

/** Left, top, right and bottom in canvas pixels; a function where they depend on the canvas size. */
export interface RectPlace {
  aRect: Rect | (() => Rect);
}

interface CanvasBounds {
  width: number;
  height: number;
}

export class HitArea {
  /** Fingers on the area, the first one first. */
  aTouchIdentifiers: number[] = [];
  /** The finger that has pressed it. One that goes on in its place presses anew, where it is. */
  holder = 0;

  constructor(
    readonly id: string,
    readonly callback: HitCallback,
    readonly oData: HitData,
    readonly place: ButtonDescriptor | RectPlace,
    /** Touches that began earlier don't act on the area. */
    public since: number,
  ) {}

  get button(): ButtonDescriptor | null {
    return 'aRect' in this.place ? null : this.place;
  }

  /** Anchor in fractions of the canvas. */
  get align(): readonly [number, number] {
    return this.button?.align ?? [0, 0];
  }

  /** Left, top, right and bottom, from the anchor. */
  get area(): Rect {
    if ('aRect' in this.place) {
      const { aRect } = this.place;
      return typeof aRect === 'function' ? aRect() : aRect;
    }
    const { left, top, width, height } = buttonBox(this.place, { width: 0, height: 0 });
    const { reach = 0 } = this.place;
    return [left - reach, top - reach, left + width + reach, top + height + reach];
  }

  /** Points on the edge lie outside. */
  contains(x: number, y: number, canvas: CanvasBounds): boolean {
    const [left, top, right, bottom] = this.bounds(canvas);
    return x > left && x < right && y > top && y < bottom;
  }

  middle(canvas: CanvasBounds): [x: number, y: number] {
    const [left, top, right, bottom] = this.bounds(canvas);
    return [(left + right) / 2, (top + bottom) / 2];
  }

  /** Forgets a finger; tells whether it was the last one. */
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
