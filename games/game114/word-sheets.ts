/** A picture with words, one for each language. Its frames are below each other. Sizes are in game units. */
interface WordSheet {
  /** Name of the object that shows the picture. */
  object: string;
  w: number;
  h: number;
  frames: number;
}

/** Pixels of the pictures per game unit. */
export const FINE = 2;

/** Sheets with words, by the key of the text. */
export const WORD_SHEETS = {
  'cupSheet1.png': { object: 'cup', w: 224, h: 135, frames: 1 },
  'gameOverText.png': { object: 'gameOverTitle', w: 502, h: 38, frames: 2 },
  'goalMissed.png': { object: 'goalMissed', w: 400, h: 110, frames: 9 },
  'spritesareloading.png': { object: 'spritesareloading', w: 260, h: 40, frames: 1 },
  'grups.png': { object: 'grups', w: 300, h: 60, frames: 8 },
  'lastResults.png': { object: 'lastResults', w: 300, h: 40, frames: 1 },
  'tutorial.png': { object: 'tutorial', w: 440, h: 300, frames: 2 },
} satisfies Record<string, WordSheet>;

/** Frames of `goalMissed`, by their message. */
export const CALLS = {
  goal: 0,
  missed: 1,
  saved: 2,
  perfect: 3,
  conceded: 4,
  suddenDeath: 5,
  won: 6,
  lost: 7,
  denied: 8,
} as const;
export type Call = keyof typeof CALLS;
