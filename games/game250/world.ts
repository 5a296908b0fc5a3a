import type { Proben } from './rules/world-step.ts';
import type { Klang } from './sounds.ts';

/** What the screens need of the game around them. */
export interface World {
  klang: Klang;
  proben: Proben;
  /** Keeps the record. */
  merke(highscore: number): void;
  /** The player's switch for the sound. */
  ton: { muted: boolean };
}

type Context = CanvasRenderingContext2D;

/** What each frame does besides moving and drawing the pitch; a screen sets both. */
export const bild = {
  updateFunktion: null as (() => void) | null,
  anzeigenRenderer: null as ((context: Context) => void) | null,
  /** A finger lies on the screen's main button. */
  gedrueckt: false,
};

export const setze_updateFunktion = (update: (() => void) | null): void => {
  bild.updateFunktion = update;
};
export const setze_anzeige = (show: ((context: Context) => void) | null): void => {
  bild.anzeigenRenderer = show;
};
