import { screenOpened } from './pointers.ts';
import { VEIL } from './veil.ts';
import { WHOLE_WINDOW } from './whole-window.ts';

const RING = 44;
/** Seconds before it shows: in a short wait it would only flash. */
const DELAY = 0.25;

/** Covers the last screen while the next one is still loading files: a spinner on a half-transparent layer. */
export class WaitingSign {
  private shown: HTMLElement | null = null;

  show(isWaiting: boolean): void {
    if (isWaiting === (this.shown !== null)) return;
    // The next screen becomes visible.
    if (!isWaiting) screenOpened();
    this.shown?.remove();
    this.shown = isWaiting ? document.body.appendChild(waitingElement()) : null;
  }
}

function waitingElement(): HTMLElement {
  const cover = document.createElement('div');
  cover.id = 'waiting-sign';
  cover.style.cssText = `${WHOLE_WINDOW}z-index:1000;display:grid;place-items:center;pointer-events:none;
    background:${VEIL.css}${Math.round(255 * VEIL.alpha).toString(16)}`;
  const ring = cover.appendChild(document.createElement('div'));
  ring.style.cssText = `width:${RING}px;height:${RING}px;box-sizing:border-box;border:5px solid #ffffff2e;
    border-top-color:#ffb422;border-radius:50%`;
  // Older web views can't animate it: the sign then appears at once and doesn't turn.
  cover.animate?.([{ opacity: 0 }, { opacity: 0, offset: 0.5 }, { opacity: 1 }], DELAY * 2000);
  ring.animate?.([{ transform: 'none' }, { transform: 'rotate(1turn)' }], { duration: 900, iterations: Infinity });
  return cover;
}
