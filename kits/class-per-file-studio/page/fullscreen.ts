import {
  isFullScreen,
  knowsFullScreen,
  mayFullScreen,
  onFullScreenChange,
  setFullScreen,
} from '../../../platform/full-screen.ts';
import { inIframe } from '../device.ts';
import { globals, liveScreens, settings } from '../globals.ts';
import { sizeHandler } from '../sizing.ts';

/** What a game asks before it offers the toggle: that the page may enter fullscreen, or that it isn't in a frame. */
export type FullscreenRule = 'allowed' | 'not framed';

export function canFullscreen(): boolean {
  // A page that says nothing about it offers it.
  if (settings().ENABLE_FULLSCREEN === false) return false;
  if (globals.s_oMain?.options.fullscreenRule === 'not framed') return knowsFullScreen() && !inIframe();
  return mayFullScreen();
}

export function toggleFullscreen(): void {
  setFullScreen(!globals.s_bFullscreen);
  sizeHandler();
}

export function watchFullscreen(): void {
  onFullScreenChange(() => {
    globals.s_bFullscreen = isFullScreen();
    for (const screen of liveScreens) screen.resetFullscreenBut?.();
  });
}
