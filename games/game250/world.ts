import type { HitTests } from './rules/world-step.ts';
import type { MatchSounds } from './sounds.ts';

/** What the screens need from the rest of the game. */
export interface World {
  sounds: MatchSounds;
  hitTests: HitTests;
  keepRecord(highscore: number): void;
  /** Turns the shade beside the game on or off in wide windows. It matches the title's shade. */
  shadeBeside(on: boolean): void;
  /** `muted` is set by the sound button. */
  silence: { muted: boolean };
}

type Context = CanvasRenderingContext2D;

/** What the current screen adds to each frame: an update, and a drawing over the pitch. */
export const currentScreen = {
  updateFunktion: null as (() => void) | null,
  anzeigenRenderer: null as ((context: Context) => void) | null,
  /** Whether a finger is on the screen's main button. */
  isPressed: false,
};

export const setUpdate = (update: (() => void) | null): void => {
  currentScreen.updateFunktion = update;
};
export const setOverlay = (show: ((context: Context) => void) | null): void => {
  currentScreen.anzeigenRenderer = show;
};
