interface Place {
  x: number;
  y: number;
}

/** One finger or the mouse. Its id stays the same from press to release. */
export interface Touch extends Place {
  id: number;
  /** When it came down, and when the first tap of its row did: places in the order of presses, moves and openings. */
  since?: number;
  row?: number;
  /** When it last moved on, in that order and in milliseconds; never, if it has only drifted. */
  moved?: number;
  movedAt?: number;
  /** The place that it left then. */
  left?: Place;
}

export interface PointerListener {
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** `cancelled`: the system took the touch away, or the page lost it. It is over, but it was no tap. */
  release?(touch: Touch, cancelled: boolean): void;
  /** The mouse moves with no button down. */
  hover?(touch: Touch): void;
}

/** What a press needs to know of its event. */
type Tap = Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>;
type Pointer = Tap & Pick<PointerEvent, 'type' | 'pointerId' | 'pointerType' | 'button' | 'buttons'>;

/** Presses within this many milliseconds and pixels of the page are a row of taps: a thumb is wide, a mouse keeps still. */
const ROW = { gap: 300, thumb: 40, mouse: 4 };
/** This many milliseconds after something has opened everybody has seen it, also on a slow phone: who still taps there means it. */
const SEEN = 1500;
/** This many milliseconds late a busy page hears of a press. A time stamp that lies further off is of another clock. */
const LATEST = 10_000;
/** The last tap of each row. */
let taps: { x: number; y: number; at: number; row: number }[] = [];
/** A thumb that holds the phone drifts by no more pixels of the page in this many milliseconds. */
const DRIFT = { way: 15, time: 500 };
/** Nobody steers or aims for this many milliseconds without moving on, and then another finger does. */
const LONGEST_AIM = 2000;
let order = 0;
let opened = 0;
let openedAt = 0;
/** When a finger last came down or moved on, and when one last moved on, in milliseconds. */
let acted = 0;
let lastMovedAt = 0;

/** Another screen or panel shows now, or one has gone from above another. */
export function screenOpened(): void {
  opened = ++order;
  openedAt = performance.now();
}

/** A touch that comes down now, in a row of its own unless it goes on with one. */
export function comesDown(touch: Touch, row = order + 1): Touch {
  acted = ++order;
  return { ...touch, since: acted, row };
}

/** Whether a finger steers where one does: of all it has come down or moved on last. */
export const steers = ({ since = acted, moved = since }: Touch): boolean => moved >= acted;

/**
 * Whether a finger only holds the phone: it has hardly moved since it came down, and another has come down or moved on since;
 * or it has slid there long before another moved on. One that draws or aims gives way to others then, and not before: it may
 * stand still in between.
 */
export const holdsPhone = ({ since = acted, movedAt = Number.NEGATIVE_INFINITY }: Touch): boolean =>
  since < acted && lastMovedAt - movedAt > LONGEST_AIM;

/** Whether a finger came down before the screen or panel opened that shows now. */
export const isFromBefore = ({ since = order }: Touch): boolean => since < opened;

/**
 * Whether a touch presses a button. Who taps on where a button was, or rests a thumb, doesn't mean what has opened there
 * since: each press belongs to the screen or panel on which its row of taps began. The page hears by "buttonpress", and may
 * refuse it: so trials find buttons without pressing them.
 */
export function presses({ row = order }: Touch, button: unknown): boolean {
  const detail = { button, counts: row >= opened };
  globalThis.dispatchEvent?.(new CustomEvent('buttonpress', { detail }));
  return detail.counts;
}

/**
 * The row that a tap goes on with, or begins. What counts is when the finger came down: while a screen opens, a slow device
 * hears of it much later.
 */
export function rowOf({ clientX: x, clientY: y, timeStamp }: Tap, isMouse = false): number {
  const now = performance.now();
  const at = now >= timeStamp && now - timeStamp < LATEST ? timeStamp : now;
  // While the page was busy nobody saw anything.
  if (now - at > ROW.gap) openedAt = now;
  const recent = taps.filter((tap) => Math.round(at - tap.at) < ROW.gap);
  const width = isMouse ? ROW.mouse : ROW.thumb;
  const last = recent.find((tap) => Math.hypot(tap.x - x, tap.y - y) <= width);
  const row = last && at - openedAt < SEEN ? last.row : order + 1;
  taps = recent.filter((tap) => tap !== last);
  // A double click is a habit; who clicks a third time means it.
  if (!isMouse || !last) taps.push({ x, y, at, row });
  return row;
}

/**
 * Mouse and touches on an element, several at once. A release counts wherever it happens; a cancelled touch, a page
 * that is hidden or has lost the focus lets go of everything, so that nothing ever stays pressed.
 */
