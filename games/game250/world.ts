import type { HitTests } from './rules/world-step.ts';
import type { MatchSounds } from './sounds.ts';

/** What the screens need of the game around them. */
export interface World {
  sounds: MatchSounds;
  hitTests: HitTests;
  /** Keeps the record. */
  keepRecord(highscore: number): void;
  /** What wide windows show beside the game lies in the title's shade, too. */
  shadeBeside(on: boolean): void;
  /** The player's switch for the sound. */
  silence: { muted: boolean };
}

type Context = CanvasRenderingContext2D;

/** What each frame does besides moving and drawing the pitch; a screen sets both. */
export const currentScreen = {
  updateFunktion: null as (() => void) | null,
  anzeigenRenderer: null as ((context: Context) => void) | null,
  /** A finger lies on the screen's main button. */
  isPressed: false,
};

export const setUpdate = (update: (() => void) | null): void => {
  currentScreen.updateFunktion = update;
};
export const setOverlay = (show: ((context: Context) => void) | null): void => {
  currentScreen.anzeigenRenderer = show;
};
