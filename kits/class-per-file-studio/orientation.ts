import { globals, reasons, settings } from './globals.ts';

/** The page's message that asks to turn the device; its `data-hold` says how: "portrait" or "landscape". */
const message = () => document.getElementById('rotate');

/** A mobile device held the wrong way sees the message, and the game waits for it to be turned. */
export function onOrientationChange(): void {
  const element = message();
  if (!element) return;
  const held = window.innerWidth > window.innerHeight ? 'landscape' : 'portrait';
  const isWrong = settings().ENABLE_CHECK_ORIENTATION && globals.s_bMobile && held !== element.dataset.hold;
  element.style.display = isWrong ? 'flex' : 'none';
  reasons.set('rotated', isWrong);
}

export function watchOrientation(): void {
  window.addEventListener('orientationchange', onOrientationChange);
  // The window has its new shape only after the event above.
  window.addEventListener('resize', onOrientationChange);
  onOrientationChange();
}
