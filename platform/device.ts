/** Newer tablets call themselves a desktop, but no desktop of that make has a touch screen. */
export const isIOS = (): boolean =>
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);

/** Phones and tablets, also those that don't say so: they have a touch screen and no finer pointer. */
export function isHandheld(): boolean {
  const isTouchOnly = navigator.maxTouchPoints > 0 && !window.matchMedia?.('(any-pointer: fine)').matches;
  return (
    isIOS() || isTouchOnly || /Android|webOS|BlackBerry|Opera Mini|Mobile|Windows Phone/i.test(navigator.userAgent)
  );
}
