import type { AudioConfig } from './audio.ts';
import type { AwayAreas } from './away.ts';
import type { CanvasFit } from './canvas-size.ts';
import type { Loading } from './loading-screen.ts';
import type { MuteLook } from './mute-but.ts';
import type { Slide } from './panel.ts';

/** All in which the games of this studio differ in what the kit does for them. */
export interface KitConfig {
  /** Screens on which the game itself is played: no time passes there while something lies over the game. */
  playStates: readonly string[];
  canvas: CanvasFit;
  /** The canvas has one shape: around it the window shows its picture once more, dark and blurred. */
  glows?: boolean;
  loading: Loading;
  /** How the panel of a screen comes in. */
  slide: Slide;
  audio: AudioConfig;
  mute: MuteLook;
  /** An area takes the place of an older one with its name; elsewhere several may share one. */
  singleAreas?: boolean;
  /** Picture that fills the canvas while a phone is held upright. Without it the game is played that way too. */
  turnMe?: string;
  /** Areas that a phone presses by itself, if they are there: one when the page is left, one soon after the return. */
  away?: AwayAreas;
}
