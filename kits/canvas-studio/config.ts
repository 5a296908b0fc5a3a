import type { AudioConfig } from './audio.ts';
import type { AwayAreas } from './away.ts';
import type { CanvasFit } from './canvas-size.ts';
import type { Loading } from './loading-screen.ts';
import type { MuteLook } from './mute-but.ts';
import type { Slide } from './panel.ts';

/** All settings of the kit in which games differ. */
export interface KitConfig {
  /** Screens with a race or match. No time passes there while the page is hidden or the host covers the game. */
  playStates: readonly string[];
  canvas: CanvasFit;
  /** Fills the window around the canvas with a dark and blurred copy of the game's picture. */
  glows?: boolean;
  loading: Loading;
  /** How the panel of a screen slides in. */
  slide: Slide;
  audio: AudioConfig;
  mute: MuteLook;
  /** A new area replaces an older one with the same name. Otherwise several areas can share a name. */
  singleAreas?: boolean;
  /** Picture that fills the canvas while a phone is held upright. Without it, the game can also be played upright. */
  turnMe?: string;
  /** Buttons that the kit presses on phones: `pause` when the player leaves the page, `resume` after the return. */
  away?: AwayAreas;
}
