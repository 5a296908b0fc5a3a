import type { AudioConfig } from './audio.ts';
import type { CanvasFit } from './canvas-size.ts';
import type { Loading } from './loading-screen.ts';
import type { Slide } from './panel.ts';

/** All in which the games of this studio differ in what the kit does for them. */
export interface KitConfig {
  /** Screens on which the game itself is played: no time passes there while something lies over the game. */
  playStates: readonly string[];
  canvas: CanvasFit;
  loading: Loading;
  /** How the panel of a screen comes in. */
  slide: Slide;
  audio: AudioConfig;
  mute: MuteButton;
  /** Areas that the second tap of two doesn't press: nobody who taps a button twice means what appears in its place. */
  ownTaps?: readonly string[];
  /** Picture that fills the canvas while a phone is held upright. Without it the game is played that way too. */
  turnMe?: string;
  /** Areas that a phone presses by itself, if they are there: one when the page is left, one soon after the return. */
  away?: { pause: string; resume: string };
}

export interface MuteButton {
  /** Sheet and its frames for sound on and off. */
  sheet: string;
  on: string;
  off: string;
  /** Anchor of its middle in fractions of the canvas, the top-right corner by default, and the way from there. */
  align?: readonly [number, number];
  aPos: readonly [number, number];
  /** It stands still on top of everything, while panels slide in beneath it. */
  stays?: boolean;
}
