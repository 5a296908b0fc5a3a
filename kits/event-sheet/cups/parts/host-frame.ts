import { bounce, linear } from '../../../../platform/ease.ts';
import type { GameScreen } from '../../scene/screen.ts';

interface Place {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Seconds in which the frame slides to its place. */
const SLIDES = 2;

/** A frame for a web page, hidden until it has an address. Scripts of the host can find it by its id and set one. */
export class HostFrame {
  private frame: HTMLIFrameElement | undefined;

  put(screen: GameScreen, { x, y, w, h }: Place, from: Partial<Place>, address = ''): void {
    // A test has no `document`.
    if (typeof document === 'undefined') return;
    const frame = document.createElement('iframe');
    frame.id = 'my_iframe';
    frame.style.cssText = 'border:none;margin:auto;position:fixed;display:none';
    if (address) frame.src = address;
    document.body.appendChild(frame);
    this.frame = frame;
    const at = { x, y, ...from };
    // A frame that comes from below bounces.
    screen.time.to(at, { x, y }, SLIDES, { ease: from.y === undefined ? linear : bounce.out });
    screen.rule(() => {
      if (!frame.getAttribute('src')) return;
      const { seen } = screen;
      const scale = window.innerWidth / seen.w;
      const pixels = (length: number) => `${length * scale}px`;
      Object.assign(frame.style, {
        display: 'block',
        left: pixels(at.x - seen.x),
        top: pixels(at.y - seen.y),
        width: pixels(w),
        height: pixels(h),
      });
    });
  }

  /** Called when the next screen opens. */
  remove(): void {
    this.frame?.remove();
    this.frame = undefined;
  }
}
