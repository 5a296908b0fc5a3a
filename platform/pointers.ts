interface Place {
  x: number;
  y: number;
}

/** One finger or the mouse. Its id stays the same from press to release. */
export interface Touch extends Place {
  id: number;
  /**
   * When it came down, and when the first tap of its row did. Both are places in the common order of presses, moves and
   * screen changes (`order`). A row is a series of quick taps in one place.
   */
  since?: number;
  row?: number;
  /** Its last real move, as a place in `order` and in milliseconds. Undefined if it has only drifted. */
  moved?: number;
  movedAt?: number;
  /** Where it was before that move. */
  left?: Place;
  isMouse?: boolean;
}

export interface PointerListener {
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** `cancelled`: the system ended the touch, or the page lost it. It doesn't count as a tap. */
  release?(touch: Touch, cancelled: boolean): void;
  /** The mouse moves with no button down. */
  hover?(touch: Touch): void;
}

/** The event data that a press needs. */
type Tap = Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>;
type Pointer = Tap & Pick<PointerEvent, 'type' | 'pointerId' | 'pointerType' | 'button' | 'buttons'>;

/** Presses at most this many milliseconds and page pixels (about a thumb's width) apart are one row of taps. */
const ROW = { gap: 300, width: 40 };
/** Milliseconds until every player has noticed a new screen, even on a slow phone. Later taps are meant for it. */
const SEEN = 1500;
/** Milliseconds for which a click on a new screen may be the second half of a double click on the last one. */
const DOUBLE_CLICK = 500;
/** Longest delay in milliseconds until a busy page handles a press. Older time stamps come from another clock. */
const LATEST = 10_000;
/** The last tap of each row. */
let taps: { x: number; y: number; at: number; row: number }[] = [];
/** A thumb that only holds the phone drifts at most `way` page pixels in `time` milliseconds. */
const DRIFT = { way: 15, time: 500 };
/** A finger that hasn't moved for this many milliseconds gives up control when another one moves. */
const LONGEST_AIM = 2000;
let order = 0;
let opened = 0;
let openedAt = 0;
/** The last press or move of any finger, as a place in `order`; and the last move, in milliseconds. */
let acted = 0;
let lastMovedAt = 0;

/** Call it whenever another screen or panel becomes visible: it has opened, or what covered it has closed. */
export function screenOpened(): void {
  opened = ++order;
  openedAt = performance.now();
}

/** Marks a touch as coming down now. It begins a new row of taps unless `row` is given. */
export function comesDown(touch: Touch, row = order + 1): Touch {
  acted = ++order;
  return { ...touch, since: acted, row };
}

/** For games that are steered with one finger: whether it is this one, because it came down or moved last. */
export const steers = ({ since = acted, moved = since }: Touch): boolean => moved >= acted;

/**
 * Whether a finger only holds the phone. Either it has never moved, and another finger has come down or moved since; or
 * it hadn't moved for `LONGEST_AIM` when another one did. Until then a finger that draws or aims stays in control, even
 * while it rests.
 */
export const holdsPhone = ({ since = acted, movedAt = Number.NEGATIVE_INFINITY }: Touch): boolean =>
  since < acted && lastMovedAt - movedAt > LONGEST_AIM;

/** Whether a finger came down before the current screen or panel opened. */
export const isFromBefore = ({ since = order }: Touch): boolean => since < opened;

/**
 * Whether a touch presses a button. A press counts only on the screen or panel on which its row of taps began: a player
 * who keeps tapping, or rests a thumb, doesn't mean a button that has just opened under the finger.
 * Each click of a mouse counts. But a button that `leadsOut` of the game ignores it until the screen has been visible
 * for `DOUBLE_CLICK`.
 * The event "buttonpress" reports each press. A listener may refuse it: trials find buttons without pressing them.
 */
export function presses({ row = order, isMouse }: Touch, button: unknown, leadsOut = false): boolean {
  const isTooSoon = leadsOut && isMouse && performance.now() - openedAt < DOUBLE_CLICK;
  const detail = { button, counts: row >= opened && !isTooSoon };
  globalThis.dispatchEvent?.(new CustomEvent('buttonpress', { detail }));
  return detail.counts;
}

/**
 * The row that a tap continues or begins. It depends on when the finger came down, not on when the event is handled: a
 * slow device that is opening a screen handles it much later.
 */
export function rowOf({ clientX: x, clientY: y, timeStamp }: Tap): number {
  const now = performance.now();
  const at = now >= timeStamp && now - timeStamp < LATEST ? timeStamp : now;
  // While the page was busy, it couldn't show the new screen.
  if (now - at > ROW.gap) openedAt = now;
  const recent = taps.filter((tap) => Math.round(at - tap.at) < ROW.gap);
  const last = recent.find((tap) => Math.hypot(tap.x - x, tap.y - y) <= ROW.width);
  const row = last && at - openedAt < SEEN ? last.row : order + 1;
  taps = [...recent.filter((tap) => tap !== last), { x, y, at, row }];
  return row;
}

/**
 * Mouse and multi-touch input on an element. A release counts wherever it happens. When the page is hidden or loses
 * focus, all touches are released, so that nothing stays pressed.
 */
export class Pointers {
  private readonly held = new Map<number, Touch>();
  /** Where and when each touch last came to rest. */
  private readonly rests = new Map<number, Place & { at: number }>();

  constructor(
    element: HTMLElement,
    private readonly listener: PointerListener,
    /** Converts page pixels to game units. */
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
    // Older web views scroll, zoom or open a menu despite `touch-action`.
    element.addEventListener('touchmove', (event) => event.cancelable && event.preventDefault(), { passive: false });
    element.addEventListener('contextmenu', (event) => event.preventDefault());
  }

  /** All touches that are down, the oldest first. */
  get touches(): Touch[] {
    return [...this.held.values()];
  }

  releaseAll(): void {
    for (const touch of this.touches) this.letGo(touch, true);
  }

  /** Handles mouse and touch events that scripts create. The browser's own are ignored: pointer events come too. */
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
    const isMouse = !/touch|pen/.test(event.pointerType);
    // Each click of a mouse counts by itself.
    const touch = comesDown({ ...this.at(event), isMouse }, isMouse ? undefined : rowOf(event));
    this.held.set(touch.id, touch);
    this.rest(event);
    this.listener.press?.(touch);
  }

  private move(event: Pointer): void {
    const touch = { ...this.held.get(event.pointerId), ...this.at(event) };
    if (this.held.has(touch.id)) {
      // The button was released outside the page.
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
