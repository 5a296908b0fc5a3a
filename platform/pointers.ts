/** One finger or the mouse. Its id stays the same from press to release. */
export interface Touch {
  id: number;
  x: number;
  y: number;
}

export interface PointerListener {
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** `cancelled`: the system took the touch away, or the page lost it. It is over, but it was no tap. */
  release?(touch: Touch, cancelled: boolean): void;
  /** The mouse moves with no button down. */
  hover?(touch: Touch): void;
}

/**
 * Mouse and touches on an element, several at once. A release counts wherever it happens; a cancelled touch, a page
 * that is hidden or has lost the focus lets go of everything, so that nothing ever stays pressed.
 */
export class Pointers {
  private readonly held = new Map<number, Touch>();

  constructor(
    element: HTMLElement,
    private readonly listener: PointerListener,
    /** From the page's pixels to the game's units. */
    private readonly toGame: (x: number, y: number) => { x: number; y: number } = (x, y) => ({ x, y }),
  ) {
    element.style.touchAction = 'none';
    element.addEventListener('pointerdown', (event) => this.press(event));
    window.addEventListener('pointermove', (event) => this.move(event));
    window.addEventListener('pointerup', (event) => this.release(event, false));
    window.addEventListener('pointercancel', (event) => this.release(event, true));
    window.addEventListener('blur', () => this.releaseAll());
    document.addEventListener('visibilitychange', () => document.hidden && this.releaseAll());
    // Older web views scroll, zoom or open a menu all the same.
    element.addEventListener('touchmove', (event) => event.cancelable && event.preventDefault(), { passive: false });
    element.addEventListener('contextmenu', (event) => event.preventDefault());
  }

  /** All that is down now, the oldest first. */
  get touches(): Touch[] {
    return [...this.held.values()];
  }

  releaseAll(): void {
    for (const touch of this.touches) {
      this.held.delete(touch.id);
      this.listener.release?.(touch, true);
    }
  }

  private at(event: PointerEvent): Touch {
    return { id: event.pointerId, ...this.toGame(event.clientX, event.clientY) };
  }

  private press(event: PointerEvent): void {
    if (event.pointerType === 'mouse' && event.button !== 0) return;
    const touch = this.at(event);
    this.held.set(touch.id, touch);
    this.listener.press?.(touch);
  }

  private move(event: PointerEvent): void {
    const touch = this.at(event);
    if (this.held.has(touch.id)) {
      // The button was let go where no event reached the page.
      if (event.pointerType === 'mouse' && (event.buttons & 1) === 0) this.release(event, true);
      else {
        this.held.set(touch.id, touch);
        this.listener.move?.(touch);
      }
    } else if (event.pointerType === 'mouse') this.listener.hover?.(touch);
  }

  private release(event: PointerEvent, cancelled: boolean): void {
    if (event.pointerType === 'mouse' && event.type === 'pointerup' && event.button !== 0) return;
    if (!this.held.delete(event.pointerId)) return;
    this.listener.release?.(this.at(event), cancelled);
  }
}
