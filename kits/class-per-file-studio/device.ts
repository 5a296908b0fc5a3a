import { isIOS } from '../../platform/device.ts';

const agent = () => navigator.userAgent;

export const isWindowsPhone = () => /windows phone/i.test(agent());

/** Phones and tablets, also those that don't say so: they have a touch screen and no finer pointer. */
export function isMobile(): boolean {
  const isTouchOnly = navigator.maxTouchPoints > 0 && !window.matchMedia?.('(any-pointer: fine)').matches;
  return isIOS() || isTouchOnly || /Android|Mobile|Windows Phone/i.test(agent());
}

export function inIframe(): boolean {
  try {
    return window.self !== window.top;
  } catch {
    return true;
  }
}
