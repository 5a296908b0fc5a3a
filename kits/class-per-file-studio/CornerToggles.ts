import type { Container } from 'pixi.js';
import { CToggle } from './CToggle.ts';
import { canFullscreen, toggleFullscreen } from './fullscreen.ts';
import { getSprite, globals } from './globals.ts';
import { ON_MOUSE_UP } from './settings.ts';
import { isSoundEnabled } from './sound.ts';

/** The sound switch of a screen; none where the device gets no sound. */
export function createAudioToggle(x: number, y: number, parent?: Container): CToggle | undefined {
  if (!isSoundEnabled()) return undefined;
  const toggle = new CToggle(x, y, getSprite('audio_icon'), globals.s_bAudioActive, parent);
  toggle.addEventListener(ON_MOUSE_UP, () => {
    globals.s_bAudioActive = !globals.s_bAudioActive;
  });
  return toggle;
}

/** The fullscreen switch of a screen; none where the page can't or the game doesn't want to fill the screen. */
export function createFullscreenToggle(x: number, y: number, parent?: Container): CToggle | undefined {
  if (!canFullscreen()) return undefined;
  const toggle = new CToggle(x, y, getSprite('but_fullscreen'), globals.s_bFullscreen, parent);
  toggle.addEventListener(ON_MOUSE_UP, () => {
    toggleFullscreen();
    // It turns when the page does, which may refuse.
    toggle.setActive(globals.s_bFullscreen);
  });
  return toggle;
}
