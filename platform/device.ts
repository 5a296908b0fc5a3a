/** Newer iPads report themselves as a Macintosh, but no Macintosh has a touch screen. */
export const isIOS = (): boolean =>
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);

/** Phones and tablets, including those whose user agent doesn't say so: they have a touch screen and no mouse. */
export function isHandheld(): boolean {
  const isTouchOnly = navigator.maxTouchPoints > 0 && !window.matchMedia?.('(any-pointer: fine)').matches;
  return (
    isIOS() || isTouchOnly || /Android|webOS|BlackBerry|Opera Mini|Mobile|Windows Phone/i.test(navigator.userAgent)
  );
}
