import { browserFrames, type Frames } from '../../platform/clock.ts';
import type { Random } from '../../platform/random.ts';
import type { Reasons } from '../../platform/reasons.ts';
import { type Sounds, WebSounds } from '../../platform/sound.ts';
import { type Fetching, fromPage } from './assets.ts';

/** What a game gets from outside: the browser's own services, or those of a test. */
export interface World {
  canvas: HTMLCanvasElement;
  /** Where the host's objects stand and the game's names are published. */
  page: object;
  agent: string;
  hasAudioContext: boolean;
  frames: Frames;
  /** Sound that is silent while it is told so. */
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
