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

/** When a game offers the fullscreen switch: if the page is allowed to enter fullscreen, or if it isn't in a frame. */
export type FullscreenRule = 'allowed' | 'not framed';

export function canFullscreen(): boolean {
  // If the page doesn't set this, the switch is offered.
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
