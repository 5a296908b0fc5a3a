import { onWindowSize, windowSize } from '../../../platform/window-size.ts';
import { globals, settings } from '../globals.ts';

const shape = (width: number, height: number) => (width > height ? 'landscape' : 'portrait');

/** The page's message that asks the player to turn the device. Its id differs between pages, but not its words. */
const message = () =>
  [...document.querySelectorAll<HTMLElement>('body *')].find(
    (element) =>
      element.textContent?.trim().startsWith('Please rotate your device') &&
      !element.querySelector('#canvas, #block_game'),
  );

/** While a mobile device is held the wrong way, the message is shown and the game is paused. */
export function onOrientationChange(): void {
  const element = message();
  if (!element || !globals.s_oMain) return;
  const { CANVAS_WIDTH, CANVAS_HEIGHT, ENABLE_CHECK_ORIENTATION } = settings();
  const wanted = element.dataset.orientation ?? shape(CANVAS_WIDTH, CANVAS_HEIGHT);
  const { width, height } = windowSize();
  const isTurned = shape(width, height) !== wanted;
  const isWrong = Boolean(ENABLE_CHECK_ORIENTATION) && globals.s_bMobile && isTurned;
  element.style.display = isWrong ? 'flex' : 'none';
  globals.s_oMain.running.causes.set('turned', isWrong);
}

export function watchOrientation(): void {
  window.addEventListener('orientationchange', onOrientationChange);
  // The window gets its new size only after the event `orientationchange`.
  onWindowSize(onOrientationChange);
  onOrientationChange();
}
