// biome-ignore lint/suspicious/noExplicitAny: older web views have these members under their own prefixes
type Prefixed = any;

const page = (): Prefixed => document;

function request(): (() => unknown) | undefined {
  const root: Prefixed = document.documentElement;
  const ask = root.requestFullscreen ?? root.webkitRequestFullscreen ?? root.mozRequestFullScreen;
  return ask?.bind(root);
}

/** Whether the browser has a full-screen mode (`knows…`), and whether the page is also allowed to use it (`may…`). */
export const knowsFullScreen = (): boolean => request() !== undefined;
export const mayFullScreen = (): boolean =>
  knowsFullScreen() && Boolean(page().fullscreenEnabled ?? page().webkitFullscreenEnabled);

export const isFullScreen = (): boolean => Boolean(page().fullscreenElement ?? page().webkitFullscreenElement);

/** Call it while handling a press or release, as web views require. A refusal is ignored. */
export function setFullScreen(on: boolean): void {
  const leave = () =>
    (page().exitFullscreen ?? page().webkitExitFullscreen ?? page().mozCancelFullScreen)?.call(document);
  void Promise.resolve(on ? request()?.() : leave()).catch(() => undefined);
}

export function onFullScreenChange(listener: () => void): void {
  for (const name of ['fullscreenchange', 'webkitfullscreenchange']) document.addEventListener(name, listener);
}
