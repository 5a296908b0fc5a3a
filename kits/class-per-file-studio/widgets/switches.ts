import type { Container } from 'pixi.js';
import { getSprite, globals, ticker } from '../globals.ts';
import { canFullscreen, toggleFullscreen } from '../page/fullscreen.ts';
import { ON_MOUSE_UP } from '../settings.ts';
import { isSoundEnabled } from '../sound.ts';
import { CToggle } from './CToggle.ts';

export function toggleAudio(): void {
  globals.s_bAudioActive = !globals.s_bAudioActive;
}

/** Creates the sound switch of a screen, or nothing if the device gets no sound. */
export function createAudioToggle(parent: Container, release = toggleAudio): CToggle | undefined {
  if (!isSoundEnabled()) return undefined;
  const toggle = new CToggle(0, 0, getSprite('audio_icon'), globals.s_bAudioActive, parent);
  toggle.addEventListener(ON_MOUSE_UP, release);
  // Check the setting in each frame, because a script of the page can also turn the sound on or off.
  ticker().animate({
    get destroyed() {
      return toggle.getButtonImage().destroyed;
    },
    advance: () => toggle.setActive(globals.s_bAudioActive),
  });
  return toggle;
}

/** Creates the fullscreen switch of a screen, or nothing if the page or the game doesn't allow fullscreen. */
export function createFullscreenToggle(parent: Container, release = toggleFullscreen): CToggle | undefined {
  if (!canFullscreen()) return undefined;
  const toggle = new CToggle(0, 0, getSprite('but_fullscreen'), globals.s_bFullscreen, parent);
  toggle.addEventListener(ON_MOUSE_UP, () => {
    release();
    // Show the real state, because the browser may refuse fullscreen.
    toggle.setActive(globals.s_bFullscreen);
  });
  return toggle;
}
