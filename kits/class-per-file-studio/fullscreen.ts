import { inIframe } from './device.ts';
import { globals, liveScreens, settings } from './globals.ts';
import { sizeHandler } from './sizing.ts';

// biome-ignore lint/suspicious/noExplicitAny: older web views have these members under their own prefixes
type Prefixed = any;

const page = (): Prefixed => document;

const request = (): (() => unknown) | undefined => {
  const root: Prefixed = document.documentElement;
  const ask = root.requestFullscreen ?? root.webkitRequestFullscreen ?? root.mozRequestFullScreen;
  return ask?.bind(root);
};

const leave = () =>
  (page().exitFullscreen ?? page().webkitExitFullscreen ?? page().mozCancelFullScreen)?.call(document);

const isFull = () => Boolean(page().fullscreenElement ?? page().webkitFullscreenElement);

/** What a game asks before it offers the toggle: that the page may enter fullscreen, or that it isn't in a frame. */
export type FullscreenRule = 'allowed' | 'not framed';

export function canFullscreen(): boolean {
  if (!settings().ENABLE_FULLSCREEN || !request()) return false;
  if (globals.s_oMain?.options.fullscreenRule === 'not framed') return !inIframe();
  return Boolean(page().fullscreenEnabled ?? page().webkitFullscreenEnabled);
}

export function toggleFullscreen(): void {
  // A refusal brings no change of state.
  void Promise.resolve(globals.s_bFullscreen ? leave() : request()?.()).catch(() => undefined);
  sizeHandler();
}

export function watchFullscreen(): void {
  const changed = () => {
    globals.s_bFullscreen = isFull();
    for (const screen of liveScreens) screen.resetFullscreenBut?.();
  };
  for (const name of ['fullscreenchange', 'webkitfullscreenchange']) document.addEventListener(name, changed);
}
