import { browserFrames, type Frames } from '../../platform/clock.ts';
import type { Random } from '../../platform/random.ts';
import type { Reasons } from '../../platform/reasons.ts';
import { type Sounds, WebSounds } from '../../platform/sound.ts';
import { type Fetching, fromPage } from './assets.ts';

/** Everything that a game gets from outside: from the browser, or from a test. */
export interface World {
  canvas: HTMLCanvasElement;
  /** The global object, which contains the host's objects and the game's published names. */
  page: object;
  agent: string;
  hasAudioContext: boolean;
  frames: Frames;
  /** Creates the sounds of the game. They are silent while `silence` contains a reason. */
  sounds: (silence: Reasons) => Sounds;
  random: Random;
  fetching: Fetching;
}

export const browserWorld = (): World => ({
  canvas: document.getElementById('canvas') as HTMLCanvasElement,
  page: window,
  agent: navigator.userAgent,
  hasAudioContext: 'AudioContext' in window || 'webkitAudioContext' in window,
  frames: browserFrames,
  sounds: (silence) => new WebSounds(silence),
  random: Math.random,
  fetching: fromPage,
});
