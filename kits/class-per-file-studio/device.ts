/**
 * Detects Windows phones and embedding in a frame, afresh at each call.
 */
export const isWindowsPhone = () => /windows phone/i.test(navigator.userAgent);

export function inIframe(): boolean {
  try {
    return window.self !== window.top;
  } catch {
    return true;
  }
}
