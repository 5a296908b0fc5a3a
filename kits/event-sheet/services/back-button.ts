import { comesDown, presses, rowOf } from '../../../platform/pointers.ts';

/** What the history says of our own step. */
const STEP = 'game';
/** Pressed again and again it is like taps in one place, away from all fingers. */
const PLACE = { clientX: -1000, clientY: -1000 };

/**
 * The device's back button. A web view turns it into a step back in history, a keyboard has Escape for it. A step of
 * our own lies on top of the history, so that the first press comes here and the page stays.
 */
export class BackButton {
  /** Whether our step lies on top; it does from the beginning where the web view has loaded the page anew. */
  private armed = history.state === STEP;
  /** How many steps of the history are this page's. */
  private own = this.armed ? 2 : 1;
  private leaving = false;

  constructor(private readonly pressed: () => void) {
    window.addEventListener('keydown', (event) => {
      // Some web views name only one of the two.
      if ([event.code, event.key].includes('Escape') && !event.repeat) this.press(event);
    });
    window.addEventListener('popstate', (event) => {
      if (this.leaving || !this.armed) return;
      this.armed = false;
      this.press(event);
      if (!this.leaving) this.arm();
    });
    // Browsers skip steps that were made before the player touched the page.
    window.addEventListener('pointerup', () => this.arm());
  }

  /** Leaves the game, back to where the player came from. A window that began with it is closed: the host hears of that. */
  exit(): void {
    if (history.length <= this.own) {
      window.close();
      return;
    }
    this.leaving = true;
    history.go(this.armed ? -2 : -1);
    // Where there is nothing to go back to, the game goes on.
    setTimeout(() => {
      this.leaving = false;
    }, 500);
  }

  /** Who presses twice means what showed at first: a screen or panel that has opened since stays. */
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
      // Some web views refuse it: Escape remains.
    }
  }
}