export class Pointers {
  private readonly held = new Map<number, Touch>();
  /** From where each moves on or drifts. */
  private readonly rests = new Map<number, Place & { at: number }>();

  constructor(
    element: HTMLElement,
    private readonly listener: PointerListener,
    /** From the page's pixels to the game's units. */
    private readonly toGame: (x: number, y: number) => Place = (x, y) => ({ x, y }),
  ) {
    element.style.touchAction = 'none';
    element.addEventListener('pointerdown', (event) => this.press(event));
    window.addEventListener('pointermove', (event) => this.move(event));
    window.addEventListener('pointerup', (event) => this.release(event, false));
    window.addEventListener('pointercancel', (event) => this.release(event, true));
    window.addEventListener('blur', () => this.releaseAll());
    document.addEventListener('visibilitychange', () => document.hidden && this.releaseAll());
    for (const type of ['mousedown', 'touchstart'] as const)
      element.addEventListener(type, (event) => this.hear(event));
    for (const type of ['mousemove', 'touchmove', 'mouseup', 'touchend', 'touchcancel'] as const)
      window.addEventListener(type, (event) => this.hear(event), true);
    // Older web views scroll, zoom or open a menu all the same.
    element.addEventListener('touchmove', (event) => event.cancelable && event.preventDefault(), { passive: false });
    element.addEventListener('contextmenu', (event) => event.preventDefault());
  }

  /** All that is down now, the oldest first. */
  get touches(): Touch[] {
    return [...this.held.values()];
  }

  releaseAll(): void {
    for (const touch of this.touches) this.letGo(touch, true);
  }

  /** Browsers send mouse and touch events along with a pointer's; a script of the page may send nothing else. */
  private hear(event: MouseEvent | TouchEvent): void {
    if (event.isTrusted || this.touches.some(({ id }) => id >= 0)) return;
    const { type, timeStamp } = event;
    const fingers = 'changedTouches' in event ? [...event.changedTouches] : [event];
    for (const finger of fingers) {
      const { clientX, clientY } = finger;
      const pointerId = -1 - ('identifier' in finger ? finger.identifier : 0);
      const pointerType = this.held.has(pointerId) ? 'touch' : 'mouse';
      const pointer = { type, timeStamp, pointerId, pointerType, button: 0, buttons: 1, clientX, clientY };
      if (/down|start/.test(type)) this.press(pointer);
      else if (/move/.test(type)) this.move(pointer);
      else this.release(pointer, type === 'touchcancel');
    }
  }

  private at(event: Pointer): Touch {
    return { id: event.pointerId, ...this.toGame(event.clientX, event.clientY) };
  }

  private press(event: Pointer): void {
    if (event.pointerType === 'mouse' && event.button !== 0) return;
    const touch = comesDown(this.at(event), rowOf(event, !/touch|pen/.test(event.pointerType)));
    this.held.set(touch.id, touch);
    this.rest(event);
    this.listener.press?.(touch);
  }

  private move(event: Pointer): void {
    const touch = { ...this.held.get(event.pointerId), ...this.at(event) };
    if (this.held.has(touch.id)) {
      // The button was let go where no event reached the page.
      if (event.pointerType === 'mouse' && (event.buttons & 1) === 0) this.release(event, true);
      else {
        const left = this.movesOn(event);
        if (left) {
          acted = ++order;
          lastMovedAt = performance.now();
          Object.assign(touch, { moved: acted, movedAt: lastMovedAt, left: this.toGame(left.x, left.y) });
        }
        this.held.set(touch.id, touch);
        this.listener.move?.(touch);
      }
    } else if (event.pointerType === 'mouse') this.listener.hover?.(touch);
  }

  private rest({ pointerId, clientX: x, clientY: y }: Pointer): void {
    this.rests.set(pointerId, { x, y, at: performance.now() });
  }

  /** The place from where a finger moves on, if it does. */
  private movesOn(event: Pointer): Place | undefined {
    const from = this.rests.get(event.pointerId)!;
    const isFar = Math.hypot(event.clientX - from.x, event.clientY - from.y) > DRIFT.way;
    if (isFar || performance.now() - from.at > DRIFT.time) this.rest(event);
    return isFar ? from : undefined;
  }

  private release(event: Pointer, cancelled: boolean): void {
    if (event.pointerType === 'mouse' && event.type === 'pointerup' && event.button !== 0) return;
    this.letGo({ ...this.held.get(event.pointerId), ...this.at(event) }, cancelled);
  }

  private letGo(touch: Touch, cancelled: boolean): void {
    this.rests.delete(touch.id);
    if (this.held.delete(touch.id)) this.listener.release?.(touch, cancelled);
  }
}
