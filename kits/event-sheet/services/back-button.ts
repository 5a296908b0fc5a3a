import { comesDown, presses, rowOf } from '../../../platform/pointers.ts';

/** Marks the entry that the game adds to the page's history. */
const STEP = 'game';
/** The back button counts as taps in this place, which no finger reaches. So quick presses are one row of taps. */
const PLACE = { clientX: -1000, clientY: -1000 };

/**
 * The device's back button. A web view turns it into a step back in the history, and on a keyboard it is Escape. The
 * game adds its own entry to the history, so that the first press comes here and the page stays open.
 */
export class BackButton {
  /** Whether the game's entry is the current one. After a reload, it already is. */
  private armed = history.state === STEP;
  /** How many entries of the history belong to this page. */
  private own = this.armed ? 2 : 1;
  private leaving = false;

  constructor(private readonly pressed: () => void) {
    window.addEventListener('keydown', (event) => {
      // Some web views set only `code` or only `key`.
      if ([event.code, event.key].includes('Escape') && !event.repeat) this.press(event);
    });
    window.addEventListener('popstate', (event) => {
      if (this.leaving || !this.armed) return;
      this.armed = false;
      this.press(event);
      if (!this.leaving) this.arm();
    });
    // Add the entry after a touch, because browsers skip entries from before the player's first touch.
    window.addEventListener('pointerup', () => this.arm());
  }

  /**
   * Leaves the game and returns to the page from which the player came. A window that was opened only for the game is
   * closed instead.
   */
  exit(): void {
    if (history.length <= this.own) {
      window.close();
      return;
    }
    this.leaving = true;
    history.go(this.armed ? -2 : -1);
    // If there is no page to return to, the game continues.
    setTimeout(() => {
      this.leaving = false;
    }, 500);
  }

  /** The second of two quick presses doesn't count, because it wasn't meant for a screen that has just opened. */
  private press({ timeStamp }: Event): void {
    const touch = comesDown({ id: -1, x: 0, y: 0 }, rowOf({ ...PLACE, timeStamp }));
    if (presses(touch, 'back')) this.pressed();
  }

  private arm(): void {
    if (this.armed || this.leaving) return;
    try {
      history.pushState(STEP, '');
      this.armed = true;
      this.own = 2;
    } catch {
      // Some web views refuse new entries. Then only Escape works.
    }
  }
}
