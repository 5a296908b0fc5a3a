import type { Ease } from '../../platform/ease.ts';
import type { AudioConfig } from './audio.ts';
import type { LoadingLook } from './loadingScreen.ts';

/** All in which the games of this studio differ in what the kit does for them. */
export interface KitConfig {
  /** How a screen slides in. */
  slideEase: Ease;
  /** Id of the current screen while the main assets load. */
  loadingState: string;
  loading: LoadingLook;
  audio: AudioConfig;
  /** Sheet and frames of the mute button, and its middle from the top-right corner. */
  mute: { sheet: string; on: string; off: string; aPos: readonly [number, number] };
}
